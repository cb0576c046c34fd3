#include "logic/events/city_war_date.h"

#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/text/time_text.h"

namespace {

constexpr int firstWarDay = 4, beginsAt = 20, overAt = 22;
constexpr int sunday = 0, wednesday = 3;

// Indexed by today's weekday; Sunday is 0.
constexpr int daysToSecondWar[] = {3, 2, 1, 7, 3, 2, 8};
constexpr int daysToNextWar[] = {3, 2, 1, 4, 3, 2, 1};

std::int64_t daysToWar(std::int64_t now) {
    const std::int64_t warTime = localMidnight(now) + beginsAt * Seconds::hour;
    const std::int64_t day = daysRoundedUp(mergedOrOpenedAt(), warTime);
    if (day <= firstWarDay) return firstWarDay - day;
    const LocalTime today = localTime(now);
    if (day == firstWarDay + 1) return daysToSecondWar[today.weekday];
    const bool isWarDay = today.weekday == sunday || today.weekday == wednesday;
    return isWarDay && today.hour < overAt ? 0 : daysToNextWar[today.weekday];
}

} // namespace

std::int64_t nextCityWar(std::int64_t now) { return now + daysToWar(now) * Seconds::day; }
