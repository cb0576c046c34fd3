#pragma once

#include <string>

// Entries of the main screen whose icon depends on what the player can claim.
struct SevenDayIcon {
    std::string icon;
    int state; // 1: a day can be claimed, 2: a day is still to come, 0: neither
    std::string label;
    int claimed; // number of days
    bool operator==(const SevenDayIcon&) const = default;
};
SevenDayIcon g_get_fuli_icon_show();
inline const char* g_get_turnTable_icon_show() { return "TurnTablePic"; } // the lucky wheel
