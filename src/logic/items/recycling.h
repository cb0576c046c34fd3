#pragma once

#include "core/networks.h"
#include "engine/geometry.h"
#include "logic/items/item_store.h"

// The items that the player means to recycle, in numbered slots with gaps between them. The list is
// `gVarRecycleIdx`, which the bag filter reads too. It holds instance ids: a slot of the item store goes to
// another item as soon as its own has left.
namespace RecycleList {
inline constexpr int slots = 25;

ItemPtr at(int slot); // from 1; nothing for an empty one, or when its item has left the bag
std::vector<ItemPtr> items();
bool dropLost(); // frees the slots of what has left the bag, and tells whether there were any

void put(const Item& item); // into the lowest empty slot, if there is one
void takeOut(std::int64_t iid);
void clear();

// These begin with an empty list. Equipment that is better than what the player wears stays out.
void fillWithOres();
void fillWithEquipment(bool reborn);

Message request();
} // namespace RecycleList

// The more exp the player has gained by recycling today, the less comes of more.
struct RecycleYield {
    std::int64_t today;
    int percent;
    Colour colour;

    std::int64_t of(std::int64_t exp) const; // with what the month card adds
};
RecycleYield recycleYield();

bool recyclesRebornEquipment(); // from the third day of the server
