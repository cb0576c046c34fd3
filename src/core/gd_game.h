#pragma once

#include <cstdint>
#include <string_view>

namespace gdGame {
bool getFunctionIsOpen(std::string_view key);
bool getHeroFunctionIsOpen(std::string_view key); // the same for the companion hero
// Whether the function is open for a player with this main quest, level and rebirth.
bool getFunctionIsOpenFast(std::string_view key, std::int64_t quest, int level, int rebirth);

struct FunctionNeed {
    int rebirth = 0, level = 0;
    std::int64_t quest = 0; // a quest of the main line
    bool hidden = false;    // the function stays hidden until it opens
    int openDays = 0;       // days since the server opened
};
FunctionNeed getFunctionOpenNeed(std::string_view key);

int girlSubmitNPC(); // the NPC that accepts the escort's cart

std::int64_t getItemRepairMoney(std::int64_t item, std::int64_t durability);
} // namespace gdGame
