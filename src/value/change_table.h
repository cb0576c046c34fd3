#pragma once

#include "value/global.h"

// Changes a static table for everybody who reads it, until the table's module is loaded again.
inline void changeTable(const GameTable& table, const Key& key, const Value& value) {
    Value shared = table.value(); // a copy of a Value refers to the same table
    shared.set(key, value);
}
inline void changeTable(const GameTable& table, const Key& row, const Key& field, const Value& value) {
    Value shared = table[row];
    shared.set(field, value);
}
