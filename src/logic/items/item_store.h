// The items that the client knows: the player's in gdUserItem, a viewed player's in gdOtherUserItem, a viewed
// stall's in gdStalluseritem; gdAllUserItem is for slots that the core names. An ItemPtr stays readable after
// its item has gone.
//
// CppUI::createBagCellPanel is a grid of them, and bag_filter.cpp says what belongs into each. An item that
// is used takes the road of screens/bag/item_use.cpp. In the stand-in, host/core/bag_grid.cpp says what a
// touch in a grid does, host/sample/bag.h gives and takes, and host/sample/items.cpp has the sample role's
// first items.
#pragma once

#include "value/numbers.h"
#include "value/run.h"
#include "value/shared.h"

// An item that the client knows. The core writes it, and a screen that holds it sees every change.
struct Item {
    int idx;              // its slot in the store; the core gives it to another item later
    std::int64_t iid = 0; // this one item, for good: remember it by this
    std::int64_t sid = 0; // what it is: its row in gdItems
    std::int64_t pid = 0; // a role
    int position = 0;     // in the bag, worn, on the stall: see ItemProp
    int count = 0;        // in the stack
    Numbers data{};       // by members of ItemProp and ItemAttribute

    std::int64_t value(int key) const { return data[key]; }
};
using ItemPtr = Shared<Item>;

// The items of one owner: `gdUserItem.at(ItemPosition_Equip_Weapon)->value(Item_Lucky)`.
class ItemSet {
public:
    ItemPtr at(int position) const;
    ItemPtr byIid(std::int64_t iid) const;
    std::vector<ItemPtr> items() const; // by slot

    // For the core. A slot belongs to one set at most.
    void add(int idx) const;
    void remove(std::int64_t iid) const; // the item stays in the store
    void clear() const;                  // deletes the items

    const int owner;
};
inline constexpr ItemSet gdUserItem{1};      // the player's: bag, worn, stones, stall and stores
inline constexpr ItemSet gdOtherUserItem{2}; // the viewed player's, or the player's in the trade bank
inline constexpr ItemSet gdStalluseritem{3}; // the goods of the viewed stall

// Every item, by slot: `gdAllUserItem[idx]->sid`.
struct ItemStore {
    ItemPtr operator[](int idx) const;
};
inline constexpr ItemStore gdAllUserItem;

// Soul stones in worn equipment, by piece and socket, each from 1.
using StoneArray = std::map<int, std::map<int, ItemPtr>>;
inline Run<StoneArray> gdMyRoleStoneArray, gdOtherRoleStoneArray;
