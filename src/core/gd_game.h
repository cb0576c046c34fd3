#pragma once

#include <cstdint>
#include <string_view>

namespace gdGame {
bool getFunctionIsOpen(std::string_view key);
bool getHeroFunctionIsOpen(std::string_view key); // for the companion hero
// For a player at this quest of the main line, level and rebirth.
bool getFunctionIsOpenFast(std::string_view key, std::int64_t quest, int level, int rebirth);

struct FunctionNeed {
    int rebirth = 0, level = 0;
    std::int64_t quest = 0; // of the main line
    bool hidden = false;    // until it is open
    int openDays = 0;       // of the server
};
FunctionNeed getFunctionOpenNeed(std::string_view key);

int girlSubmitNPC(); // who takes the escort's cart

std::int64_t getItemRepairMoney(std::int64_t item, std::int64_t durability);
} // namespace gdGame
