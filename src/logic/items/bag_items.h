#pragma once

#include "logic/items/item_store.h"

bool isBagPosition(std::int64_t position);
std::vector<ItemPtr> bagItems();   // in the order of their cells
ItemPtr bagItem(std::int64_t iid); // nothing once it has left the bag

// The core calls it when the bag has changed. It warns as the last three cells fill, and tells the screens.
void g_test_bag_isfull();
