#pragma once

#include "core/tables.h"
#include "logic/tables/id_sets.h"

#include <functional>

// Two tables of rules decide what happens when the player uses an item. The table in screens/bag/item_use.cpp
// comes first, with the rules of the bag and the character window. It leaves some items to the table in
// logic/notices/func_data.cpp. Both tables are built from the types and functions below.
namespace UseRules {

struct Use {
    std::int64_t sid;
    std::string_view source = ""; // of the events that open screens
    Value row() const { return gdItems[sid]; }
};
using Test = std::function<bool(const Use&)>;
using Act = std::function<void(const Use&)>;

// A requirement, and what happens instead if it isn't met.
struct Check {
    Test holds;
    Act refuse;
};
// Checks the requirements in order, up to the first one that isn't met.
bool passes(const std::vector<Check>& checks, const Use& use);

Test is(const IdSet& items);
Check level(int least, Act refuse); // the player's
Act opens(const char* screen, const Value& value2 = 0, const Value& value3 = 0, const Value& value4 = 0);
Act fails(int error); // shows the toast of an error code

} // namespace UseRules
