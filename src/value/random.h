#pragma once

#include <cstdint>
#include <vector>

// The client's shared random numbers. Code that needs a reproducible sequence of its own, or must not disturb
// this one, keeps its own generator.
void seedRandom(std::uint64_t seed);
int randomBetween(int least, int most); // both limits are included

// One of the elements, of which there must be at least one.
template <class T> T randomOf(const std::vector<T>& all) {
    return all.at(randomBetween(0, static_cast<int>(all.size()) - 1));
}
