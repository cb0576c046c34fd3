// To add an event with rewards, describe its list as a RewardTrack: where its rows stand, what they ask for,
// what the player has, and where the server keeps what was claimed. Add that to the EventMarks of its window
// (as in open_server_events.cpp), and it has a red point. Its page shows track.rows(), so that both tell the
// same: a RewardPage (as in screens/events/open_server_rewards.cpp), or one put together from event_page.h
// and event_parts.h there. Players find it by a tab: name the page in the event table, such as
// gdOpenServerTime, and in the list of its column (as in open_server_tabs.cpp). A festival's frame shows what
// its table names.
#pragma once

#include "logic/role/rebirth_level.h"
#include "value/global.h"

#include <climits>
#include <functional>
#include <optional>

// When an event runs: a test, mostly one of server_days.h, and the event's number in it.
struct EventWindow {
    bool (*isOpen)(int event);
    int event;
};
inline bool atAnyTime(int) { return true; }

// One row of a reward track, as the stores tell it now.
struct RewardRow {
    int number = 0; // from 1; a claim asks for it
    Value data;     // its rewards and texts
    std::int64_t needs = 0, has = 0;
    std::int64_t left = 0; // of the server's stock
    bool isSoldOut = false, isClaimed = false;
    bool isClaimable = false; // on its page
    bool isReached() const { return has >= needs; }
};

using Measure = std::function<std::int64_t()>;
using RowMeasure = std::function<std::int64_t(const RewardRow&)>;

// The rewards of one event, each claimed once: its page shows them, and its red point tells that one waits.
struct RewardTrack {
    EventWindow window = {atAnyTime, 0};
    std::function<Value()> list; // the rows
    RowMeasure needs;            // what a row asks for
    Measure has = nullptr; // what the player has of it; below 0 nothing is reached, whatever it asks for
    RowMeasure hasForRow = nullptr; // where each row asks for something else
    Measure claimed;                // flags: bit k-1 for row k

    // What the server has handed out of its stock, where it has one: a world property for each row, from this
    // one on, or a count of another kind.
    int stockProperty = 0;
    RowMeasure handedOut = nullptr;
    const char* stock = "total"; // the row's field with all of it

    // Where the page and the red point differ.
    bool pageHasStock = true;  // off: the page offers what is sold out
    bool marksClaimed = false; // the red point stays when all is claimed
    int markedRows = INT_MAX;  // rows beyond these are on the page only

    std::size_t mostRows = SIZE_MAX; // rows beyond these don't count

    std::vector<RewardRow> rows() const;
    bool hasReward() const; // for the red point; its window is not looked at
};

// What tracks are made of.
std::function<Value()> listIn(const GameTable& table, const char* key);
RowMeasure field(const char* name);
std::int64_t rowNumber(const RewardRow& row);
Measure heroProp(int property);
Measure eventX(int event);
Measure eventY(int event);
Measure eventZ(int event);
RowMeasure flagOf(const Measure& flags); // 1 when the row's bit is set

// Why a red point marks the tab, the icon or the entry of an event.
struct EventMark {
    EventWindow window; // its event is the one that the tab names
    std::function<bool()> hasMore;

    EventMark(EventWindow runs, std::function<bool()> test) : window(runs), hasMore(std::move(test)) {}
    EventMark(const RewardTrack& track)
        : window(track.window), hasMore([&track] { return track.hasReward(); }) {}
    EventMark(const RewardTrack&&) = delete; // it is asked as long as the mark lives
};

// The marks of all events that one set of windows shows.
struct EventMarks {
    std::vector<EventMark> marks;
    std::vector<int> unmarked = {}; // tabs that never carry a red point

    bool isMarked(int event) const;
    std::optional<bool> ofTab(int event) const; // nothing for an unmarked tab
};

// Gives a mark its name: `inline constexpr auto g_get_os_canget_wing = isMarked<openServerMarks, 4>;`
template <const EventMarks& marks, int event> bool isMarked() { return marks.isMarked(event); }
