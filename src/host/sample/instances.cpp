// The material instances and their sweeps, and the floors of the sky pass.
#include "logic/activity/instances.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/activity/instance_rewards.h"
#include "logic/activity/sky_pass.h"

namespace {

// Runs the material instances, their sweeps and the floors of the sky pass. Entering a material
// instance uses up an entry and starts a simulated fight, which ends with owed rewards that the
// client claims on leaving. A sweep uses an entry too, but wins at once. On the sky pass, a
// victory stores a rating and the best time, and the floor rewards are given by that rating.
constexpr int instanceSeconds = 600;

// The number of entries comes from the event's row. Payment stands before the counter, so a
// refused payment does not cost an entry.
void useEntry(int event, std::initializer_list<Reward> price) {
    const std::int64_t entries = findRow(gdMaterialData, {{"evtid", event}}).row["count"].num();
    require(eventCounter(event).x < entries, Refused::NoTimesLeft);
    pay(price);
    addCounter({event});
}

// The rewards are passed by value, so multiplying them does not touch the caller's list: a count
// of 40 taken 3 times becomes 120.
void winMultiplied(std::int64_t times, int event, std::vector<Reward> rewards) {
    for (Reward& reward : rewards) reward.count *= times;
    win({.event = event, .map = event}, rewards);
}

// Event and factor are captured by value, because the function runs later, when the reward is
// paid.
void oweRewards(int event, std::int64_t times) {
    owe([=] { winMultiplied(times, event, clearRewards(event)); });
}

// The role kills two small monsters a second, and then the bosses.
void clear(int event, int second) {
    // `clear` calls itself again after each second of fighting: seconds 0 to 5 report 0, 2, 4, 6,
    // 8 and 10 monsters. At second 6 the count would be 12, so the bosses fall instead and the
    // chain ends.
    constexpr int smallMonsters = 10;
    setSceneProp(SceneProp::scene_time_remain, instanceSeconds - second);
    if (2 * second > smallMonsters) {
        // Owed before the bosses are reported, so a claim in answer to the report is not refused.
        oweRewards(event, 1);
        return setSceneProp(SceneProp::kill_boss_cnt, event == 1038 ? 2 : 1);
    }
    setSceneProp(SceneProp::kill_monster_cnt, 2 * second);
    fight(1, [=](int) { clear(event, second + 1); });
}

const FunctionRule clearClaims(FuncProp::fuben_reward, [](const Request& request) {
    require(isOwed(), Refused::NothingToClaim);
    // A factor above 1 costs ingots. The request does not name the instance, so its event is read
    // from the role, which must happen before leaving.
    if (request.x > 1) {
        pay(ingots, ingotsOfSweep(request.x));
        oweRewards(static_cast<int>(HeroData::getProp(EntityProp::attr_event_in)), request.x);
    }
    leaveInstance();
});

// The map of such an instance has the same id as its event.
struct MaterialInstance {
    MaterialInstance(int event)
        : entry(event,
                [event](const Request&) {
                    // The entry is paid for before the role is moved; a refusal keeps it where it
                    // is.
                    useEntry(event, {{instanceScroll, 1}});
                    enterEvent(event);
                }),
          inside({.map = event,
                  .event = event,
                  .seconds = instanceSeconds,
                  .scene = {{SceneProp::wxfb_nature, 1}},
                  .screens = {"cailiaotips"},
                  .entered = [event] { clear(event, 0); }}) {}

