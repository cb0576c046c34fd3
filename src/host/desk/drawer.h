#pragma once

#include "host/desk/way.h"

// The drawer on the main screen lists what only the core or the server would trigger. A row is defined beside
// the sample data of its area. It is also the way in for the screens that it names:
//
//     const DrawerRow dies{"战斗", "被怪物击败", [](Host& host) { host.die("黑风寨主"); }, "DeadPanel"};
struct DrawerRow {
    DrawerRow(const char* area, const char* word, Step act, const char* screens = nullptr);
};

namespace way {
// Opens the drawer and taps the row with this caption. If two areas have the same caption, use
// "area/caption".
Step drawer(std::string word);
// Opens a screen that has no close button, or closes it if it is already open.
Step toggle(std::string screen, std::vector<Value> values = {});
} // namespace way
