#pragma once

#include <vector>

// What the core asks on the floors of the sky pass and the dominate road.
std::vector<int> g_get_tg_random_reward(); // up to five rows of gdTGRewardEx
void g_open_tgt_panel(int mapLeft);        // the result of a floor that was passed

inline bool g_check_is_open_reliveAlertPanel(int map) { return map != 4000; }
