#pragma once

#include <cstdint>

// The client's shared random numbers. Code that needs a reproducible sequence of its own, or must not disturb
// this one, keeps its own generator.
void seedRandom(std::uint64_t seed);
int randomBetween(int least, int most); // both limits are included
