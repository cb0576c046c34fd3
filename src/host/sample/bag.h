#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"
#include "logic/items/reward.h"

// A range of consecutive cells in which the core keeps items.
struct CellRange {
    int first, last;
    bool contains(int position) const { return position >= first && position <= last; }
};
inline constexpr CellRange bagCells{ItemProp::Player_Bag_Start, ItemProp::Player_Bag_End},
    warehouseCells{301, 375}, guildCells{2001, 2300},
    companionCells{ItemProp::Hero_Equip_pos_Shoes, ItemProp::Hero_Equip_pos_Weapon}; // what it wears
std::vector<CellRange> cellsOf(int items); // a member of SortBagType
int openBagCells();                        // how many are unlocked
int freeBagCell();                         // the first free cell, or 0 if the bag is full
void redrawBags();                         // in all grids on the screen

using ItemValues = std::map<int, std::int64_t>; // by members of ItemProp and ItemAttribute
struct PlacedItem {
    int position;
    std::int64_t sid;
    int count = 1;
    ItemValues data{};
};

// The sample server gives, takes and changes items with these functions, which notify the layer as the core
// does. giveItem() adds to an existing stack or uses the first free cell; `why` is a member of Opcode. If the
// bag is full, it gives nothing. So rules call giveReward(), which then sends a mail.
ItemPtr giveItem(std::int64_t sid, int count = 1, bool bound = false, int why = 0);
ItemPtr giveItem(const PlacedItem& item, int why = 0); // with its values, but in any cell
ItemValues valuesOf(const Item& item);                 // to give the same item back later
void takeItem(std::int64_t sid, int count = 1);        // from the bag
enum class Loss { Sold = 110, Used = 502, ThrownAway = 504, Recycled = 880 }; // the toast's verb
void takeFrom(const Item& item, int count, Loss why = Loss::Used);
void moveItem(const Item& item, int position, int why); // swaps places with an item that is already there
void turnItemInto(const Item& item, std::int64_t sid, int why);
void setItemValue(const Item& item, int key, std::int64_t value, int why = 0);

// Puts an item into its cell without notifying the layer.
ItemPtr placeItem(const PlacedItem& placed, const ItemSet& owner = gdUserItem);
void reportItems(); // reports all items as added, as a core may when the server lists them
