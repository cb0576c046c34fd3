#pragma once

#include <string>
#include <string_view>

// The core draws the function menu, and calls these with the tag of a button.
void g_top_button_call_back(int tag); // the button was tapped
// For a button without red points of its own, each call continues the scan for the forge's red points. The
// core keeps calling, so the scan gets done.
bool g_get_function_show_redpoint(int tag);
inline bool g_get_function_refresh_redpoint(int) { return false; }
bool g_get_function_show_guild_redbackpoint(bool shown);

// Called by the core while it draws the main screen.
inline bool g_get_is_need_refresh_top_activity(std::string_view funcName) {
    return funcName == "zhan_li_jing_ji" || funcName == "xun_bao";
}
inline bool g_get_activity_icon_enabled(int) { return true; }
std::string g_get_boss_head_icon(int bossid);

void g_reset_player_attrs(); // called on a reconnect: sets five of the player's properties to -1
