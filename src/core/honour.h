#pragma once

#include <cstdint>

namespace CommonFunc {
std::int64_t getheroHonour(); // the player's honour points
int getheroLevel();
} // namespace CommonFunc
