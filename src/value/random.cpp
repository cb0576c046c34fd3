#include "value/random.h"

#include <random>

namespace {
std::mt19937_64 generator;
}

void seedRandom(std::uint64_t seed) { generator.seed(seed); }

int randomBetween(int least, int most) {
    if (most < least) return least; // the bounds may come from a table without rows
    return std::uniform_int_distribution<int>(least, most)(generator);
}
