#pragma once

#include <array>
#include <cstdint>

// The levels of the ten worn pieces of equipment.
using PieceLevels = std::array<std::int64_t, 10>;
PieceLevels enhanceLevels();
PieceLevels soulLevels();
