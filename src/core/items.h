#pragma once

#include <cstdint>

namespace Items {
std::int64_t getItemSID(std::int64_t iid);  // what a held item is; 0 for any other
std::int64_t getItemIID(std::int64_t item); // instance id of a held item, 0 when the bag has none
// Where a piece of equipment goes, on the player or on the companion hero; 0 for other items.
int getEquipPutOnPositionByiid(std::int64_t iid, bool onHero = false);
} // namespace Items

namespace BagOperator {
// The empty cell of that number, from 1, in the bag that begins at this position; 0 when there are fewer.
int getEmptyPosition(int first, int number);
int getBagEmptyCount();  // of the cells that are unlocked
void sortBag(int items); // a member of SortBagType
} // namespace BagOperator
