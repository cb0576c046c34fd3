#pragma once

#include "value/value.h"

// Every static table stands under its global name; a module that loads it again puts a new value there.
// The place never moves, so it may be kept.
Value& globalValue(std::string_view name);
const Value* findGlobal(std::string_view name); // none when nothing ever loaded under that name

// A static table by name: `gdItems[id]["icon"]`. Declared once, in core/tables.h.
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
