/*
 * Keeps every item the core reports in one map by slot number, with the owner beside it. The three
 * ItemSets hold no items themselves: each filters this map by its owner number. The core creates
 * an item, assigns it to a set and writes its fields in place, so pointers that screens already
 * hold show the new values. Lookups by position go through a derived index, which has to be
 * dropped whenever an item, its owner or its position changes.
 */
#include "logic/items/useritem_fun.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/bag_items.h"
#include "logic/runtime/startup.h"
#include "logic/tables/parse_prop.h"

#include <algorithm>

namespace {

// The core may set the owner of a slot before or after it creates the item.
struct Slot {
    // Null while only the owner is known, and again after the core deletes an item whose slot
    // still has an owner.
    std::shared_ptr<Item> item;
    // The `owner` of an ItemSet; 0 means that no set has the item.
    int owner = 0;
    int reserved = 0; // how many a screen has taken off the count since the core last set it
};
// The order of the map matters: items() returns slots in ascending order, and the first match wins
// in searches.
Run<std::map<int, Slot>> slots;

// An index by owner and position, built on demand, because grids and red points look up many cells in a row.
using Places = std::map<std::pair<int, int>, ItemPtr>;
// Without a value the index must be rebuilt. An empty map is different: a valid index of a store
// without items.
Run<std::optional<Places>> places;

// Access for functions that change the owner or the position of items: it drops the index.
std::map<int, Slot>& slotsForUpdate() {
    // The index goes before the caller makes its change, so the caller must not look up a position
    // in between: that would rebuild the index from the old state.
    places->reset();
    return *slots;
}

// If two items of one owner share a position, try_emplace keeps the one in the lower slot.
Places findPlaces() {
    Places found;
    for (const auto& [idx, slot] : *slots)
        if (slot.item) found.try_emplace({slot.owner, slot.item->position}, slot.item);
    return found;
}

const StartupStep loaded("script/useritem_fun");

// Gives null both for an unknown slot and for a slot that has only an owner. Using find rather
// than [] keeps reads from creating slots.
std::shared_ptr<Item> itemIn(int idx) {
    const auto found = slots->find(idx);
    return found == slots->end() ? nullptr : found->second.item;
}

// A write to a slot without an item is dropped silently. The index is left alone, so a caller that
// changes `position` has to reset it.
template <class T> void write(int idx, T Item::*field, T value) {
    if (const auto item = itemIn(idx)) (*item).*field = value;
}

// Reads a column of the item's row in gdItems, or 0 if its id has no row there.
Value ofKind(int idx, const char* field) {
    const Value row = gdItems[gdAllUserItem[idx]->sid];
    return row ? row[field] : 0;
}

} // namespace

ItemPtr ItemStore::operator[](int idx) const { return itemIn(idx); }

ItemPtr ItemSet::at(int position) const {
    // The first lookup after a change indexes all owners at once; later ones reuse the result.
    if (!*places) *places = findPlaces();
    const auto found = (*places)->find({owner, position});
    return found == (*places)->end() ? ItemPtr() : found->second;
}

// Walks the whole store, as the index knows only positions.
ItemPtr ItemSet::byIid(std::int64_t iid) const {
    for (const auto& [idx, slot] : *slots)
        if (slot.owner == owner && slot.item && slot.item->iid == iid) return slot.item;
    return {};
}

std::vector<ItemPtr> ItemSet::items() const {
    std::vector<ItemPtr> all;
    for (const auto& [idx, slot] : *slots)
        if (slot.owner == owner && slot.item) all.emplace_back(slot.item);
    return all;
}

// Creates the slot if the core has not created its item yet. Since a slot has a single owner,
// adding it to one set takes it out of another.
void ItemSet::add(int idx) const { slotsForUpdate()[idx].owner = owner; }

void ItemSet::remove(std::int64_t iid) const {
    // The slot is kept with owner 0, so gdAllUserItem still finds the item while no set lists it.
    for (auto& [idx, slot] : slotsForUpdate())
        if (slot.owner == owner && slot.item && slot.item->iid == iid) slot.owner = 0;
}

void ItemSet::clear() const {
    // Also erases slots of this owner that have no item.
    std::erase_if(slotsForUpdate(), [this](const auto& entry) { return entry.second.owner == owner; });
}

