#pragma once

#include <cstdint>
#include <string>

struct Partner {
    std::int64_t id = 0;
    std::string name{}; // may end in "离线"
    int gender = 0, job = 0;
};

namespace CommonFunc {
bool isMarried();
Partner getMarryObjectInfo(); // the player's spouse; without one it has no name
} // namespace CommonFunc
