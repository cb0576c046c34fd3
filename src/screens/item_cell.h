#pragma once

#include "engine/widget.h"

// One piece of a reward, as the player's class and gender get it.
struct Reward {
    std::int64_t item = 0; // 0: nothing for this player
    std::int64_t count = 0;
    bool bound = false;
};

// A cell of a reward row: type 0 is one item for all in `sid`; 1 has one for each class, 2 for each gender,
// and 3 for each class and gender. Tables name the item, the count and the bound mark differently.
struct RewardFields {
    const char* item = "sid";
    const char* count = "cnt";
    const char* bound = "isbind";
};
Reward rewardOf(const Value& cell, const RewardFields& fields = {});

// Puts an item into a slot of a layout, and its tip under the player's finger. An item that has no icon
// leaves the slot as it is.
void showItem(Widget& slot, const Reward& reward);
