#pragma once

#include "logic/items/item_store.h"

bool isBagPosition(std::int64_t position);
std::vector<ItemPtr> bagItems();   // ordered by cell
ItemPtr bagItem(std::int64_t iid); // null if the item isn't in the bag
// The items of a category that the player has, worn or not, each with its position. Screens can follow it.
std::vector<std::int64_t> itemsAndPlaces(std::int64_t category);

// Called by the core when the bag has changed. Warns the player when two cells, one or none are free, and
// raises an event for the screens.
void g_test_bag_isfull();
