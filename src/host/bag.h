#pragma once

#include "logic/item_store.h"

// The sample server's hand in the items. The layer hears of what is given and taken as from the core.
ItemPtr giveItem(std::int64_t sid, int count = 1); // onto its stack, or into the first free cell
void takeItem(std::int64_t sid, int count = 1);    // from the bag

// Puts an item into a place without a word, as the core does when the role enters the game.
struct PlacedItem {
    int position;
    std::int64_t sid;
    int count = 1;
    std::map<int, std::int64_t> data{}; // by members of ItemProp and ItemAttribute
};
ItemPtr placeItem(const PlacedItem& placed, const ItemSet& owner = gdUserItem);
