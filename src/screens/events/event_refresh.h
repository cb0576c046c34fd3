#pragma once

#include "logic/runtime/event.h"

#include <algorithm>
#include <vector>

// After which news from the server the red points of events are looked at again.
struct EventRefresh {
    static constexpr int AllTabs = 0, OpenTab = -1;

    const char* source;
    std::vector<int> about =
        {};            // the function, property, counter or item that changed; empty: whatever it is
    int tab = AllTabs; // or the position of one

    bool isAfter(const Event& event) const {
        return event.source == source &&
               (about.empty() || std::ranges::find(about, event.value(2).num()) != about.end());
    }
};
