#pragma once

#include <cstdint>

namespace TaskFunc {
std::int64_t getFirstMainLineTask(); // the player's quest on the main line; 0 or less for none
} // namespace TaskFunc
