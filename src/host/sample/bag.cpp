/*
 * Plays the server's part for the bag and the other item stores, which all share one set of item
 * records and differ only in their ranges of positions. A change is written to the records first
 * and reported afterwards, by an event or a message, so the new state is in place when the layer
 * hears of it. Giving and taking go through the same few helpers, which also correct the count of
 * a stack whose gems lie in the refining slots. Counting, sorting and the search for empty cells
 * read the same records.
 */
#include "host/sample/bag.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/changes.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/gems.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network_ids.h"
#include "logic/runtime/store.h"
#include "logic/tables/static_data.h"
#include "logic/world/scene_props.h"

#include <algorithm>
#include <tuple>

namespace {

constexpr int Count_Changed = 419;

// Raised before each use, so the first item gets 2^40 + 1.
Run<std::int64_t> lastIid{std::int64_t{1} << 40}; // instance ids need more than 32 bits

// Looks in the bag unless told otherwise, so items in a warehouse are neither counted nor taken.
// The result is a list of its own, which stays valid while the caller removes items.
std::vector<ItemPtr> held(std::int64_t sid, const CellRange& cells = bagCells) {
    std::vector<ItemPtr> items = gdUserItem.items();
    std::erase_if(items,
                  [&](const ItemPtr& item) { return item->sid != sid || !cells.contains(item->position); });
    return items;
}

void report(const char* what, std::initializer_list<Value> values, const char* origin = "") {
    redrawBags();
    g_dispatcherEvent("msg_change", what, origin, values);
    if (hasEnteredGame()) g_test_bag_isfull(); // otherwise once, after the whole list
}

// While gems lie in the refining slots, only the client has lowered the count of their stack.
void countRefiningGems(const Item& stack) {
    // Calls once for each slot, so a stack with gems in two slots gets two back. This must happen
    // before the count is read for a calculation.
    for (const std::int64_t iid : *special_in_HC_left_pos_item_iid)
        if (iid == stack.iid) returnOneItem(iid);
}

void offerForUse(const Item& item) { msgChange("QuickUseItemMessage", 0, item.idx); }

constexpr CellRange marketCells{ItemProp::Market_Bag_Start, ItemProp::Market_Bag_End},
    treasureCells{ItemProp::Treasure_Warehouse_Start, ItemProp::Treasure_Warehouse_End};
// getEmptyPosition() finds a store in this list by its first cell.
constexpr CellRange stores[] = {bagCells, warehouseCells, marketCells, treasureCells};

} // namespace

std::vector<CellRange> cellsOf(int items) {
    constexpr CellRange worn{-99, -1};
    switch (items) {
    case SortBagType::Role_Bag:
        return {worn};
    case SortBagType::Self_Role_Hero_Bag:
        // sortBag() uses only the first range, so the bag has to stay in front.
        return {bagCells, worn, companionCells};
    case SortBagType::House_Bag:
    case SortBagType::NPC_Bag:
        return {warehouseCells};
    case SortBagType::Guild_Warehouse_Bag:
        return {guildCells};
    case SortBagType::Booth_Bag:
        return {marketCells};
    case SortBagType::Treasure_Warehouse_Bag:
        return {treasureCells};
    default:
        return {bagCells};
    }
}

int openBagCells() {
    const std::int64_t open = HeroData::getProp(EntityProp::attr_bagslot);
    // A property of 0 means that no limit is set, so all cells count as open.
    return open ? static_cast<int>(open) : bagCells.last;
}

int freeBagCell() { return BagOperator::getEmptyPosition(bagCells.first, 1); }

