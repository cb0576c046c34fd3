/*
 * Works out how old a server is and whether an event runs today. The event checks take a window
 * from a table and pass it with a start time to isWithinDays(), which compares local midnights, so
 * events begin and end with a date. The running days instead count full 24-hour periods from the
 * exact start.
 */
#include "logic/events/server_days.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"

#include <algorithm>
#include <chrono>

namespace {

using std::chrono::days;
using std::chrono::seconds;

constexpr int closedByMerge = 19;

// Adding the zone before rounding moves the change of date to local midnight: with a zone of
// 28800, time 57599 is day 0 and 57600 is day 1.
std::int64_t localDate(std::int64_t time) {
    return std::chrono::floor<days>(seconds(time + Clock::zone())).count();
}

} // namespace

std::int64_t storedWorldTime() { return gdvorlen::get_data("activity", "world_time").num(); }
std::int64_t serverOpenedAt() { return gdvorlen::get_data("activity", "world_begin_time").num(); }
std::int64_t serverMergedAt() { return getWorldDataX(WorldProp::prop_world_merge_time); }
std::int64_t mergedOrOpenedAt() { return serverMergedAt() > 0 ? serverMergedAt() : serverOpenedAt(); }

int g_b_isMergeCnt() {
    return static_cast<int>(std::clamp<std::int64_t>(getWorldDataX(WorldProp::prop_world_merge_cnt), 1, 3));
}

std::int64_t daysRoundedUp(std::int64_t since, std::int64_t now) {
    return std::chrono::ceil<days>(seconds(now - since)).count();
}

std::int64_t runningDay(std::int64_t since, std::int64_t now) {
    // For a start at 23:00 it is still day 1 at 01:00 that night, when calendarDay() already gives
    // 2. Before `since` the result is 0 or less, hence the clamps in the callers.
    return std::chrono::floor<days>(seconds(now - since)).count() + 1;
}

std::int64_t calendarDay(std::int64_t since, std::int64_t now) {
    return localDate(now) - localDate(since) + 1;
}

std::int64_t localMidnight(std::int64_t time) { return localDate(time) * Seconds::day - Clock::zone(); }
std::int64_t serverDate() { return localDate(CommonFunc::getWorldTime()); }

bool isWithinDays(std::int64_t since, std::int64_t from, std::int64_t to) {
    const std::int64_t now = storedWorldTime();
    // A start of 0 means that it never happened, as for a server without a merge, so no window is
    // open.
    if (since <= 0 || now <= 0) return false;
    const std::int64_t passed = localMidnight(now) - localMidnight(since);
    return passed >= from && passed < to;
}

std::int64_t g_get_openServer_time() {
    return std::max<std::int64_t>(0, runningDay(serverOpenedAt(), CommonFunc::getWorldTime()));
}

std::int64_t getWorldBeginDays() {
    const std::int64_t opened = serverOpenedAt();
    return runningDay(opened, std::max(opened, static_cast<std::int64_t>(Clock::device())));
}

std::int64_t get_MergeServer_time() {
    return std::max<std::int64_t>(0, runningDay(serverMergedAt(), CommonFunc::getWorldTime()));
}

int rechargeRankPeriod() {
    return serverMergedAt() > serverOpenedAt() ? 3 : g_get_openServer_time() > 3 ? 2 : 1;
}

bool g_check_is_weekend() {
    const std::chrono::sys_days today{days(serverDate())};
    return std::chrono::weekday(today).iso_encoding() >= 6;
}

std::int64_t g_get_arenareward_time(std::int64_t time) {
    constexpr std::int64_t closes = 23 * Seconds::hour;
    const std::int64_t second = time - localMidnight(time);
    // The extra 60 aim the count at 23:01: 22:59:59 gives 61, and 23:00:00 gives 0.
    return second < closes ? closes + 60 - second : 0;
}

bool checkOpenServerIsHave(int event) {
    const std::int64_t opened = serverOpenedAt(), merged = serverMergedAt();
    if (merged > 0 && merged > opened && event == closedByMerge) return false;
    const Value window = gdOpenServerTime["activitytime"][event];
    return isWithinDays(mergedOrOpenedAt(), window[1].num(), window[2].num());
}

bool isDailySpecial(int event) {
    const Value window = gdOpenServerTime["activitytime"][event];
    // After a merge the window must hold from both starts. If it covers the first seven days, a
    // merge on day 100 opens it again for the first check but not for the second.
    return checkOpenServerIsHave(event) && isWithinDays(serverOpenedAt(), window[1].num(), window[2].num());
}

bool checkMergeServerIsBegin7(int event) {
    const Value window = gdMergeEventTime[event];
    if (window.isNothing()) return false;
    // Both days are included: 1 to 7 becomes at least 0 and less than 604800 seconds from the
    // midnight before the merge.
    return isWithinDays(serverMergedAt(), (window["begin_day"].num() - 1) * Seconds::day,
                        window["end_day"].num() * Seconds::day);
}
