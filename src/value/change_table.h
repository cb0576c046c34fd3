#pragma once

#include "value/global.h"

// Changes a static table, or a table within it, for everybody who reads it, until the module is loaded again.
inline void changeTable(const Value& table, const Key& key, const Value& value) {
    Value shared = table; // a copy of a Value refers to the same table
    shared.set(key, value);
}
inline void changeTable(const Value& table, const Key& row, const Key& field, const Value& value) {
    changeTable(table[row], field, value);
}
