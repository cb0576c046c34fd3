#pragma once

#include "value/value.h"

// One piece of a reward or a gift pack, as the player's role gets it.
struct Reward {
    std::int64_t item = 0; // 0: the player gets nothing
    std::int64_t count = 0;
    bool bound = false;
    bool operator==(const Reward&) const = default;
};

// The fields of a reward cell, which tables name differently. A cell of type 0 has one item for everybody,
// type 1 one for each job, type 2 one for each gender, and type 3 one for each job and gender. Types 4 to 6
// are the same for the job and gender of the companion hero.
struct RewardFields {
    const char* item = "sid";
    const char* count = "cnt";
    const char* bound = "isbind";
};
Reward rewardOf(const Value& cell, const RewardFields& fields = {});
std::vector<Reward> rewardsIn(const Value& cells); // with `sid`, `cnt` and `isBind`

std::vector<Reward> g_gift_pack_table(std::int64_t item); // what a gift pack holds for the player
Reward questReward(const Value& entry); // may refer to a named set with an entry for each job and gender
