#pragma once

#include "core/networks.h"
#include "engine/geometry.h"
#include "logic/items/item_store.h"

// The items that the player has put up for recycling, in numbered slots, some of which may be empty. The list
// is `gVarRecycleIdx`, which the bag filter reads too. It holds instance ids, because the core reuses the
// slots of the item store.
namespace RecycleList {
inline constexpr int slots = 25;

ItemPtr at(int slot); // from 1; null for an empty slot, or if its item has left the bag
std::vector<ItemPtr> items();
bool dropLost(); // frees the slots of items that have left the bag; returns whether there were any

void put(const Item& item); // into the lowest empty slot, if there is one
void takeOut(std::int64_t iid);
void clear();

// These clear the list first. Equipment that is better than what the player wears is left out.
void fillWithOres();
void fillWithEquipment(bool reborn);

Message request();
} // namespace RecycleList

// Recycling yields a smaller share of its experience the more the player has already gained from it today.
struct RecycleYield {
    std::int64_t today;
    int percent;
    Colour colour;

    std::int64_t of(std::int64_t exp) const; // includes the bonus of the month card
};
RecycleYield recycleYield();

bool recyclesRebornEquipment(); // possible from the server's third day
