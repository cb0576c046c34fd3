// The items that the client knows: the player's in gdUserItem, a viewed player's in gdOtherUserItem and a
// viewed stall's in gdStalluseritem. gdAllUserItem finds an item by the slot number that the core uses. An
// ItemPtr stays readable after its item has been deleted.
//
// CppUI::createBagCellPanel shows items in a grid, and bag_filter.cpp decides which ones. What happens when
// the player uses an item is in screens/bag/item_use.cpp. In the stand-in, host/core/bag_grid.cpp handles
// touches in a grid, host/sample/bag.h adds and removes items, and host/sample/items.cpp lists the items that
// the sample role starts with.
#pragma once

#include "value/numbers.h"
#include "value/run.h"
#include "value/shared.h"

// The core writes these records, and a screen that holds one sees every change.
struct Item {
    int idx;              // slot in the store; the core reuses it for another item later
    std::int64_t iid = 0; // instance id, which never changes: use this one to remember an item
    std::int64_t sid = 0; // item id: the row in gdItems
    std::int64_t pid = 0; // a role id
    int position = 0;     // where it is, such as in the bag, worn or on the stall: see ItemProp
    int count = 0;        // stack size
    Numbers data{};       // other values, by members of ItemProp and ItemAttribute

    std::int64_t value(int key) const { return data[key]; }
};
using ItemPtr = Shared<Item>;

// The items of one owner: `gdUserItem.at(ItemPosition_Equip_Weapon)->value(Item_Lucky)`.
class ItemSet {
public:
    ItemPtr at(int position) const;
    ItemPtr byIid(std::int64_t iid) const;
    std::vector<ItemPtr> items() const; // ordered by slot

    // For the core. A slot belongs to one set at most.
    void add(int idx) const;
    void remove(std::int64_t iid) const; // the item stays in the store
    void clear() const;                  // deletes the items

    const int owner;
};
inline constexpr ItemSet gdUserItem{1};      // the player's: bag, worn equipment, stones, stall and stores
inline constexpr ItemSet gdOtherUserItem{2}; // the viewed player's, or the player's own in the trade bank
inline constexpr ItemSet gdStalluseritem{3}; // the goods of the viewed stall

// Every item, by slot: `gdAllUserItem[idx]->sid`.
struct ItemStore {
    ItemPtr operator[](int idx) const;
};
inline constexpr ItemStore gdAllUserItem;

// Soul stones in worn equipment, by piece and socket, each from 1.
using StoneArray = std::map<int, std::map<int, ItemPtr>>;
inline Run<StoneArray> gdMyRoleStoneArray, gdOtherRoleStoneArray;
