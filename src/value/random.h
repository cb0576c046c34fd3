#pragma once

#include <cstdint>

// The client's shared draws. What must not disturb them, or be disturbed, keeps a generator of its own.
void seedRandom(std::uint64_t seed);
int randomBetween(int least, int most); // both included
