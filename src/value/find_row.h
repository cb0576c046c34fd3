#pragma once

#include "value/value.h"

// Finds a row of a static table by its fields: the first match in key order. Key and row are nothing when no
// row matches. A field never matches when nothing is asked for it.
// `findRow(gdMaps, {{"eventid", event}}).key.num()`
struct FoundRow {
    Value key, row;
};
FoundRow findRow(const Value& table, std::initializer_list<std::pair<Key, Value>> fields);
