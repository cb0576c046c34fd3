#pragma once

#include "core/tables.h"
#include "logic/tables/id_sets.h"

#include <functional>

// What using an item does is decided by two tables of rules. screens/bag/item_use.cpp is asked first: it has
// the rules of the bag and the character window. Some items are left to the client itself, and
// logic/notices/func_data.cpp says what it does with them. Both tables are written in these words.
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