// Puts a new object in the slot and keeps an owner set earlier. Pointers to the previous item go
// on showing that one.
void g_all_user_item_create(int idx) { slotsForUpdate()[idx].item = std::make_shared<Item>(Item{idx}); }
void g_all_user_item_delete(int idx) {
    const auto found = slotsForUpdate().find(idx);
    if (found == slots->end()) return;
    found->second.item = nullptr;
    // A slot with an owner survives, so an item created there later belongs to the same set.
    if (!found->second.owner) slots->erase(found);
}

void g_set_user_item_iid(int idx, std::int64_t value) { write(idx, &Item::iid, value); }
void g_set_user_item_sid(int idx, std::int64_t value) { write(idx, &Item::sid, value); }
void g_set_user_item_pid(int idx, std::int64_t value) { write(idx, &Item::pid, value); }
void g_set_user_item_position(int idx, int value) {
    // The position is part of the index key.
    places->reset();
    write(idx, &Item::position, value);
}
void g_set_user_item_count(int idx, int value) {
    write(idx, &Item::count, value);
    // The core's count replaces the screen's own reckoning. With 5 items and 2 reserved the count
    // is 3; if the core then sets 3, returnOneItem must not raise it again.
    if (itemIn(idx)) slots->at(idx).reserved = 0;
}
void g_set_user_item_data(int idx, int key, std::int64_t value) {
    if (const auto item = itemIn(idx)) item->data.set(key, value);
}

// Lowers the visible count before the core confirms anything, and remembers this so that
// returnOneItem can undo it.
bool reserveOneItem(std::int64_t iid) {
    const ItemPtr item = gdUserItem.byIid(iid);
    if (item->count <= 0) return false;
    write(item->idx, &Item::count, item->count - 1);
    ++slots->at(item->idx).reserved;
    return true;
}

void returnOneItem(std::int64_t iid) {
    const ItemPtr item = gdUserItem.byIid(iid);
    // Nothing to give back if the item is gone or the core has set the count since the
    // reservation.
    if (!item || slots->at(item->idx).reserved == 0) return;
    write(item->idx, &Item::count, item->count + 1);
    --slots->at(item->idx).reserved;
}

Value g_get_user_item_data(int idx, int key) {
    const ItemPtr item = gdAllUserItem[idx];
    // A key that was never set gives an empty Value, which callers can tell from a stored 0.
    return !item || item->data.contains(key) ? item->value(key) : Value();
}

Value g_get_user_item_category(int idx) { return ofKind(idx, "cate"); }
Value g_get_user_item_bind(int idx) { return parse_prop::orZero(ofKind(idx, "bind_type")); }
Value g_get_user_item_type(int idx) { return ofKind(idx, "type"); }
Value g_get_user_item_max_stack(int idx) { return parse_prop::orZero(ofKind(idx, "max_stack")); }
Value g_get_user_item_profession(int idx) { return ofKind(idx, "class"); }
Value g_get_user_item_name(int idx) { return ofKind(idx, "name"); }
Value g_get_user_item_order(int idx) { return ofKind(idx, "order"); }

// Counts occupied places, not units: a stack of 20 counts as one.
int g_user_item_get_item_cnt() {
    return static_cast<int>(std::ranges::count_if(*slots, [](const auto& entry) {
        const Slot& slot = entry.second;
        return slot.owner == gdUserItem.owner && slot.item && isBagPosition(slot.item->position);
    }));
}

void g_update_stone_array(int kind) {
    using namespace ItemPosition;
    // Other kinds leave both arrays as they were.
    if (kind != 1 && kind != 2) return;
    StoneArray stones;
    for (const ItemPtr& item : (kind == 1 ? gdUserItem : gdOtherUserItem).items()) {
        // Stone positions run downwards, and both bounds are exclusive.
        if (item->position <= ItemPosition_stone_end || item->position >= ItemPosition_stone_begin) continue;
        // The position just below the beginning is place 0, which becomes piece 1, socket 1. Place
        // ItemStone_MaxPerEquip becomes piece 2, socket 1.
        const int place = ItemPosition_stone_begin - 1 - item->position;
        stones[place / ItemStone_MaxPerEquip + 1][place % ItemStone_MaxPerEquip + 1] = item;
    }
    *(kind == 1 ? gdMyRoleStoneArray : gdOtherRoleStoneArray) = std::move(stones);
}
