// To add an event with rewards:
// - Describe its list as a RewardTrack: the table with its rows, what they require, what the player has, and
//   where the server stores the claims.
// - Add the track to the EventMarks of its window, as in open_server_events.cpp. This gives it a red point.
// - Write its page, which shows track.rows() and therefore always agrees with the red point. Either use a
//   RewardPage, as in screens/events/open_server_rewards.cpp, or build the page from event_page.h and
//   event_parts.h in the same folder.
// - Give it a tab: name the page in the event table, such as gdOpenServerTime, and in the list of its
//   column, as in open_server_tabs.cpp. For a festival its table is enough.
#pragma once

#include "logic/role/rebirth_level.h"
#include "value/global.h"

#include <climits>
#include <functional>
#include <optional>

// When an event runs: a test, usually from server_days.h, and the event number to pass to it.
struct EventWindow {
    bool (*isOpen)(int event);
    int event;
};
inline bool atAnyTime(int) { return true; }

// One row of a reward track in its current state.
struct RewardRow {
    int number = 0; // from 1; sent in the claim request
    Value data;     // its rewards and texts
    std::int64_t needs = 0, has = 0;
    std::int64_t left = 0; // in the server's stock
    bool isSoldOut = false, isClaimed = false;
    bool isClaimable = false; // as shown on the page
    bool isReached() const { return has >= needs; }
};

using Measure = std::function<std::int64_t()>;
using RowMeasure = std::function<std::int64_t(const RewardRow&)>;

// The rewards of one event, each of which can be claimed once. The event's page lists them, and its red point
// shows that one can be claimed.
struct RewardTrack {
    EventWindow window = {atAnyTime, 0};
    std::function<Value()> list; // the rows
    RowMeasure needs;            // how much a row requires
    // How much the player has. A negative value reaches no row, even one that requires 0.
    Measure has = nullptr;
    RowMeasure hasForRow = nullptr; // used instead of `has` if the rows require different things
    Measure claimed;                // flags: bit k-1 for row k

    // If the server has a limited stock, how much of it has been handed out: either in consecutive world
    // properties, one for each row, starting with this one, or by a function.
    int stockProperty = 0;
    RowMeasure handedOut = nullptr;
    const char* stock = "total"; // the row's field with the size of the stock

    // Where the page and the red point differ.
    bool pageHasStock = true;              // false: the page lets the player claim rewards that are sold out
    bool keepsRedPointWhenClaimed = false; // true: the red point stays after all rewards are claimed
    int redPointRows = INT_MAX;            // the red point ignores the rows after these

    std::size_t maxRows = SIZE_MAX; // any further rows of the table are ignored

    std::vector<RewardRow> rows() const;
    bool hasReward() const; // for the red point; doesn't check the event's window
    // What the player has for each row, and which rows are claimed. A page that shows the rows follows this.
    std::vector<std::int64_t> progress() const;
};

// Building blocks for tracks.
std::function<Value()> listIn(const GameTable& table, const char* key);
RowMeasure field(const char* name);
std::int64_t rowNumber(const RewardRow& row);
Measure heroProp(int property);
Measure eventX(int event);
Measure eventY(int event);
Measure eventZ(int event);
RowMeasure flagOf(const Measure& flags); // 1 if the row's bit is set, otherwise 0

// The condition for the red point on the tab, the icon or the menu entry of an event.
struct EventMark {
    EventWindow window; // its event number is also that of the tab
    std::function<bool()> condition;

    EventMark(EventWindow runs, std::function<bool()> test) : window(runs), condition(std::move(test)) {}
    EventMark(const RewardTrack& track)
        : window(track.window), condition([&track] { return track.hasReward(); }) {}
    EventMark(const RewardTrack&&) = delete; // the mark keeps a reference to the track
};

// The red points of all events in one group, such as a festival.
struct EventMarks {
    std::vector<EventMark> marks;
    std::vector<int> unmarked = {}; // tabs that never carry a red point

    bool isMarked(int event) const;
    std::optional<bool> ofTab(int event) const; // nothing for a tab in `unmarked`
};

// Gives a mark its name: `inline constexpr auto g_get_os_canget_wing = isMarked<openServerMarks, 4>;`
template <const EventMarks& marks, int event> bool isMarked() { return marks.isMarked(event); }
