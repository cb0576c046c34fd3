#pragma once

#include "value/value.h"

// The static table with this global name. A module that is loaded again puts a new value here. The reference
// stays valid, so callers may keep it.
Value& globalValue(std::string_view name);
const Value* findGlobal(std::string_view name); // null when no module has loaded this name

// A static table by name: `gdItems[id]["icon"]`. All of them are declared in core/tables.h.
class GameTable {
public:
    constexpr explicit GameTable(const char* tableName) : name(tableName) {}

    const Value& value() const {
        if (!place) place = &globalValue(name);
        return *place;
    }
    operator const Value&() const { return value(); }
    Value operator[](const Key& key) const { return value()[key]; }

    const char* const name;

private:
    mutable const Value* place = nullptr;
};
