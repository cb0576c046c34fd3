#pragma once

// Helpers for the rules that change one of the player's items, and for the ways to their screens.

#include "host/desk/way.h"
#include "host/sample/bag.h"

inline constexpr int noSuchRecipe = 2101;

ItemPtr ownedItem(std::int64_t iid); // refuses if the player does not have it

// Gives the role these items if their places are free.
inline constexpr int inBag = 0; // as a position: the first free cell
Step supplies(std::vector<PlacedItem> items);
