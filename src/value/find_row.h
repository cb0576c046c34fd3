#pragma once

#include "value/value.h"

// Finds a row of a static table by its fields: the first match in key order. Key and row are nothing when no
// row matches. Searching for nothing never matches, not even a missing field.
// `findRow(gdMaps, {{"eventid", event}}).key.num()`
struct FoundRow {
    Value key, row;
};
FoundRow findRow(const Value& table, std::initializer_list<std::pair<Key, Value>> fields);
