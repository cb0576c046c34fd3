/*
 * Joins the boss tables with event counters and world data to tell which bosses there are, whether
 * they are alive, when they return and what they drop. Callers get rows from bossesOf and pass
 * them, or their events, to the other functions. Elite monsters take a separate path: eliteMaps
 * groups them by map, and EliteMap::wait looks at the events of one group.
 */
#include "logic/activity/boss_lists.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"
#include "logic/tables/static_data.h"

#include <algorithm>

namespace {

Value dropsToday(std::int64_t monster) {
    const Value byDay = gdMonsterShowDynamic["boss"][monster];
    const std::int64_t now = storedWorldTime();
    // Drops for the day since the server merge win over those for the day since its opening; the
    // general loot table is the fallback.
    if (const Value merged = byDay[2][daysRoundedUp(serverMergedAt(), now)]) return merged;
    if (const Value opened = byDay[1][daysRoundedUp(serverOpenedAt(), now)]) return opened;
    return gdLootsToShow["boss"][monster];
}

} // namespace

// Rows without events are left out, so bossEvent finds a first event in each row returned.
std::vector<Value> bossesOf(const std::vector<int>& groups) {
    std::vector<Value> bosses;
    for (const int group : groups)
        for (const Value& boss : gdBossChallenge[group].list())
            if (boss["eventid"].length() > 0) bosses.push_back(boss);
    return bosses;
}

std::int64_t bossLevel(const Value& boss) { return gdMonsters[boss["bossid"].num()]["lvl"].num(); }

std::int64_t bossState(const Value& event) {
    return gdvorlen::get_sub_data("activity", "world_boss_list_ex", event.num(), "world_boss_state").num();
}

bool isAliveAnywhere(const Value& boss) {
    return std::ranges::any_of(boss["eventid"].list(),
                               [](const Value& event) { return bossState(event) > 0; });
}

// Looks at the first event only, while isAliveAnywhere goes through all of them.
std::int64_t bossReadyAt(const Value& boss) { return eventCounter(bossEvent(boss)).y; }

std::optional<int> bossPrivilege(int event) {
    switch (event) {
    case EID::zztq:
        return 1;
    case EID::hjtq:
        return 2;
    case EID::bytq:
        return 3;
    default:
        return {};
    }
}

std::vector<std::int64_t> bossDrops(std::int64_t monster) {
    const std::string job = jobLetter(HeroData::getJob()),
                      own = job + (HeroData::getGender() == 1 ? "m" : "w");
    std::vector<std::int64_t> items;
    for (const Value& drop : dropsToday(monster).list()) {
        // Drops for the job and gender together win over those for the job alone.
        const std::int64_t item = (drop[own] ? drop[own] : drop[job]).num();
        // The first drop without a known item ends the list, even if others follow.
        if (!gdItems[item]) break;
        items.push_back(item);
    }
    return items;
}

// Needs at least one event, which eliteMaps ensures. Return times of 500 and 800 give 50 at time
// 450, and 0 from 500 on.
std::int64_t EliteMap::wait() const {
    const auto backAt = [](std::int64_t event) { return getWorldDataY(event); };
    return std::max<std::int64_t>(0,
                                  backAt(std::ranges::min(events, {}, backAt)) - CommonFunc::getWorldTime());
}

std::vector<EliteMap> eliteMaps() {
    std::vector<EliteMap> maps;
    for (const Key& event : gdInfernalMonster.value().keys()) {
        const Value row = gdInfernalMonster[event];
        auto known =
            std::ranges::find(maps, row["mapid"], [](const EliteMap& map) { return map.row["mapid"]; });
        // Inserting can move the vector's storage, so the iterator is taken anew. The first row
        // found for a map stands for the whole map and supplies its idx for sorting.
        if (known == maps.end()) known = maps.insert(known, {row, {}});
        known->events.push_back(event.number());
    }
    std::ranges::stable_sort(maps, {}, [](const EliteMap& map) { return map.row["idx"].num(); });
    return maps;
}
