// Fengmogu and tower defence, which pay in experience, and the pop-ups at an instance's end.
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/walking.h"
#include "logic/activity/dominate_road.h"
#include "logic/activity/instance_rewards.h"
#include "logic/runtime/router.h"
#include "logic/world/map_rules.h"

namespace {

using namespace EntityProp;

constexpr int runSeconds = 6, defenceMap = 1311;
constexpr std::int64_t experience = 1, valleyExp = 27000000, valleyLoss = 3000000;

const SampleData stars([](Host&) { setProps({{attr_jyfb_star, 2}, {attr_jyfb_cnt, 3}}); });

void useEntry() { useOneOf({EID::jyfb}, gdEventData[EID::fyzd]["datax"].num()); }

void bankRun() {
    setProps({{attr_tafang_exp, valleyExp}, {attr_jyfb_exp, valleyExp}});
    addProp(attr_jyfb_cnt);
}

void endRun() {
    bankRun();
    setSceneProp(SceneProp::tafang_kill_monster_cnt, 90);
    setSceneProp(SceneProp::tafang_lose_monster_cnt, 10);
    setSceneProp(SceneProp::tafang_lose_exp, valleyLoss);
    openScreen("FengmoguReward");
}

const FunctionRule counters(FuncProp::get_eventdata, [](const Request&) {}); // the role has them all
const EntryRule entry(EID::jyfb, [](const Request&) {
    useEntry();
    enterEvent(EID::jyfb);
});
const MapRule valley({.map = MapID::fyzd, .event = EID::jyfb, .seconds = 600, .entered = [] {
                          whileOnMap(runSeconds, endRun);
                      }});

const FunctionRule oneKey({FuncProp::jyfb_op, ValleyRequest::OneKey}, [](const Request&) {
    useEntry();
    bankRun();
});

const FunctionRule claims({FuncProp::jyfb_op, ValleyRequest::Claim}, [](const Request& asked) {
    const std::int64_t banked = HeroData::getProp(attr_jyfb_exp);
    require(banked > 0 && asked.y >= 1 && asked.y <= std::ssize(valleyClaims), Refused::NothingToClaim);
    const ValleyClaim& claim = valleyClaims[asked.y - 1];
    if (claim.gold) pay(ingots, claim.gold);
    setProps({{attr_jyfb_exp, 0}, {attr_player_first_lib, HeroData::getProp(attr_player_first_lib) | 1}});
    giveReward({experience, banked * claim.factor});
});

const MapRule
    defence({.map = defenceMap, .event = EID::tf, .seconds = 600, .screens = {"TowerDefencePanel"}});

const FunctionRule guards(TowerDefence::function, [](const Request& asked) {
    if (asked.x != TowerDefence::Claim) return pay(coins, 10000);
    require(asked.y >= 1 && asked.y <= std::ssize(TowerDefence::factors), Refused::NothingToClaim);
    giveReward({experience, HeroData::getProp(attr_tafang_exp) * TowerDefence::factors[asked.y - 1]});
    setProp(attr_tafang_exp, 0);
    leaveInstance();
});

void touchMarker(Host&) {
    constexpr int mapWithMarkers = 1078, marker = 2202, entity = 7001;
    aimAt(entity);
    g_map_ghost_touched(mapWithMarkers, marker);
}

void endDefence(Host& host) {
    setProp(attr_tafang_exp, 840000);
    host.attach(loadScene("TowerDefenceExitPanel"));
}

// The core builds these while it delivers the time and the rating.
Step endTrial(const char* screen) {
    return [screen](Host& host) {
        host.enterMap(trialGround);
        msgChange("InstanceEnd", 0, 95, 2);
        const Delivery delivery("msg_change");
        host.attach(loadScene(screen));
    };
}

const FunctionRule stageRewards({FuncProp::get_zzzl_gift, 3}, [](const Request& asked) {
    const RoadStage stage{static_cast<int>(asked.y), static_cast<int>(asked.z)};
    require(stage.exists() && stage.number() <= clearedStages(), Refused::NothingToClaim);
    claimTier(Counter{stage.event(), 'z'}, 1);
    giveRewards(stage.row()["questReward"], {.bound = "isBind"});
});

void clearFirstStage(Host&) { setCounter({EID::zzzl}, std::max<std::int64_t>(clearedStages(), 1)); }

const DrawerRow rows[] = {
    {"日常活动", "塔防", [](Host&) { enterEvent(EID::tf); }, "TowerDefencePanel"},
    {"日常活动", "塔防放置点", touchMarker, "TowerDefenceSelectUnitPanel"},
    {"日常活动", "塔防结算", endDefence, "TowerDefenceExitPanel"},
    {"日常活动", "副本成功", endTrial("SuccessPanel"), "SuccessPanel"},
    {"日常活动", "副本失败", endTrial("FailedPanel"), "FailedPanel"},
};

const Way ways[] = {
    {"FengmoguReward", {way::to("FengMoGuPanel"), way::tap("Button_Go"), way::wait(runSeconds)}},
    {"TianGuanzxTips", {clearFirstStage, way::open("TianGuanzxTips")}},
};

} // namespace
