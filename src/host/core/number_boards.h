#pragma once

#include <cstdint>
#include <functional>

// Asks how many of an item the player wants to buy. `chosen` is not called for a count of 0.
void askHowMany(std::int64_t item, std::int64_t most, std::int64_t price,
                std::function<void(std::int64_t)> chosen, std::int64_t first = 1);

void closeNumberKeyBoard(int shop); // for a shop whose prices may have changed