// Only writes the record and adds it to the owner; callers report it themselves. The index is the
// lowest free one, so the index of a deleted item is used again, while its iid is not.
ItemPtr placeItem(const PlacedItem& placed, const ItemSet& owner) {
    int idx = 1;
    while (gdAllUserItem[idx]) ++idx;
    g_all_user_item_create(idx);
    g_set_user_item_iid(idx, ++*lastIid);
    g_set_user_item_sid(idx, placed.sid);
    g_set_user_item_position(idx, placed.position);
    g_set_user_item_count(idx, placed.count);
    const Value row = gdItems[placed.sid];
    if (row["cate"].num() == ItemProp::ItemCate_Rune) // its attribute isn't in the table
        g_set_user_item_data(idx, ItemProp::Item_Rune_Base_Data, 100 * row["rebornlvl"].num());
    // Comes after the rune's default, so a value given by the caller replaces it.
    for (const auto& [key, value] : placed.data) g_set_user_item_data(idx, key, value);
    owner.add(idx);
    return gdAllUserItem[idx];
}

void reportItems() {
    const bool hasEntered = hasEnteredGame();
    // While this is 0, the items count as part of the list that is sent on entering, not as new
    // finds. The former state returns before the bag is tested.
    gdvorlen::set_data("scene", "has_enter_scene", 0);
    for (const ItemPtr& item : gdUserItem.items()) {
        offerForUse(*item);
        msgChange("HandleMessageItemAddNotifyEx", Opcode::Op_Item_Create, item->sid, item->count, item->iid);
    }
    gdvorlen::set_data("scene", "has_enter_scene", hasEntered ? 1 : 0);
    g_test_bag_isfull();
}

ItemPtr giveItem(std::int64_t sid, int count, bool bound, int why) {
    return giveItem({0, sid, count, bound ? ItemValues{{ItemProp::Item_Bind, 1}} : ItemValues{}}, why);
}

ItemPtr giveItem(const PlacedItem& given, int why) {
    const auto& [anywhere, sid, count, data] = given;
    const std::vector<ItemPtr> stack = held(sid);
    const Value row = gdItems[sid];
    const std::int64_t category = row["cate"].num();
    // Equipment, runes and medals get a cell of their own even if their row allows stacks.
    const bool stacks = row["max_stack"] != 1 && category != ItemCategory::EQUIP &&
                        category != ItemProp::ItemCate_Rune && category != zodiacMedal;
    // Comes before the search for a cell, so a full bag still accepts more of what it already
    // stacks.
    if (stacks && !stack.empty()) {
        // With 10 gems, 2 of them in the slots, the stack shows 8. Without this step, adding 5
        // would store 13 and not 15.
        countRefiningGems(*stack[0]);
        g_set_user_item_count(stack[0]->idx, stack[0]->count + count);
        offerForUse(*stack[0]);
        report("HandleMessageItemUpdCountNotify", {Opcode::Op_Item, sid, count, why, 0});
        return stack[0];
    }
    const int cell = freeBagCell();
    // A full bag gives null and reports nothing; callers that need the item must check.
    if (!cell) return {};
    ItemPtr item = placeItem({cell, sid, count, data});
    offerForUse(*item);
    report("HandleMessageItemAddNotifyEx", {Opcode::Op_Item_Create, sid, count, item->iid, why},
           why == Opcode::Op_Treasure_hunt ? "hunt" : "");
    return item;
}

// Copies only values that are present, so a missing one stays missing and doesn't turn into 0.
ItemValues valuesOf(const Item& item) {
    ItemValues values;
    for (int key = ItemAttribute::Item_EnhanceLevel; key <= ItemProp::Item_SpecialData6; ++key)
        if (item.data.contains(key)) values[key] = item.value(key);
    return values;
}

// Empties one stack after the other: 7 from stacks of 5 and 4 takes 5, then 2. If the bag holds
// fewer, it takes what is there and gives no sign, so check the count before.
void takeItem(std::int64_t sid, int count) {
    for (const ItemPtr& item : held(sid)) {
        if (count <= 0) return;
        const int taken = std::min(count, item->count);
        count -= taken;
        takeFrom(*item, taken);
    }
}

