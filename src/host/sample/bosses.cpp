// The state of the bosses, and the lairs of the personal bosses.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/activity/boss_lists.h"
#include "logic/activity/instances.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"

#include <algorithm>

namespace {

constexpr int lairSeconds = 600;

// Writes the bosses' state straight into the store, so the layer gets no notification for it,
// unlike with setBoss(). The state 1 is the one livingBossOn() looks for.
const SampleData living([](Host&) {
    for (const int event : {301, 302, 304, 306, 308, 309, 310})
        gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_state", 1);
    // Everything here is a point in world time, not a duration. The lair of event 1192 is ready
    // 1500 seconds from now. The elites return one after another: 18001 after 300 seconds, 18002
    // after 600 and 18004 after 1200.
    const std::int64_t now = CommonFunc::getWorldTime();
    setCounter({1192, 'y'}, now + 1500);
    for (const int elite : {18001, 18002, 18004}) setWorldData(elite, now + 300 * (elite - 18000), 1);
    placeItem({96, instanceScroll, 5});
});

// Returns an empty Value if no personal boss has this event.
Value personalBoss(int event) {
    const std::vector<Value> bosses = bossesOf({personalBosses});
    const auto found = std::ranges::find(bosses, event, bossEvent);
    return found == bosses.end() ? Value() : *found;
}

// Each failed check throws, so the scrolls are paid only once the role's rebirth and level and the
// boss's cooldown allow the entry.
void enterLair(const Request& request) {
    const Value boss = personalBoss(static_cast<int>(request.x));
    require(roleHasBoth(boss["req_reborn"].num(), boss["req_lvl"].num()), Error::NotEnoughLevel);
    require(bossReadyAt(boss) <= CommonFunc::getWorldTime(), Refused::NoTimesLeft);
    if (boss["reqitemcnt"].num() > 0) pay(instanceScroll, boss["reqitemcnt"].num());
    enterEvent(static_cast<int>(request.x));
}

// Stores the time at which the cooldown ends, not its length, so nothing has to count it down.
void beat(const Activity& lair) {
    setCounter({lair.event, 'y'}, CommonFunc::getWorldTime() + personalBoss(lair.event)["cooltime"].num());
    setSceneProp(SceneProp::is_pass, 1);
    win(lair);
}

// The bosses and elite monsters of the open maps

struct WorldBoss {
    int event = 0;
    std::int64_t monster = 0;
};

// The lists "eventid" and "mapteleport" run in parallel and count from 1: the same place in both
// describes one spawn of the boss. The first living one wins. An event of 0 means that none lives
// here, which hunt() tests.
WorldBoss livingBossOn(int map) {
    for (const Value& boss : bossesOf({2, 3, 4, 5, 6}))
        for (std::size_t place = 1; place <= boss["eventid"].length(); ++place)
            if (boss["mapteleport"][place] == map && bossState(boss["eventid"][place]) == 1)
                return {static_cast<int>(boss["eventid"][place].num()), boss["bossid"].num()};
    return {};
}

// The boss stays away for its interval, but for at least an hour: an interval of 1800 seconds
// becomes 3600, while 7200 stays.
void beat(const WorldBoss& boss, int map) {
    const Value row = gdWorldMonEvent[boss.event];
    const std::int64_t wait = std::max(row["interval"].num(), Seconds::hour);
    setBoss(boss.event, wait);
    setCounter({boss.event, 'y'}, CommonFunc::getWorldTime() + wait);
    // Captures a copy of the event number, because `boss` is a reference that may be gone when the
    // timer fires. The wait of 0 marks the boss as living again.
    Host::current().later(
        static_cast<double>(wait), [event = boss.event] { setBoss(event, 0); }, Until::RunEnds);
    std::vector<Reward> rewards{{experience, row["boss"]["exp"].num()}};
    for (const std::int64_t item : bossDrops(boss.monster)) rewards.push_back({item, 1});
    win({.event = boss.event, .map = map}, rewards);
}

// Elite monsters only promise experience, so they bring what the trial ground does.
void beatEliteOn(int map) {
    for (const Key& key : gdInfernalMonster.value().keys()) {
        const int event = static_cast<int>(key.number());
        const std::int64_t now = CommonFunc::getWorldTime();
        // Passes over elites of other maps and those whose return time is still ahead. The first
        // one left is beaten and ends the loop, so one call beats at most one elite.
        if (gdInfernalMonster[key]["mapid"] != map || getWorldDataY(event) > now) continue;
        setWorldData(event, now + 5 * Seconds::minute, 1);
        return win({.event = event, .map = map}, rewardsOf({.map = trialGround}));
    }
}

// Ties the rule for entering an event to the rule for the map behind it. Entering starts the
// fight, and its callback calls beat(). The lambdas copy `map` and `event`, since the
// constructor's parameters are gone by then.
struct Lair {
    Lair(int map, int event)
        : entry(event, enterLair),
          inside(
              {.map = map,
               .event = event,
               .seconds = lairSeconds,
               .screens = {"PersonBossPanel"},
               .entered = [=] { fight(fightSeconds, [=](int) { beat({.event = event, .map = map}); }); }}) {}

    EntryRule entry;
    MapRule inside;
};
const Lair lairs[] = {{1201, 1191},      {1202, 1192},      {1203, 1193},
                      {1204, EID::bytq}, {1205, EID::hjtq}, {1206, EID::zztq}};

const DrawerRow hub{"日常活动", "首领挑战", way::open("BossPanel"), "BossPanel BossInnerPanel"};
const Way display{"PersonBossPanel", {way::open("BossPanel", 2), way::tap("Button_TeleportMap")}};

} // namespace

// A wait of 0 means the boss lives now. Any other wait marks it as dead and stores the time of its
// return. Both fields are written before the notification, so that a handler finds them in
// agreement.
void setBoss(int event, std::int64_t wait) {
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_state", wait ? 0 : 1);
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_Time",
                           CommonFunc::getWorldTime() + wait);
    msgChange("HandleMessageSyncWorldBossNotifyEx");
}

void hunt() {
    const int map = Host::current().role.map;
    if (HeroData::getLevel() < gdMaps[map]["lvl"].num()) return uiNotify("", "", Error::NotEnoughLevel);
    // The target is chosen when the fight calls back, not when it starts, so a boss that returned
    // meanwhile comes before an elite. Then hunt() starts over and reads the role's map and level
    // afresh.
    fight(fightSeconds, [map](int) {
        if (const WorldBoss boss = livingBossOn(map); boss.event)
            beat(boss, map);
        else
            beatEliteOn(map);
        hunt();
    });
}

// Does nothing on another map or while the event is not running. Unlike hunt(), it fights once and
// doesn't start over.
void huntPig() {
    constexpr int pigsMap = MapID::wc;
    if (Host::current().role.map != pigsMap || !eventState(EID::jzsl)) return;
    fight(fightSeconds, [](int) { win({.event = EID::jzsl, .map = pigsMap}, {{coins, 10000}}); });
}
