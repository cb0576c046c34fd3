/*
 * Decides for the rows of gdDailyMission whether the player can join, how many tries are left and
 * how the row looks. dailyMissionState checks the day and the hours first, and only then lets
 * stateWithinHours check rebirths, level and tries. sortDailyMission groups the rows by that state
 * and replaces the shared table, so the order is as old as the last call.
 */
#include "logic/activity/daily_missions.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/id_sets.h"
#include "logic/text/time_text.h"
#include "value/text.h"

#include <algorithm>

namespace {

using enum MissionState;

constexpr int soonSeconds = 360, youngServerDays = 5, contestEnded = 3, leastPurchases = 5;

std::vector<std::int64_t> ownPrestigeQuests() { // without those of the guide
    std::vector<std::int64_t> quests = prestigeQuests();
    std::erase_if(quests, [](std::int64_t quest) { return bool(gdQuests[quest]["isguide"]); });
    return quests;
}

// The VIP table can raise the limit but not lower it below leastPurchases: 3 in the table still
// allows 5, and 8 allows 8.
bool hasBoughtAll(int event) {
    const std::int64_t allowed = gdVIP[HeroData::getProp(EntityProp::attr_vip_level)]["buymertask"].num();
    return eventCounter(event).z >= std::max<std::int64_t>(allowed, leastPurchases);
}

// Key 0 means every day, and Sunday is 7.
bool isHeldToday(int event, std::int64_t now) {
    const Value days = gdEventData[event]["dates"];
    const int weekday = localTime(now).weekday;
    return days[weekday ? weekday : 7] || days[0];
}

// The server sends no state for these two, because they are always running.
bool isAlwaysRunning(int event) { return event == EID::qschumo || event == EID::jyfb; }

// The order of the checks decides which obstacle is shown. Missing rebirths come before an ended
// contest, but an ended contest hides a level that is too low.
MissionState stateWithinHours(const Value& mission, int event) {
    const bool ended = event == EID::txdy && eventState(event) == contestEnded;
    if (roleRebirths() < mission["reborn"].num()) return DailyMissionLevel;
    if (HeroData::getLevel() < mission["lvl"].num()) return ended ? DailyMissionOver : DailyMissionLevel;
    // Running out of tries doesn't close this one; it stays open until the purchases are used up
    // as well.
    if (event == EID::qsgongxun) return hasBoughtAll(event) ? DailyMissioncnt : DailyMissionOpen;
    if (getRemainCnt(mission) <= 0) return DailyMissioncnt;
    return ended || (eventState(event) == 0 && !isAlwaysRunning(event)) ? DailyMissionOver : DailyMissionOpen;
}

// Lower groups come first in the list. The default covers missions that open later today and those
// the player's level or rebirths still rule out.
int groupOf(MissionState state) {
    switch (state) {
    case DailyMissionOpen:
        return 1;
    case DailyMissionNotDay:
        return 3;
    case DailyMissioncnt:
        return 4;
    case DailyMissionOver:
        return 5;
    default:
        return 2;
    }
}

} // namespace

// For the events with counters this is the allowance, plus extras in z where they exist, minus
// what is used, and at least 0: 2 allowed, 1 extra and 3 used leave 0. The default returns the
// table's count, which doesn't fall as the mission is played.
std::int64_t getRemainCnt(const Value& mission) {
    const int event = mission["evtid"].num();
    const EventCounter counter = eventCounter(event);
    const auto left = [](std::int64_t count) { return std::max<std::int64_t>(0, count); };
    switch (event) {
    case EID::jyfb:
    case EID::qschumo:
        return left(get_activity_data_x(event) - counter.x);
    case EID::qsgongxun:
    case EID::qsjingying:
        return left(get_activity_data_x(event) + counter.z - counter.x);
    case EID::mnhs:
        return left(get_activity_data_y(event) + counter.z - counter.y);
    case EID::qsweiwang:
        // Counts the quests for which isPrestigeQuestDone gives false.
        return std::ranges::count(ownPrestigeQuests(), false, isPrestigeQuestDone);
    default:
        return mission["count"].num();
    }
}

std::int64_t missionTotal(const Value& mission) {
    const int event = mission["evtid"].num();
    if (event == EID::qsweiwang) return std::ssize(ownPrestigeQuests());
    constexpr IdSet extendable{EID::mnhs, EID::qsgongxun, EID::qsjingying};
    return mission["count"].num() + (extendable(event) ? eventCounter(event).z : 0);
}

MissionState dailyMissionState(const Value& mission) {
    const int event = mission["evtid"].num();
    const std::int64_t now = CommonFunc::getWorldTime(), second = now - localMidnight(now);
    const bool young = daysRoundedUp(serverOpenedAt(), now) <= youngServerDays;
    if (!isHeldToday(event, now)) {
        // An event that runs outside its usual days counts as open at once, without a check of
        // level, hours or tries.
        if (eventState(event) > 0 && !isAlwaysRunning(event)) return DailyMissionOpen;
        return young ? DailyMissionNotOpen : DailyMissionNotDay;
    }
    // A start at 72000 (20:00) gives DailyMissionFiveOpen at second 71700, as 300 is below 360. At
    // 71640 the wait is exactly 360 and it is still DailyMissionNotOpen, as it is throughout the
    // wait on a young server.
    if (const std::int64_t wait = mission["startTime"].num() - second; wait > 0)
        return wait < soonSeconds && !young ? DailyMissionFiveOpen : DailyMissionNotOpen;
    // The stop second itself still belongs to the opening hours.
    return second > mission["stopTime"].num() ? DailyMissionOver : stateWithinHours(mission, event);
}

bool isMissionGreyed(const Value& mission) {
    const int event = mission["evtid"].num();
    const std::int64_t remaining = getRemainCnt(mission);
    if (remaining >= unlimitedCount && g_get_activity_state(CommonFunc::getWorldTime(), event) == 0)
        return false;
    // For these two events, having no tries left isn't enough to grey the row, because more can be
    // bought.
    return event == EID::qsgongxun || event == EID::qsjingying ? hasBoughtAll(event) : remaining <= 0;
}

// Each state is worked out once before sorting, so the passing of time can't change a key between
// comparisons. Rows of the same group go by start time, and equal ones keep their order in the
// table.
void sortDailyMission() {
    std::vector<std::pair<std::pair<int, std::int64_t>, Value>> ranked;
    for (const Value& mission : gdDailyMission.value().list())
        ranked.push_back({{groupOf(dailyMissionState(mission)), mission["startTime"].num()}, mission});
    std::ranges::stable_sort(ranked, {}, [](const auto& row) { return row.first; });
    Value sorted = Value::table();
    for (const auto& row : ranked) sorted.set(sorted.length() + 1, row.second);
    globalValue(gdDailyMission.name) = sorted;
}

std::string missionHours(const Value& mission) {
    const Value time = mission["time"];
    if (!time.isTable()) return time.text();
    std::string joined;
    for (const Key& position : time.keys()) {
        const Value hours = time[position];
        // Entries that are 0 or empty add no comma: "12:00", 0 and "20:00" give "12:00,20:00".
        if (hours != 0 && !hours.text().empty()) joined += (joined.empty() ? "" : ",") + hours.text();
    }
    return joined;
}

std::string missionRequirement(const Value& mission) {
    const std::int64_t rebirths = mission["reborn"].num(), level = mission["lvl"].num();
    return rebirths > 0 ? format("%d转%d", rebirths, level) : std::to_string(level);
}
