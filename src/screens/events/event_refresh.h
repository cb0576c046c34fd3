#pragma once

#include "screens/parts/news.h"

#include <algorithm>
#include <vector>

// After which news from the server the red points or the page of an event are looked at again.
struct EventRefresh {
    static constexpr int AllTabs = 0, OpenTab = -1;

    const char* source;
    std::vector<int> about = {}; // the function, property, counter or item; empty: whatever has changed
    int tab = AllTabs;           // or the position of one
    bool onlyPutsOut = false;    // it lights no red point
    bool onlySuccess = false;    // by the result in value 1

    bool isAfter(const Event& event) const {
        return event.source == source && (!onlySuccess || hasSucceeded(event)) &&
               (about.empty() || std::ranges::find(about, event.value(2).num()) != about.end());
    }
};
