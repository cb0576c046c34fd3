#pragma once

#include <cstdint>

// Days since an instant, such as the opening of the server, are counted in three ways. Times are in seconds
// of world time.
std::int64_t daysRoundedUp(std::int64_t since, std::int64_t now); // 1 through the first 24 hours, 0 at once
std::int64_t runningDay(std::int64_t since, std::int64_t now);  // whole days plus one: 1 from the instant on
std::int64_t calendarDay(std::int64_t since, std::int64_t now); // 1 on its date, 2 from the next midnight

std::int64_t localMidnight(std::int64_t time); // that begins the day of `time`
std::int64_t serverDate();                     // today's, as a number of days
// Whether today is one of the days that begin within these seconds after the midnight before `since`.
bool isToday(std::int64_t since, std::int64_t from, std::int64_t to);

std::int64_t storedWorldTime(); // as the core last wrote it to the store
std::int64_t serverOpenedAt();
std::int64_t serverMergedAt(); // 0 on one that never was
std::int64_t mergedOrOpenedAt();
int g_b_isMergeCnt(); // the round of events that a merged server plays, 1 to 3

std::int64_t g_get_openServer_time(); // the running day of the server; 0 before it opens
std::int64_t get_MergeServer_time();  // and of the merged server
bool g_check_is_weekend();
std::int64_t g_get_arenareward_time(std::int64_t time); // seconds until the arena rewards of that day

// Whether an event runs today. The days of an open-server event count from the date on which the server was
// merged, and before a merge from the one on which it opened.
bool checkOpenServerIsHave(int event);
inline bool checkServerBegin7(int event) { return checkOpenServerIsHave(event); }
bool checkMergeServerIsBegin7(int event);
