#pragma once

#include "value/value.h"

int heroRebirths();

// A requirement of rebirths and a level. Tables mean it in one of two ways.
bool heroHasReached(std::int64_t rebirths, std::int64_t level); // one rebirth more outweighs any level
bool heroHasBoth(std::int64_t rebirths, std::int64_t level);    // each by itself

// The first way as one number, to sort and compare by.
std::int64_t levelWeight(std::int64_t rebirths, std::int64_t level);
std::int64_t heroLevelWeight();

std::string rebirthLevelText(std::int64_t rebirths, std::int64_t level); // "2转65级"; "65级" before the first

// A rebirth takes the experience that is missing out of the level, one level's worth of `expOfLevel` at a
// time. The level that is left: 0 when all of them together are too little.
std::int64_t levelAfterPaying(std::int64_t level, std::int64_t missingExp, const Value& expOfLevel);
