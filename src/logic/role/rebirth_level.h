#pragma once

#include <cstdint>

// A requirement of rebirths and a level. Tables mean it in one of two ways.
bool heroHasReached(std::int64_t rebirths, std::int64_t level); // one rebirth more outweighs any level
bool heroHasBoth(std::int64_t rebirths, std::int64_t level);    // each by itself

// The first way as one number, to sort and compare by.
std::int64_t rebirthAndLevel(std::int64_t rebirths, std::int64_t level);
std::int64_t heroRebirthAndLevel();
