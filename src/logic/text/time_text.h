#pragma once

#include <cstdint>
#include <string>

// Durations, in seconds. A negative one reads as 0. Hours go beyond 24 unless the text has days.
std::string clockText(std::int64_t seconds);   // "01:02:05", "100:00:00"
std::string minutesText(std::int64_t seconds); // "62:05"
std::string daysLeft(std::int64_t seconds);    // "6天13小时59分59秒"
std::string hoursLeft(std::int64_t seconds);   // "13小时59分59秒"

// Points in time, in seconds since 1970, as dates in the phone's time zone. Clamped to the years 1 to 9999.
struct LocalTime {
    int year, month, day, hour, minute, second;
    int weekday; // 0 is Sunday
};
LocalTime localTime(std::int64_t time);

std::string dateText(std::int64_t time);                 // "2024年3月9日"
std::string dateTimeText(std::int64_t time);             // "2024年3月9日8时5分0秒"
std::string stampText(std::int64_t time);                // "2024-03-09 08:05"
std::string dates(std::int64_t first, std::int64_t end); // "2024年3月9日-2024年3月15日23时59分59秒"
