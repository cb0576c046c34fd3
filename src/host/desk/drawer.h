#pragma once

#include "host/desk/way.h"

// The drawer on the main screen lists what only the core or the server would do. A row stands beside the
// sample data of its area, and is at once the way in of the screens that it names:
//
//     const DrawerRow dies{"战斗", "被怪物击败", [](Host& host) { host.die("黑风寨主"); }, "DeadPanel"};
struct DrawerRow {
    DrawerRow(const char* area, const char* word, Step act, const char* screens = nullptr);
};

namespace way {
Step drawer(std::string word); // pulls it out and taps that row; "area/word" where two areas have the word
// For a screen without a close control: builds it, or takes it away again.
Step toggle(std::string screen, std::vector<Value> values = {});
} // namespace way
