#pragma once

#include <cstdint>

// Experience can be refined five times, in the first three days of a server.
inline constexpr int mostExpRefinings = 5;
std::int64_t expRefiningsDone();
bool hasExpRefiningsLeft();
inline constexpr char expRefiningKey[] = "jing_yan_lian_zhi"; // and only once this function is open

// The core's ball, which offers it to a player who lags behind the mark of a main quest.
bool g_get_expPanel_isOpen(std::int64_t quest);
bool g_get_expBall_show(std::int64_t quest);
bool g_get_expBall_DataList(std::int64_t quest);
bool g_get_expBall_SpecialQusetToOpenByLeftScene(std::int64_t quest);
