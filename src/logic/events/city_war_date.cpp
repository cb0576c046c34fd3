/*
 * Finds the next war by counting the days from today, first from the server's start and later by
 * weekday.
 */
#include "logic/events/city_war_date.h"

#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/text/time_text.h"

namespace {

constexpr int firstWarDay = 4, beginsAt = 20, overAt = 22;

// Indexed by today's weekday; Sunday is 0.
constexpr int daysToSecondWar[] = {3, 2, 1, 7, 3, 2, 8};
constexpr int daysToNextWar[] = {0, 2, 1, 0, 3, 2, 1};

std::int64_t daysToWar(std::int64_t now) {
    const std::int64_t warTime = localMidnight(now) + beginsAt * Seconds::hour;
    const std::int64_t day = daysRoundedUp(mergedOrOpenedAt(), warTime);
    if (day <= firstWarDay) return firstWarDay - day;
    return (day == firstWarDay + 1 ? daysToSecondWar : daysToNextWar)[localTime(now).weekday];
}

} // namespace

std::int64_t nextCityWar(std::int64_t now) {
    const std::int64_t days = daysToWar(now);
    const bool isOver = days == 0 && localTime(now).hour >= overAt;
    // Starts again from tomorrow. Late on a Wednesday, Thursday's entry of 3 then leads to Sunday.
    // Tomorrow is never a war day itself, so this recurs only once.
    return isOver ? nextCityWar(now + Seconds::day) : now + days * Seconds::day;
}
