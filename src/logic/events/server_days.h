#pragma once

#include <cstdint>

// There are three ways to count the days since an event such as the opening of the server. Times are in
// seconds of world time.

// The elapsed days, rounded up: 0 at the exact time of the event, then 1 for 24 hours.
std::int64_t daysRoundedUp(std::int64_t since, std::int64_t now);
// The full days that have passed, plus one: 1 for the first 24 hours.
std::int64_t runningDay(std::int64_t since, std::int64_t now);
// The calendar days: 1 on the date of the event, 2 from the next midnight.
std::int64_t calendarDay(std::int64_t since, std::int64_t now);

std::int64_t localMidnight(std::int64_t time); // the midnight at the start of that day
std::int64_t serverDate();                     // today's date as a number of days
// Whether today starts at least `from` and less than `to` seconds after the start of the day of `since`.
bool isWithinDays(std::int64_t since, std::int64_t from, std::int64_t to);

std::int64_t storedWorldTime(); // as last written to the store by the core
std::int64_t serverOpenedAt();
std::int64_t serverMergedAt(); // 0 if the server was never merged
std::int64_t mergedOrOpenedAt();
int g_b_isMergeCnt(); // which merge of the server its events belong to, from 1 to 3

std::int64_t g_get_openServer_time(); // running day since the server opened; 0 before that
std::int64_t getWorldBeginDays();     // the same by the phone's clock, but never less than 1
std::int64_t get_MergeServer_time();  // running day since it was merged
// The period of the server's own recharge ranking: 1 in its first three days, then 2, and 3 after a merge.
int rechargeRankPeriod();
bool g_check_is_weekend();
std::int64_t g_get_arenareward_time(std::int64_t time); // seconds until 23:01 that day; 0 from 23:00 on

// Whether an event runs today. The days of an open-server event count from the last merge of the server, or
// from its opening if it was never merged.
bool checkOpenServerIsHave(int event);
inline bool checkServerBegin7(int event) { return checkOpenServerIsHave(event); }
// Whether an event runs and the daily specials have a tab for it. Their days always count from the opening.
bool isDailySpecial(int event);
bool checkMergeServerIsBegin7(int event);
