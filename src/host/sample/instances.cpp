// The material instances and their sweeps, and the floors of the sky pass.
#include "logic/activity/instances.h"
#include "host/desk/drawer.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/activity/sky_pass.h"

namespace {

constexpr int instanceSeconds = 600;

void useEntry(int event, std::initializer_list<Reward> price) {
    const std::int64_t entries = findRow(gdMaterialData, {{"evtid", event}}).row["count"].num();
    require(eventCounter(event).x < entries, Refused::NoTimesLeft);
    pay(price);
    addCounter({event});
}

struct MaterialInstance {
    MaterialInstance(int map, int event)
        : entry({Network::MsgInstanceFunctionRequest, event},
                [event](const Request&) {
                    useEntry(event, {{instanceScroll, 1}});
                    enterEvent(event);
                }),
          inside({.map = map, .event = event, .seconds = instanceSeconds, .screens = {"cailiaotips"}}) {}

    ServerRule entry;
    MapRule inside;
};
const MaterialInstance materials[] = {{1211, 1037}, {1212, 1141}, {1213, 1142}, {1214, 1140}, {1215, 1038}};

const FunctionRule sweeps(FuncProp::OneKeySaoDang, [](const Request& asked) {
    const Value map = gdMaps[asked.y], rewards = map["crossreward"];
    useEntry(map["eventid"].num(),
             {{instanceScroll, 1}, {sweepToken, tokensOfSweep}, {ingots, ingotsOfSweep(asked.x)}});
    const bool hasVariants = rewards[1][1].isTable();
    for (int time = 0; time < asked.x; ++time)
        giveRewards(hasVariants ? rewards[1] : rewards, {.bound = "isBind"});
});

void mark(FloorBit bit) { claimTier(bit.property, bit.tier); }

const SampleData progress([](Host& host) {
    placeItem({97, sweepToken, 20});
    mark(ratingBit(0, topRating));
    mark(claimBit(0, 1));
    mark(ratingBit(1, 2));
    setProp(EntityProp::tg_best_clearance_time_begin, 52);
    setProp(EntityProp::tg_best_clearance_time_begin + 1, 128);
    constexpr int guardian = WorldProp::tg_best_clearance_playerinfo_begin;
    setWorldData(guardian, host.role.id + 1, 0);
    setWorldData(guardian, static_cast<std::int64_t>(host.worldTime) - 7200, 1);
    setWorldData(guardian, 41, 2);
    setWorldText(guardian, "风清扬");
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 103070, 0);
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 101070, 1);
    setWorldData(WorldProp::tg_best_clearance_playermodel_begin, 65537, 2);
});

const FunctionRule floorRewards(FuncProp::TG_getReward, [](const Request& asked) {
    const int floor = static_cast<int>(asked.x);
    bool given = false;
    for (int tier = 1; tier <= bestRating(floor); ++tier) {
        if (claimBit(floor, tier).isSet()) continue;
        mark(claimBit(floor, tier));
        giveReward({floorGift(floor, tier), 1});
        given = true;
    }
    require(given, Refused::NothingToClaim);
});

const ServerRule climbs({Network::MsgInstanceFunctionRequest, EID::ctg}, [](const Request& asked) {
    useOneOf({EID::ctg}, gdEventData[EID::ctg]["datax"].num());
    Host::current().enterMap(static_cast<int>(asked.z));
});

MapSetup floorOn(int map) { return {.map = map, .event = EID::ctg, .seconds = 180}; }
const MapRule floors[] = {floorOn(1221), floorOn(1039), floorOn(1222), floorOn(1223)};

const DrawerRow skyPass{"日常活动", "密境 开/关", way::toggle("TianGuanPanel"), "TianGuanPanel"};
const Way sweep{"CopyCost", {way::to("CailiaoPanel"), way::tap("Button_Double")}};

} // namespace
