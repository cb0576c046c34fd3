/*
 * Checks how a server's age is counted and which events are open on a given day. The times are
 * built from one Friday midnight, and the tests probe the seconds on either side of each change.
 * Where a function reads the clock or the server's dates itself, setTimes stores them first; the
 * other functions take their times as arguments.
 */
#include "game.h"

#include "host/sample/changes.h"

#include "logic/events/server_days.h"
#include "logic/runtime/store.h"

namespace {

constexpr std::int64_t day = 86400, hour = 3600;
// The large number is a Friday's midnight in UTC. Taking off 8 hours gives the same midnight at
// UTC+8.
constexpr std::int64_t friday = 1798156800 - 8 * hour; // midnight in the phone's time zone

struct Server {
    std::int64_t opened, merged;
};

// The current time goes both to the host's clock and to the store, so that code reading either one
// sees the same moment. A merge time of 0 stands for a server that was never merged.
void setTimes(Game& game, Server server, std::int64_t now) {
    game.host.worldTime = static_cast<double>(now);
    gdvorlen::set_data("activity", "world_time", now);
    gdvorlen::set_data("activity", "world_begin_time", server.opened);
    setWorldData(WorldProp::prop_world_merge_time, server.merged);
}

} // namespace

TEST_CASE("the days of a server are counted as rounded up, running or calendar days") {
    Game game;
    constexpr std::int64_t late = friday + 23 * hour;
    // For a server opened on Friday at 23:00, Saturday 0:00 is one hour later: 1 rounded up,
    // running day 1, calendar day 2. Rounded up, the count grows one second after each full day;
    // the running day grows exactly on it. The calendar day is already 1 before the opening hour
    // and 0 on the day before.
    struct {
        std::int64_t now, roundedUp, running, calendar;
    } const cases[] = {
        {late - 1, 0, 0, 1},       {late, 0, 1, 1},       {late + 1, 1, 1, 1},       {friday + day, 1, 1, 2},
        {late + day - 1, 1, 1, 2}, {late + day, 1, 2, 2}, {late + day + 1, 2, 2, 2}, {friday - 1, 0, 0, 0},
    };
    for (const auto& at : cases) {
        CAPTURE(at.now - late);
        CHECK(daysRoundedUp(late, at.now) == at.roundedUp);
        CHECK(runningDay(late, at.now) == at.running);
        CHECK(calendarDay(late, at.now) == at.calendar);
    }
}

TEST_CASE("the weekend lasts from Saturday to Sunday in the phone's time zone") {
    Game game;
    const std::pair<std::int64_t, bool> cases[] = {{friday + day - 1, false},
                                                   {friday + day, true},
                                                   {friday + 3 * day - 1, true},
                                                   {friday + 3 * day, false}};
    for (const auto& [now, isWeekend] : cases) {
        setTimes(game, {}, now);
        CHECK(g_check_is_weekend() == isWeekend);
    }
}

TEST_CASE("event days change at midnight and count from the merge when there was one") {
    Game game;
    const Rows opening("gdOpenServerTime",
                       "activitytime = { [2] = {0, 604800}, [3] = {86400, 259200}, [19] = {0, 604800} }");
    const Rows merge("gdMergeEventTime",
                     "[4] = { begin_day = 1, end_day = 1 }, [5] = { begin_day = 2, end_day = 3 }");
    constexpr std::int64_t late = friday + 23 * hour;
    constexpr Server young{late, 0}, merged{friday - 90 * day, late}, mergedAtOnce{late, late}, unknown{0, 0};
    // Equal from and to mean that the event never opens. Event 2 counts from the merge, but 19
    // still counts from the opening, so it is closed 90 days on and open when both fell on the
    // same day.
    struct {
        Server server;
        bool (*isOpen)(int);
        int event;
        std::int64_t from, to; // in days after the Friday
    } const cases[] = {
        {young, checkOpenServerIsHave, 2, 0, 7},
        {young, checkOpenServerIsHave, 3, 1, 3},
        {young, checkOpenServerIsHave, 19, 0, 7},
        {young, checkOpenServerIsHave, 77, 0, 0},
        {young, checkMergeServerIsBegin7, 4, 0, 0},
        {merged, checkOpenServerIsHave, 2, 0, 7},
        {merged, checkOpenServerIsHave, 19, 0, 0},
        {mergedAtOnce, checkOpenServerIsHave, 19, 0, 7},
        {merged, checkMergeServerIsBegin7, 4, 0, 1},
        {merged, checkMergeServerIsBegin7, 5, 1, 3},
        {merged, checkMergeServerIsBegin7, 77, 0, 0},
        {unknown, checkOpenServerIsHave, 2, 0, 0},
        {young, isDailySpecial, 2, 0, 7},
        {merged, isDailySpecial, 2, 0, 0},
    };
    for (const auto& each : cases)
        for (const std::int64_t after : {-1, 0, 1, 3, 7})
            for (const std::int64_t second : {std::int64_t{0}, day - 1}) {
                CAPTURE(each.event);
                CAPTURE(after);
                setTimes(game, each.server, friday + after * day + second);
                CHECK(each.isOpen(each.event) == (after >= each.from && after < each.to));
            }
}

TEST_CASE("the time left until the arena's rewards is 0 from 23:00 on") {
    Game game;
    // The count aims at 23:01, so 22:00 gives 3600 + 60 = 3660. At 23:00 it drops from 61 straight
    // to 0.
    const std::pair<std::int64_t, std::int64_t> cases[] = {
        {22 * hour, 3660}, {23 * hour - 1, 61}, {23 * hour, 0}, {day - 1, 0}};
    for (const auto& [time, seconds] : cases) CHECK(g_get_arenareward_time(friday + time) == seconds);
}