    EntryRule entry;
    MapRule inside;
};
const MaterialInstance materials[] = {1037, 1141, 1142, 1140, 1038};

const DrawerRow jade{"日常活动", "玉佩副本", [](Host&) { enterEvent(1037); }, "cailiaotips"};
// The simulated fight takes six seconds, so the wait of seven ends when the exit can be tapped.
const Way cleared{"FubenRewardPanel", {way::to("cailiaotips"), way::wait(7), way::tap("Button_tuichu")}};

// Here x is the factor and y the map. A sweep uses one entry, one scroll and a fixed number of
// tokens whatever the factor; the ingots depend on it, and so do the rewards.
const FunctionRule sweeps(FuncProp::OneKeySaoDang, [](const Request& request) {
    const Value map = gdMaps[request.y], rewards = map["crossreward"];
    useEntry(map["eventid"].num(),
             {{instanceScroll, 1}, {sweepToken, tokensOfSweep}, {ingots, ingotsOfSweep(request.x)}});
    // Some maps list rewards directly, others list variants of such lists. If the first entry's
    // first element is itself a table, the first variant is used.
    const bool hasVariants = rewards[1][1].isTable();
    winMultiplied(request.x, map["eventid"].num(), rewardsIn(hasVariants ? rewards[1] : rewards));
});

// Bits already set are skipped, so marking twice does no harm.
void mark(FloorBit bit) {
    if (!bit.isSet()) claimTier(bit.property, bit.tier);
}

const SampleData progress([](Host& host) {
    placeItem({97, sweepToken, 20});
    // Floor 0 gets the top rating with its first gift taken. Floor 1 gets rating 2 with no gift
    // taken, so its tiers 1 and 2 can be claimed.
    mark(ratingBit(0, topRating));
    mark(claimBit(0, 1));
    mark(ratingBit(1, 2));
    setProp(EntityProp::tg_best_clearance_time_begin, 52);
    setProp(EntityProp::tg_best_clearance_time_begin + 1, 128);
    constexpr int guardian = WorldProp::tg_best_clearance_playerinfo_begin;
    // An id different from the role's own makes the holder of the record another player.
    setWorldData(guardian, host.role.id + 1, 0);
    setWorldData(guardian, static_cast<std::int64_t>(host.worldTime) - 7200, 1);
    setWorldData(guardian, 41, 2);
    setWorldText(guardian, "风清扬");
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 103070, 0);
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 101070, 1);
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 65537, 2);
});

const FunctionRule floorRewards(FuncProp::TG_getReward, [](const Request& request) {
    const int floor = static_cast<int>(request.x);
    bool given = false;
    // Collects the open tiers up to the floor's rating in one request. The tier is marked before
    // its gift is given.
    for (int tier = 1; tier <= bestRating(floor); ++tier) {
        if (claimBit(floor, tier).isSet()) continue;
        mark(claimBit(floor, tier));
        giveReward({floorGift(floor, tier), 1});
        given = true;
    }
    // Reached with nothing given if the floor has no rating or its gifts are all taken.
    require(given, Refused::NothingToClaim);
});

const EntryRule climbs(EID::ctg, [](const Request& request) {
    // The attempt is counted before the role enters the map, which the request names in z.
    useOneOf({EID::ctg}, gdEventData[EID::ctg]["datax"].num());
    enterActivity({.event = EID::ctg, .map = static_cast<int>(request.z)});
});

// A few seconds are enough for the best rating on every floor.
void rate(int floor, int seconds) {
    const int best = EntityProp::tg_best_clearance_time_begin + floor;
    const std::int64_t before = HeroData::getProp(best);
    mark(ratingBit(floor, topRating));
    // A stored 0 means that the floor has no time yet. Otherwise a shorter time replaces it: with
    // 52 stored, 60 is ignored and 40 is kept.
    if (!before || seconds < before) setProp(best, seconds);
}

MapSetup floorOn(int map) {
    return {.map = map, .event = EID::ctg, .seconds = 180, .won = [map](int seconds) {
                // The floor's number comes from the map's row, so the ids of the maps need not
                // follow the order of the floors.
                rate(static_cast<int>(gdMaps[map]["sp_datax"].num()), seconds);
            }};
}
const MapRule floors[] = {floorOn(1221), floorOn(1224), floorOn(1222), floorOn(1223)};

const DrawerRow skyPass{"日常活动", "密境 开/关", way::toggle("TianGuanPanel"), "TianGuanPanel"};
const Way sweep{"CopyCost", {way::to("CailiaoPanel"), way::tap("Button_Double")}};

} // namespace
