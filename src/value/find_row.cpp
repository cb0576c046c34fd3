/*
 * Scans the rows of a table and returns the match with the lowest key. The order of positions
 * equals the key order only in a list, so a table with keys is scanned to its end.
 */
#include "value/find_row.h"

#include "value/table.h"

#include <algorithm>

FoundRow findRow(const Value& table, std::initializer_list<std::pair<Key, Value>> fields) {
    const auto fits = [&fields](const Value& row) {
        return !row.isNothing() && std::all_of(fields.begin(), fields.end(), [&row](const auto& field) {
            const Value& has = row.at(field.first);
            return !has.isNothing() && has == field.second;
        });
    };
    if (!table.isTable()) return {};
    const TableBody& rows = table.body();
    // The size is no valid position, so it stands for "no match yet".
    std::uint32_t first = rows.size;
    for (std::uint32_t i = 0; i < rows.size; ++i) {
        if (!fits(rows.values[i])) continue;
        if (first == rows.size || rows.keyAt(i) < rows.keyAt(first)) first = i;
        if (!rows.keys) break; // a list is already in key order
    }
    return first == rows.size ? FoundRow{} : FoundRow{rows.keyAt(first), rows.values[first]};
}
