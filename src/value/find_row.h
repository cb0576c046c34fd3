#pragma once

#include "value/value.h"

// A row of a static table that is found by its fields: the first in key order. Key and row are nothing when
// there is none, as when a field asks for nothing. `findRow(gdMaps, {{"eventid", event}}).key.num()`
struct FoundRow {
    Value key, row;
};
FoundRow findRow(const Value& table, std::initializer_list<std::pair<Key, Value>> fields);
