#pragma once

// For the rules that work on a piece of the player's, and for the ways to their screens.

#include "host/desk/way.h"
#include "host/sample/bag.h"

inline constexpr int noSuchRecipe = 2101;

ItemPtr ownedItem(std::int64_t iid); // or a refusal

// Gives the role these items, where their places are free.
inline constexpr int inBag = 0; // as a position: the first free cell
Step supplies(std::vector<PlacedItem> items);
