#pragma once

#include <cstdint>
#include <string>

struct Partner {
    std::int64_t id = 0;
    std::string name{};
    int gender = 0, job = 0;
};

namespace CommonFunc {
Partner getMarryObjectInfo(); // the player's spouse; without one it has no name
}
