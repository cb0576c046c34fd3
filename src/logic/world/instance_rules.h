#pragma once

#include <vector>

// Called by the core on the floors of the sky pass and the dominate road.
std::vector<int> g_get_tg_random_reward(); // up to five random rows of gdTGRewardEx
void g_open_tgt_panel(int mapLeft); // shows the result if the player has passed the floor that they left

inline bool g_check_is_open_reliveAlertPanel(int map) { return map != 4000; }
