#pragma once

#include <cstdint>
#include <string_view>

namespace gdGame {
bool getFunctionIsOpen(std::string_view key);
bool getHeroFunctionIsOpen(std::string_view key); // the same for the companion hero
// Whether the function is open for a player with this main quest, level and rebirth.
bool getFunctionIsOpenFast(std::string_view key, std::int64_t quest, int level, int rebirth);

int girlSubmitNPC(); // the NPC that accepts the escort's cart

std::int64_t getItemRepairMoney(std::int64_t item, std::int64_t durability);
} // namespace gdGame
