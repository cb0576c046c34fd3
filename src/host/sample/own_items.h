#pragma once

// Helpers for the rules that change one of the player's items, and for the ways to their screens.

#include "host/desk/way.h"
#include "host/sample/bag.h"
#include "logic/role/rebirth_level.h"

inline constexpr int noSuchRecipe = 2101;

void requireRebirths(const Value& needed, std::int64_t own = roleRebirths());
// Refuses a role that can't use this item yet. If its row in gdItems names rebirths, the level doesn't
// matter.
void requireGrownFor(const Value& item);
ItemPtr ownedItem(std::int64_t iid); // refuses if the player does not have it

// Gives the role these items if their places are free, and the rebirths that they need.
inline constexpr int inBag = 0; // as a position: the first free cell
Step supplies(std::vector<PlacedItem> items);
