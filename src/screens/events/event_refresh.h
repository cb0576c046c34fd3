#pragma once

#include "screens/parts/news.h"

#include <algorithm>
#include <vector>

// An update from the server after which an event's red points or page are refreshed.
struct EventRefresh {
    enum { AllTabs = 0, OpenTab = -1 };

    const char* source;
    std::vector<int> about = {};     // the functions, properties, counters or items; empty: any
    int tab = AllTabs;               // or the position of one tab
    bool onlyClearsRedPoint = false; // can turn red points off, but not on

    bool isAfter(const Event& event) const {
        return event.source == source &&
               (about.empty() || std::ranges::find(about, event.value(2).num()) != about.end());
    }
};
