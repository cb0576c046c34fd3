/*
 * Lists the items in the bag or of one category, and warns the player as the bag fills up. An
 * entry with a sid of 0 doesn't count as a bag item.
 */
#include "logic/items/bag_items.h"

#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "logic/runtime/event.h"

#include <algorithm>

namespace {

constexpr int fewCells = 2;
constexpr int nearlyFullToast = 18047, fullToast = 18049;

struct Warnings {
    // Starts with all warnings allowed and a high lastFree, so the first tight bag warns.
    std::array<bool, fewCells + 1> allowed{true, true, true}; // indexed by the number of free cells
    int lastFree = 52;
};
Run<Warnings> warnings;

} // namespace

bool isBagPosition(std::int64_t position) {
    return position >= ItemProp::Player_Bag_Start && position <= ItemProp::Player_Bag_End;
}

std::vector<ItemPtr> bagItems() {
    std::vector<ItemPtr> items = gdUserItem.items();
    std::erase_if(items, [](const ItemPtr& item) { return !item->sid || !isBagPosition(item->position); });
    std::ranges::sort(items, {}, [](const ItemPtr& item) { return item->position; });
    return items;
}

ItemPtr bagItem(std::int64_t iid) {
    const ItemPtr item = gdUserItem.byIid(iid);
    return item->sid && isBagPosition(item->position) ? item : ItemPtr();
}

std::vector<std::int64_t> itemsAndPlaces(std::int64_t category) {
    std::vector<std::int64_t> found;
    for (const ItemPtr& item : gdUserItem.items())
        if (gdItems[item->sid]["cate"].num() == category)
            found.insert(found.end(), {item->iid, item->sid, item->position});
    return found;
}

// Each warning blocks its own repetition and allows the others again. Going from 3 free cells to
// 2, 1 and 0 warns three times. A count of 1 isn't kept in lastFree, so going from 1 to 2 and back
// to 1 stays silent.
void g_test_bag_isfull() {
    auto& [allowed, lastFree] = *warnings;
    const int free = std::max(0, BagOperator::getBagEmptyCount());
    const bool isTight = free <= fewCells;
    const bool warns = isTight && allowed[free] && lastFree > free;
    if (warns || !isTight) allowed.fill(true);
    if (warns) allowed[free] = false;
    if (free == fewCells) allowed[0] = true;
    if (free != 1) lastFree = free;
    if (warns) uiNotify("", "", free == 0 ? fullToast : nearlyFullToast);
    uiChange(isTight ? "bagfullchangetrue" : "bagfullchangefalse");
}
