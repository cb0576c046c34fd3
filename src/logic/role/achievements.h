#pragma once

#include "value/value.h"

// An achievement is a row of gdAchievementGift. Its rewards are called steps and count from 1.
enum class AchievementStep { Claimable, Unreached, Claimed }; // the list sorts the steps in this order
AchievementStep stateOfStep(const Value& achievement, int step);
bool hasClaimableStep(const Value& achievement);
bool isAnyAchievementClaimable();

// A star of the achievement seal, which tables and properties call a medal. Level 0, star 0 is the seal
// before it is activated.
struct SealStar {
    static constexpr int levels = 10, stars = 10;
    std::int64_t level, star;

    static SealStar held();
    SealStar next() const { return star >= stars ? SealStar{level + 1, 1} : SealStar{level, star + 1}; }
    bool isLast() const;                                             // whether the table ends here
    bool isFull() const { return level >= levels && star >= stars; } // this unlocks the cape
    Value row() const; // its requirements and attributes for the player's job
    std::string sealName() const;
    bool isAffordable() const; // whether the player has the level, score and money for it
    // How much of the score counts towards the next star.
    std::int64_t scoreTowardsNextStar(std::int64_t score) const;
};