void takeFrom(const Item& item, int count, Loss why) {
    const int reason = static_cast<int>(why);
    countRefiningGems(item);
    g_set_user_item_count(item.idx, item.count - count);
    // The item is the live record, so its count is already the lowered one here. Anything left
    // means that the stack stays.
    if (item.count)
        return report("HandleMessageItemUpdCountNotify", {Count_Changed, item.sid, count, reason, 0});
    const ItemPtr gone = gdAllUserItem[item.idx]; // keeps the item readable after its removal
    g_user_item_rmv_by_iid(gone->iid);
    g_all_user_item_delete(gone->idx);
    report("HandleMessageItemRmvNotify", {Count_Changed, gone->sid, count, reason, gone->position});
    Host::current().deliver(Message(Network::MsgItemRmvNotify).int32(reason).int64(gone->iid));
}

// The record keeps its iid, position and values; only its kind changes.
void turnItemInto(const Item& item, std::int64_t sid, int why) {
    g_set_user_item_sid(item.idx, sid);
    report("HandleMessageItemUpdSidNotify", {why, item.iid, 0, 0, 0});
}

void setItemValue(const Item& item, int key, std::int64_t value, int why) {
    g_set_user_item_data(item.idx, key, value);
    redrawBags();
    Host::current().deliver(Message(Network::MsgItemUpdDataNotify).int32(why).int64(item.iid));
}

void moveItem(const Item& item, int position, int why) {
    // Kept because the swap needs the old cell. The other item is looked up and moved first;
    // afterwards two items would share the position. If the target is empty, this is a plain move.
    const int from = item.position;
    if (const ItemPtr other = gdUserItem.at(position)) g_set_user_item_position(other->idx, from);
    g_set_user_item_position(item.idx, position);
    report("MsgItemUpdPositionNotify", {why, 0, item.iid, 0, 0});
}

int CommonFunc::getItemCount(std::int64_t item) {
    return getItemCountWithPos(item, bagCells.first, bagCells.last);
}

// Adds up the stacks' counts, not the stacks. Both ends of the range belong to it.
int CommonFunc::getItemCountWithPos(std::int64_t item, int first, int last) {
    int count = 0;
    for (const ItemPtr& stack : held(item, {first, last})) count += stack->count;
    return count;
}

// The iid must belong to an existing item, because the result is used without a check.
std::int64_t Items::getItemSID(std::int64_t iid) { return gdUserItem.byIid(iid)->sid; }

std::int64_t Items::getItemIID(std::int64_t item) {
    const std::vector<ItemPtr> items = held(item);
    return items.empty() ? 0 : items[0]->iid;
}

int BagOperator::getEmptyPosition(int first, int number) {
    // The first cell must be exactly that of a store; any other number gives 0, as a full store
    // does.
    const auto store = std::ranges::find(stores, first, &CellRange::first);
    if (store == std::end(stores)) return 0;
    // The bag ends at its last open cell, the other stores at the end of their range.
    const int last = first == bagCells.first ? openBagCells() : store->last;
    for (int position = first; position <= last; ++position)
        if (!gdUserItem.at(position) && --number <= 0) return position;
    return 0;
}

int BagOperator::getBagEmptyCount() { return openBagCells() - g_user_item_get_item_cnt(); }

void BagOperator::sortBag(int items) {
    const auto order = [](const ItemPtr& item) {
        const Value row = gdItems[item->sid];
        // The minus puts higher required levels first. The iid comes last and differs for each
        // item, so equal items keep a fixed order.
        return std::tuple(row["cate"].num(), row["type"].num(), -row["req_level"].num(), item->sid,
                          item->iid);
    };
    const CellRange cells = cellsOf(items)[0];
    std::vector<ItemPtr> sorted = gdUserItem.items();
    std::erase_if(sorted, [&cells](const ItemPtr& item) { return !cells.contains(item->position); });
    std::ranges::sort(sorted, {}, order);
    int cell = cells.first;
    // Packs the items from the first cell on, without gaps. Two may share a cell for a moment,
    // which does no harm because the list holds the items themselves and no longer looks them up
    // by position.
    for (const ItemPtr& item : sorted) g_set_user_item_position(item->idx, cell++);
    redrawBags();
}
