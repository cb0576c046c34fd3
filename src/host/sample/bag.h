#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"
#include "logic/items/reward.h"

// Where the core keeps items: cells that follow each other.
struct CellRange {
    int first, last;
    bool contains(int position) const { return position >= first && position <= last; }
};
inline constexpr CellRange bagCells{ItemProp::Player_Bag_Start, ItemProp::Player_Bag_End},
    warehouseCells{301, 375}, guildCells{2001, 2300};
std::vector<CellRange> cellsOf(int items); // a member of SortBagType
int openBagCells();                        // the player unlocks the rest
int freeBagCell();                         // the first; 0 when the bag is full
void redrawBags();                         // all grids that show them

// The sample server's hand in the items. The layer hears of what is given and taken as from the core.
// What is given goes onto its stack, or into the first free cell. Why: a member of Opcode.
// A full bag gets nothing: rules give with giveReward, which then sends a mail.
ItemPtr giveItem(std::int64_t sid, int count = 1, bool bound = false, int why = 0);
void takeItem(std::int64_t sid, int count = 1); // from the bag
void takeFrom(const Item& item, int count);
void moveItem(const Item& item, int position, int why); // what lies there takes its place
void turnItemInto(const Item& item, std::int64_t sid, int why);
void setItemValue(const Item& item, int key, std::int64_t value, int why = 0);

// Puts an item into a place without a word, as the core does when the role enters the game.
struct PlacedItem {
    int position;
    std::int64_t sid;
    int count = 1;
    std::map<int, std::int64_t> data{}; // by members of ItemProp and ItemAttribute
};
ItemPtr placeItem(const PlacedItem& placed, const ItemSet& owner = gdUserItem);
