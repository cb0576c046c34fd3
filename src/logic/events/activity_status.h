#pragma once

#include <cstdint>

// Sends the status text of an activity to the core (see status_text.h). The core calls this every second
// while the player is in an activity. `y` is the floor of the sky ladder. Each call advances that floor's
// countdown by a second.
void activity_build_activity_state(int activity, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

// Despite its name: whether the instance has a table of bosses and none of them is alive.
bool activity_has_boss();
// Called after a change of map. Records which portal led out of the previous floor of the maze.
void g_szmg_enter_portal_add();

bool g_pTimeCountDownPanelShow(); // whether the big countdown is open
