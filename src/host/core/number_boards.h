#pragma once

#include <cstdint>
#include <functional>

// The board for how many of an item the player buys. Nothing follows a count of 0.
void askHowMany(std::int64_t item, std::int64_t most, std::int64_t price,
                std::function<void(std::int64_t)> chosen, std::int64_t first = 1);
