#pragma once

#include "value/value.h"

// An achievement is a row of gdAchievementGift. Its rewards are steps, counted from 1.
enum class AchievementStep { Claimable, Unreached, Claimed }; // in the order in which they are listed
AchievementStep stateOfStep(const Value& achievement, int step);
bool hasClaimableStep(const Value& achievement);
bool isAnyAchievementClaimable();

// A star of the achievement seal. Level 0, star 0 is the seal before it is activated.
struct SealStar {
    static constexpr int levels = 10, stars = 10;
    std::int64_t level, star;

    static SealStar held();
    SealStar next() const { return star >= stars ? SealStar{level + 1, 1} : SealStar{level, star + 1}; }
    bool isLast() const;                                             // of the table
    bool isFull() const { return level >= levels && star >= stars; } // it opens the cape
    Value row() const; // what it asks and gives in the player's job
    std::string sealName() const;
    bool isAffordable() const;                          // in level, score and money
    std::int64_t scoreBeyond(std::int64_t score) const; // what of it counts towards the next star
};
