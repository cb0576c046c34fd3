/*
 * Shares the slot count and the player's stall goods between screens.
 */
#pragma once

#include "logic/items/item_store.h"

inline constexpr int stallSlots = 10;

std::vector<ItemPtr> goodsOnOwnStall();
