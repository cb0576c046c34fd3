#pragma once

#include <cstdint>

std::int64_t g_get_quest_line(std::int64_t quest); // the line that the player has it on; 0 for none
