#pragma once

#include <cstdint>
#include <string>

struct Partner {
    std::int64_t id = 0;
    std::string name{}; // may end in "离线" (offline)
    int gender = 0, job = 0;
};

namespace CommonFunc {
bool isMarried();
Partner getMarryObjectInfo(); // the name is empty when the player isn't married
} // namespace CommonFunc
