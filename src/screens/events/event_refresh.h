#pragma once

#include "core/enums.h"
#include "logic/runtime/event.h"

#include <algorithm>
#include <vector>

// The sources of the server's news.
inline constexpr const char* functionAnswered = "HandleMessageFuncDataOperatorResponse";
inline constexpr const char* worldChanged = "HandleMessageSyncWorldDataExNotify";
inline constexpr const char* playerChanged = "HandleMessageUpdPlayerPropsDataNotify";
inline constexpr const char* counterChanged = "HandleMessageSyncPlayerEventDataNotify";

// After which news from the server the red points or the page of an event are looked at again.
struct EventRefresh {
    static constexpr int AllTabs = 0, OpenTab = -1;

    const char* source;
    std::vector<int> about = {}; // the function, property, counter or item; empty: whatever has changed
    int tab = AllTabs;           // or the position of one
    bool onlyPutsOut = false;    // it lights no red point
    bool onlySuccess = false;    // by the result in value 1

    bool isAfter(const Event& event) const {
        return event.source == source && (!onlySuccess || event.value(1).num() == Error::Success) &&
               (about.empty() || std::ranges::find(about, event.value(2).num()) != about.end());
    }
};
