/*
 * Tests whether the current world time falls in an event's window, measured in whole days since
 * the server opened or, if it was merged, since the merge.
 */
#include "logic/server_days.h"

#include "core/clock.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/store.h"
#include "logic/world_data.h"

namespace {

constexpr int closedByMerge = 19;

// With a zone of 28800, 100000 becomes 100000 - 42400 = 57600, since 128800 % 86400 is 42400.
std::int64_t localMidnight(std::int64_t time) { return time - (time + Clock::zone()) % 86400; }

} // namespace

bool checkOpenServerIsHave(int event) {
    const std::int64_t opened = gdvorlen::get_data("activity", "world_begin_time").num();
    const std::int64_t merged = getWorldDataX(WorldProp::prop_world_merge_time);
    const std::int64_t now = gdvorlen::get_data("activity", "world_time").num();
    if (merged > 0 && merged > opened && event == closedByMerge) return false;

    const std::int64_t base = merged > 0 ? merged : opened;
    const Value window = gdOpenServerTime["activitytime"][event];
    if (base <= 0 || now <= 0 || window.isNothing()) return false;
    // Both ends are midnights, so the difference is a multiple of 86400: bounds of 0 and 86400
    // match only the first day.
    const std::int64_t since = localMidnight(now) - localMidnight(base);
    return since >= window[1].num() && since < window[2].num();
}
