#pragma once

#include "logic/items/item_store.h"

#include <functional>

// What the player can do with an item where it lies: the word on the button, and what follows.
struct ItemOffer {
    const char* word;
    std::function<void(const Item&)> act;
};
void showTip(const ItemPtr& item, const ItemOffer& offer, const ItemOffer& second = {"", {}});

std::function<void(const Item&)> raises(const char* change); // "ui_change" with the item's slot
