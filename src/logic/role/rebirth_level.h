#pragma once

#include "value/value.h"

int roleRebirths();

// Tables often require a number of rebirths and a level. There are two ways to check that.
bool roleHasReached(std::int64_t rebirths, std::int64_t level); // an extra rebirth outweighs any level
bool roleHasBoth(std::int64_t rebirths, std::int64_t level);    // both must be reached separately

// Rebirths and level as one number, for comparing and sorting as roleHasReached does. Several tables and
// messages hold this number too. Levels stay far below 1000.
inline constexpr std::int64_t levelsPerRebirth = 1000;
std::int64_t levelWeight(std::int64_t rebirths, std::int64_t level);
std::int64_t roleLevelWeight();

std::string rebirthLevelText(std::int64_t rebirths, std::int64_t level); // "2转65级"; "65级" for 0 rebirths
std::string rebirthLevelText(std::int64_t weight);

// A rebirth costs experience. What the player lacks is paid for with levels, each of which is worth its entry
// in `expOfLevel`. Returns the level that is left, or 0 if all levels together are not enough.
std::int64_t levelAfterPaying(std::int64_t level, std::int64_t missingExp, const Value& expOfLevel);

// Where the role stands once it has gained `exp` more.
struct LevelProgress {
    int level;
    std::int64_t exp; // within the level
};
LevelProgress progressAfterGaining(std::int64_t exp);
