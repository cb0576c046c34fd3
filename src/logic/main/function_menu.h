#pragma once

#include <string>
#include <string_view>

// The core draws the function menu, and asks here by the tag of a button.
void g_top_button_call_back(int tag); // a tap
// For a button without a rule of its own the question moves the forge's scan on, so the core keeps asking.
bool g_get_function_show_redpoint(int tag);
inline bool g_get_function_refresh_redpoint(int) { return false; }
bool g_get_function_show_guild_redbackpoint(bool shown);

// What else it asks while it draws the main screen.
inline bool g_get_is_need_refresh_top_activity(std::string_view funcName) {
    return funcName == "zhan_li_jing_ji" || funcName == "xun_bao";
}
inline bool g_get_activity_icon_enabled(int) { return true; }
std::string g_get_boss_head_icon(int bossid);

void g_reset_player_attrs(); // on a reconnect: what the server then sends again is no news
