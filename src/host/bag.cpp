/*
 * Holds the items of the sample world: sample places a fixed set, and giveItem and takeItem change
 * it afterwards. Searches read gdUserItem through held, while placeItem also fills gdAllUserItem,
 * where an item's idx is its slot. giveItem and takeItem change the items before they raise
 * msg_change, so a listener that looks things up finds the new state.
 */
#include "host/bag.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/host.h"
#include "logic/useritem_fun.h"

#include <algorithm>

namespace {

constexpr int Count_Changed = 419, Used = 502;

Run<std::int64_t> lastIid{std::int64_t{1} << 40}; // no 32 bits hold one

// Both ends of the range count. The result is a list of its own, so callers may remove items from
// the store while they walk it.
std::vector<ItemPtr> held(std::int64_t sid, int first = ItemProp::Player_Bag_Start,
                          int last = ItemProp::Player_Bag_End) {
    std::vector<ItemPtr> items = gdUserItem.items();
    std::erase_if(items, [=](const ItemPtr& item) {
        return item->sid != sid || item->position < first || item->position > last;
    });
    return items;
}

void report(const char* what, std::initializer_list<Value> values) {
    g_dispatcherEvent("msg_change", what, "", values);
}

const SampleData sample([](Host&) {
    using namespace ItemPosition;
    using ItemAttribute::Item_EnhanceLevel;
    using ItemProp::Item_Bind, ItemProp::Item_Lucky;
    const PlacedItem items[] = {
        {ItemPosition_Equip_Weapon, 101070, 1, {{Item_EnhanceLevel, 7}, {Item_Lucky, 3}}},
        {ItemPosition_Equip_Helmet, 102070, 1, {{Item_EnhanceLevel, 5}}},
        {ItemPosition_Equip_Cloth, 103070, 1, {{Item_EnhanceLevel, 6}, {Item_Bind, 1}}},
        {ItemPosition_Equip_Neckless, 104070},
        {ItemPosition_Equip_Bangle, 105070},
        {ItemPosition_Equip_Bangle_Two, 105060},
        {ItemPosition_Equip_Ring, 106070, 1, {{Item_EnhanceLevel, 3}}},
        {ItemPosition_Equip_Ring_Two, 106060},
        {ItemPosition_Equip_Belt, 107070},
        {ItemPosition_Equip_Shoes, 108070},
        {1, 50017, 20},
        {2, 50018, 20},
        {3, 50158, 9, {{Item_Bind, 1}}},
        {4, 50159, 5, {{Item_Bind, 1}}},
        {5, 50278, 12},
        {6, 101080},
        {7, 106070, 1, {{Item_EnhanceLevel, 2}, {Item_Bind, 1}}},
        {8, 103060},
        {9, 102040},
        {10, 107040},
        {11, 101180},
        {12, 50154, 3},
        {13, 30046, 10},
        {14, 51032, 45},
        {16, 50212},
        {17, 51008, 36},
        {18, 30501, 2},
    };
    for (const PlacedItem& item : items) placeItem(item);
});

} // namespace

ItemPtr placeItem(const PlacedItem& placed, const ItemSet& owner) {
    // Takes the lowest free slot from 1 up. The object must exist before its fields are set, and
    // it joins owner last, when it is complete.
    int idx = 1;
    while (gdAllUserItem[idx]) ++idx;
    g_all_user_item_create(idx);
    g_set_user_item_iid(idx, ++*lastIid);
    g_set_user_item_sid(idx, placed.sid);
    g_set_user_item_position(idx, placed.position);
    g_set_user_item_count(idx, placed.count);
    for (const auto& [key, value] : placed.data) g_set_user_item_data(idx, key, value);
    owner.add(idx);
    return gdAllUserItem[idx];
}

ItemPtr giveItem(std::int64_t sid, int count) {
    const std::vector<ItemPtr> stack = held(sid);
    // Equipment takes a cell of its own even when the bag has the same sid; other items join the
    // first stack found.
    const bool stacks = gdItems[sid]["cate"].num() != ItemCategory::EQUIP;
    if (stacks && !stack.empty()) {
        g_set_user_item_count(stack[0]->idx, stack[0]->count + count);
        report("HandleMessageItemUpdCountNotify", {Opcode::Op_Item, sid, count, 0, 0});
        return stack[0];
    }
    const int cell = BagOperator::getEmptyPosition(ItemProp::Player_Bag_Start, 1);
    // Cell 0 means a full bag: nothing is made or reported.
    if (!cell) return {};
    ItemPtr item = placeItem({cell, sid, count});
    report("HandleMessageItemAddNotifyEx", {Opcode::Op_Item_Create, sid, count, item->iid, 0});
    return item;
}

// Walks the stacks in order: from 3 and 5, a count of 4 removes the first and leaves 4 in the
// second. If the bag holds less than count, it takes what there is.
void takeItem(std::int64_t sid, int count) {
    for (const ItemPtr& item : held(sid)) {
        if (count <= 0) return;
        const int taken = std::min(count, item->count);
        count -= taken;
        g_set_user_item_count(item->idx, item->count - taken);
        if (item->count == 0) {
            g_user_item_rmv_by_iid(item->iid);
            g_all_user_item_delete(item->idx);
        }
        // The item is read here after its removal, through the pointer still in the list. The
        // event carries the amount taken, not what is left.
        report(item->count ? "HandleMessageItemUpdCountNotify" : "HandleMessageItemRmvNotify",
               {Count_Changed, sid, taken, Used, 0});
    }
}

int CommonFunc::getItemCount(std::int64_t item) {
    return getItemCountWithPos(item, ItemProp::Player_Bag_Start, ItemProp::Player_Bag_End);
}

int CommonFunc::getItemCountWithPos(std::int64_t item, int first, int last) {
    int count = 0;
    for (const ItemPtr& stack : held(item, first, last)) count += stack->count;
    return count;
}

std::int64_t Items::getItemIID(std::int64_t item) {
    const std::vector<ItemPtr> items = held(item);
    return items.empty() ? 0 : items[0]->iid;
}

// Returns the number-th free cell from first on, or 0 if there are too few. With cell 1 filled and
// cells 2 and 3 free, number 2 gives 3. The end of the search follows from first alone, so pass
// the start of a store.
int BagOperator::getEmptyPosition(int first, int number) {
    using namespace ItemProp;
    const int last = first == Market_Bag_Start           ? Market_Bag_End
                     : first == Treasure_Warehouse_Start ? Treasure_Warehouse_End
                                                         : Player_Bag_End;
    for (int position = first; position <= last; ++position)
        if (!gdUserItem.at(position) && --number <= 0) return position;
    return 0;
}
