#pragma once

#include <cstdint>

// The core asks every second while the player is in an activity, and gets the whole text anew, as
// status_text.h tells. `y` is the floor of the sky ladder, whose count-down advances with each call.
void activity_build_activity_state(int activity, std::int64_t x = 0, std::int64_t y = 0, std::int64_t z = 0);

bool activity_has_boss();       // the instance has a table of bosses, and none of them is alive
void g_szmg_enter_portal_add(); // after a change of map: notes the portal that led out of the maze's floor

bool g_pTimeCountDownPanelShow(); // the big count-down is open
