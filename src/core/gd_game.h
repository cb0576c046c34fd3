#pragma once

#include <cstdint>
#include <string_view>

namespace gdGame {
bool getFunctionIsOpen(std::string_view key);
// For a player at this quest of the main line, level and rebirth.
bool getFunctionIsOpenFast(std::string_view key, std::int64_t quest, int level, int rebirth);
} // namespace gdGame
