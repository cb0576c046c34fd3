#include "value/find_row.h"

#include <algorithm>

FoundRow findRow(const Value& table, std::initializer_list<std::pair<Key, Value>> fields) {
    for (const Key& key : table.keys()) {
        const Value row = table[key];
        if (std::all_of(fields.begin(), fields.end(),
                        [&row](const auto& field) { return row[field.first] == field.second; }))
            return {key, row};
    }
    return {};
}
