#pragma once

#include "logic/items/item_store.h"

#include <functional>

// What the player can do with an item in its current place: the caption of the button, and its action.
struct ItemOffer {
    const char* word;
    std::function<void(const Item&)> act;
};
void showTip(const ItemPtr& item, const ItemOffer& offer, const ItemOffer& second = {"", {}});

// Returns an action that raises "ui_change" with the item's idx.
std::function<void(const Item&)> raises(const char* change);
