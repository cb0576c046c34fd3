#pragma once

#include <cstdint>

// The player can refine experience five times during the first three days of a server.
inline constexpr int mostExpRefinings = 5;
std::int64_t expRefiningsDone();
bool hasExpRefiningsLeft();
inline constexpr char expRefiningKey[] = "jing_yan_lian_zhi"; // the function that must be open for it

// The core shows a ball that offers refining if the player is below the level expected for a main quest.
bool g_get_expPanel_isOpen(std::int64_t quest);
bool g_get_expBall_show(std::int64_t quest);
bool g_get_expBall_DataList(std::int64_t quest);
bool g_get_expBall_SpecialQusetToOpenByLeftScene(std::int64_t quest);
