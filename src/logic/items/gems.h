#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

// Ten pieces of gear take gems, numbered in the order in which they unlock. Socket i takes gems of type i.
inline constexpr int gemGears = 10, gemSockets = 6;
int gemPosition(int gear, int socket);

// Whether a piece of gear is shown and marked as unlocked. One rebirth outweighs any required level.
bool takesGems(int gear);
// Whether the player can select it. If it requires no rebirth, the current level must be high enough too.
bool canChooseGear(int gear);

ItemPtr bestBagGem(int type);  // the one with the highest level; the first of them in the bag
bool canImproveGear(int gear); // whether a gem in the bag fits an empty socket or beats the one in it

std::vector<ItemPtr> inlaidGems();
std::vector<Value> inlaidGemAttributes(int job);

// Instance ids of the gems in the refining slots. A stack's id is repeated for each gem taken from it. Only
// the client has lowered the count of the stack.
inline Run<std::vector<std::int64_t>> special_in_HC_left_pos_item_iid;
void returnRefiningGems();
