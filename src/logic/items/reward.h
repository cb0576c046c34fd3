#pragma once

#include "value/value.h"

// One piece of a reward or a gift pack, as the player's role gets it.
struct Reward {
    std::int64_t item = 0; // 0: nothing for this player
    std::int64_t count = 0;
    bool bound = false;
    bool operator==(const Reward&) const = default;
};

// A cell of a reward: type 0 is one item for all; 1 has one for each class, 2 for each gender, and 3 for each
// class and gender. 4 to 6 are the same for the companion hero. Tables name the item, the count and the bound
// mark differently.
struct RewardFields {
    const char* item = "sid";
    const char* count = "cnt";
    const char* bound = "isbind";
};
Reward rewardOf(const Value& cell, const RewardFields& fields = {});

std::vector<Reward> g_gift_pack_table(std::int64_t item); // what a gift pack holds for the player
Reward questReward(const Value& entry); // a named set has one entry for each class and gender
