/*
 * Writes seconds as text, either as a duration or as a date. Durations are raised to at least 0
 * and split by division and remainder, without a time zone. Dates all go through localTime, which
 * adds the zone and splits the result by calendar; the functions after it only choose fields and a
 * pattern.
 */
#include "logic/text/time_text.h"

#include "core/clock.h"
#include "core/seconds.h"
#include "value/text.h"

#include <algorithm>
#include <chrono>

namespace {

// Of the years 1 to 9999.
constexpr std::int64_t firstSecond = -62135596800, lastSecond = 253402300799;

// The pattern must take hours, minutes and seconds, in this order. 3725 seconds give 1, 2 and 5.
std::string withHours(const char* pattern, std::int64_t seconds) {
    const std::int64_t left = std::max<std::int64_t>(0, seconds);
    return format(pattern, left / Seconds::hour, left % Seconds::hour / Seconds::minute,
                  left % Seconds::minute);
}

} // namespace

std::string clockText(std::int64_t seconds) { return withHours("%02d:%02d:%02d", seconds); }
std::string hoursLeft(std::int64_t seconds) { return withHours("%d小时%d分%d秒", seconds); }

std::string minutesText(std::int64_t seconds) {
    const std::int64_t left = std::max<std::int64_t>(0, seconds);
    return format("%02d:%02d", left / Seconds::minute, left % Seconds::minute);
}

// The days are written even when they are 0, and hoursLeft gets only the remainder: 90061 gives
// "1天1小时1分1秒".
std::string daysLeft(std::int64_t seconds) {
    const std::int64_t left = std::max<std::int64_t>(0, seconds);
    return format("%d天", left / Seconds::day) + hoursLeft(left % Seconds::day);
}

LocalTime localTime(std::int64_t time) {
    const std::int64_t zone = Clock::zone();
    // The limits are shifted by the zone so that the local time stays in range, not the time
    // passed in. Clamping comes before the addition, so an extreme input can't overflow it.
    const std::chrono::sys_seconds local{
        std::chrono::seconds(std::clamp(time, firstSecond - zone, lastSecond - zone) + zone)};
    // floor rounds towards the past, so the clock part isn't negative before 1970: local second -1
    // is 23:59:59 of the day before.
    const auto midnight = std::chrono::floor<std::chrono::days>(local);
    const std::chrono::year_month_day date(midnight);
    const std::chrono::hh_mm_ss clock(local - midnight);
    return {.year = int(date.year()),
            .month = int(unsigned(date.month())),
            .day = int(unsigned(date.day())),
            .hour = int(clock.hours().count()),
            .minute = int(clock.minutes().count()),
            .second = int(clock.seconds().count()),
            .weekday = int(std::chrono::weekday(midnight).c_encoding())};
}

std::string dateText(std::int64_t time) {
    const LocalTime at = localTime(time);
    return format("%d年%d月%d日", at.year, at.month, at.day);
}

std::string dateTimeText(std::int64_t time) {
    const LocalTime at = localTime(time);
    return dateText(time) + format("%d时%d分%d秒", at.hour, at.minute, at.second);
}

std::string stampText(std::int64_t time) {
    const LocalTime at = localTime(time);
    return format("%d-%02d-%02d %02d:%02d", at.year, at.month, at.day, at.hour, at.minute);
}

std::string dates(std::int64_t first, std::int64_t end) { return dateText(first) + "-" + dateTimeText(end); }
