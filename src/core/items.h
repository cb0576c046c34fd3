#pragma once

#include <cstdint>

namespace Items {
std::int64_t getItemSID(std::int64_t iid);  // the kind of an owned item; 0 when the player doesn't own it
std::int64_t getItemIID(std::int64_t item); // instance id of an item of this kind; 0 when the bag has none
// The position where a piece of equipment is worn, by the player or by the companion hero. 0 for other items.
int getEquipPutOnPositionByiid(std::int64_t iid, bool onHero = false);
} // namespace Items

namespace BagOperator {
// Position of the nth empty cell, counted from 1, in the bag that starts at `first`. 0 when it has fewer.
int getEmptyPosition(int first, int number);
int getBagEmptyCount();  // counts unlocked cells only
void sortBag(int items); // a member of SortBagType
} // namespace BagOperator
