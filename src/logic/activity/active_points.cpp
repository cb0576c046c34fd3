/*
 * Builds reward chests from table rows and works out where an activity stands in its day. Both
 * questions about the day go through windowsOf, which parses the opening hours of gdEventData into
 * minutes on each call. They differ at the closing minute: activityDay counts it as closed,
 * nextOpening as still open.
 */
#include "logic/activity/active_points.h"

#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "value/text.h"

#include <algorithm>

namespace {

struct Window {
    std::int64_t start, stop; // minutes of the day
    std::string startText;
};

// "12:30" becomes 12 * 60 + 30 = 750. The resize keeps parts[1] valid for a text without a colon
// and drops anything after the minutes.
std::int64_t minuteOf(const std::string& time) {
    std::vector<std::string> parts = split(time, ':');
    parts.resize(2);
    return Value(parts[0]).num() * 60 + Value(parts[1]).num();
}

// The table writes several windows as "12:00|20:00" for the starts and "12:30|20:30" for the ends.
std::vector<Window> windowsOf(int activity) {
    const Value row = gdEventData[activity];
    // No windows means open all day to activityDay.
    if (row["starttime"] == 0) return {};
    const std::vector<std::string> starts = split(row["starttime"].text(), '|');
    std::vector<std::string> stops = split(row["stoptime"].text(), '|');
    // The starts decide how many windows there are; a missing stop becomes an empty text.
    stops.resize(starts.size());
    std::vector<Window> windows;
    for (std::size_t i = 0; i < starts.size(); ++i)
        windows.push_back({minuteOf(starts[i]), minuteOf(stops[i]), starts[i]});
    return windows;
}

} // namespace

PointChest activeChest(const Value& row) {
    PointChest chest{row["actdegree"].num(), {}};
    for (const Value& cell : row["reward"].list()) chest.rewards.push_back(rewardOf(cell));
    return chest;
}

PointChest pointChest(const Value& row) {
    if (!row["score"]) return activeChest(row);
    PointChest chest{row["score"].num(), {}};
    for (const Value& cell : row["reward"].list())
        chest.rewards.push_back(cell["cnt"] ? rewardOf(cell)
                                            : Reward{cell["type"].num(), cell["count"].num()});
    return chest;
}

std::vector<PointChest> totalChests() {
    std::vector<PointChest> chests;
    // Skipped rows get no number: with scores 0, 50 and 100, the chest for 50 is the first.
    for (const Value& row : gdEventTotalHYDReward.value().list())
        if (row["score"].num() > 0) chests.push_back(pointChest(row));
    return chests;
}

ActivityDay activityDay(int activity, int now) {
    // Checked before the hours, so a finished activity is Completed even while a window is open.
    if (eventCounter(activity).x >= gdEventData[activity]["times"].num()) return ActivityDay::Completed;
    const std::vector<Window> windows = windowsOf(activity);
    if (windows.empty()) return ActivityDay::AllDay;
    if (std::ranges::any_of(windows, [now](const Window& it) { return it.start <= now && now < it.stop; }))
        return ActivityDay::Running;
    const bool comes = std::ranges::any_of(windows, [now](const Window& it) { return it.start > now; });
    return comes ? ActivityDay::Later : ActivityDay::Passed;
}

std::optional<std::string> nextOpening(int activity, int now) {
    std::vector<Window> windows = windowsOf(activity);
    // With windows 720 to 750 and 1200 to 1230, minute 750 keeps the first, whose start has
    // passed, so the result is empty. At 751 it is erased and the second start is returned.
    std::erase_if(windows, [now](const Window& it) { return it.start <= now && it.stop < now; });
    const auto next = std::ranges::min_element(windows, {}, &Window::start);
    if (next == windows.end() || next->start <= now) return {};
    return next->startText;
}
