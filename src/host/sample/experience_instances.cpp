// Fengmogu and tower defence, which reward experience, and the pop-ups at the end of an instance.
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/maps.h"
#include "host/sample/progress.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "host/sample/walking.h"
#include "logic/activity/dominate_road.h"
#include "logic/activity/instance_rewards.h"
#include "logic/role/rebirth_level.h"
#include "logic/world/map_rules.h"

namespace {

using namespace EntityProp;

// A run needs one second for each wave and one more for endRun(), so 5 waves take 6 seconds.
constexpr int valleyWaves = 5, runSeconds = valleyWaves + 1, defenceMap = 1311;

// The first claim would show fixed amounts instead of those of the run.
const RoleData notFirst([](Host&) { setProp(attr_player_first_lib, 1); });
const SampleData stars([](Host&) { setProps({{attr_jyfb_star, 2}, {attr_jyfb_cnt, 3}}); });

// Entries are counted on EID::jyfb, while their limit comes from the row of EID::fyzd.
void useEntry() { useOneOf({EID::jyfb}, gdEventData[EID::fyzd]["datax"].num()); }

// Stores the result of a run in both properties, replacing what they held, and counts the run
// towards the next star.
void bankRun(std::int64_t exp) {
    setProps({{attr_tafang_exp, exp}, {attr_jyfb_exp, exp}});
    addProp(attr_jyfb_cnt);
}

void addSceneProp(int property, std::int64_t amount) {
    setSceneProp(property, cb_get_scene_prop(property).num() + amount);
}

// Half of the last wave before the boss gets through.
struct Wave {
    explicit Wave(int number)
        : row(gdJYFBMapInfo[number][HeroData::getProp(attr_jyfb_star)]),
          lost(number == valleyWaves - 1 ? row["cnt"].num() / 2 : 0) {}

    // With 20 monsters worth 50 each, wave 4 loses 10 and earns 500. Every other wave earns 1000
    // from the same numbers.
    std::int64_t earned() const { return killed * exp; }

    const Value row;
    // Members are initialised in the order of their declaration: lost needs row, and killed needs
    // lost. Moving one of them would read a value that isn't set yet.
    const std::int64_t lost, killed = row["cnt"].num() - lost, exp = row["exp"].num();
};

void fightWave(int number) {
    const Wave wave(number);
    // Decided by the monster's table row, not by the number of the wave. It selects the scene
    // counter, and a boss also counts towards the role's boss kills.
    const bool isBoss = gdMonsters[wave.row["monsterID"].num()]["isBoss"].num() == 1;
    setSceneProp(SceneProp::jyfb_wave_cnt, number);
    addSceneProp(isBoss ? SceneProp::kill_boss_cnt : SceneProp::kill_monster_cnt, wave.killed);
    if (isBoss) countKills(Prey::Boss, wave.killed);
    addSceneProp(SceneProp::tafang_kill_monster_cnt, wave.killed);
    addSceneProp(SceneProp::tafang_lose_monster_cnt, wave.lost);
    addSceneProp(SceneProp::tafang_lose_exp, wave.lost * wave.exp);
    // Adds up wave by wave. The scene properties above drive the display, while this one is what
    // can be claimed later.
    addProp(attr_jyfb_exp, wave.earned());
}

void endRun() {
    // The sum is already in attr_jyfb_exp; this copies it to attr_tafang_exp and counts the run,
    // before the reward panel opens.
    bankRun(HeroData::getProp(attr_jyfb_exp));
    openScreen("FengmoguReward");
}

// The role clears one wave a second.
void clearFrom(int wave) {
    // Each wave schedules the next one when it is done. The call after the last wave finds a
    // number above valleyWaves and ends the run.
    fight(1, [wave](int) {
        if (wave > valleyWaves) return endRun();
        fightWave(wave);
        clearFrom(wave + 1);
    });
}

// All counters are already in the store.
const FunctionRule counters(FuncProp::get_eventdata, [](const Request&) {});

// The valley's star rises when the player asks there, so a level that was reached after the last run counts.
const FunctionRule raisesStar({FuncProp::get_eventdata, EID::jyfb}, [](const Request&) {
    // There is no next row at the highest star. That, too few runs or too low a level simply
    // leaves the star as it is, without refusing the request.
    const Value next = gdJYFBMapStarInfo[HeroData::getProp(attr_jyfb_star) + 1];
    if (!next || HeroData::getProp(attr_jyfb_cnt) < next["cnt"].num() ||
        !roleHasBoth(next["needReborn"].num(), next["needLevel"].num()))
        return;
    addProp(attr_jyfb_star);
    // Runs are counted anew for each star, so one request raises it by one at most.
    setProp(attr_jyfb_cnt, 0);
});
const EntryRule entry(EID::jyfb, [](const Request&) {
    // Uses up the entry before the map is entered, so a role without entries left stays where it
    // is.
    useEntry();
    enterEvent(EID::jyfb);
});
const MapRule
    valley({.map = MapID::fyzd, .event = EID::jyfb, .seconds = 600, .entered = [] { clearFrom(1); }});

const FunctionRule oneKey({FuncProp::jyfb_op, ValleyRequest::OneKey}, [](const Request&) {
    // No map is entered here, so the conditions of entry have to be checked explicitly, before an
    // entry is used up.
    admit({.event = EID::jyfb});
    useEntry();
    std::int64_t exp = 0;
    // Uses the same waves as a fought run, so the monsters that get through are missing here too.
    // Scene counters and boss kills stay untouched.
    for (int wave = 1; wave <= valleyWaves; ++wave) exp += Wave(wave).earned();
    bankRun(exp);
});

const FunctionRule claims({FuncProp::jyfb_op, ValleyRequest::Claim}, [](const Request& request) {
    const std::int64_t banked = HeroData::getProp(attr_jyfb_exp);
    // The range check protects the index below, as claims are numbered from 1.
    require(banked > 0 && request.y >= 1 && request.y <= std::ssize(valleyClaims), Refused::NothingToClaim);
    const ValleyClaim& claim = valleyClaims[request.y - 1];
    // Payment comes before the banked experience is cleared, so a role that can't pay keeps it.
    if (claim.gold) pay(ingots, claim.gold);
    // Sets the lowest bit for a claim that has been made, and keeps the other bits.
    setProps({{attr_jyfb_exp, 0}, {attr_player_first_lib, HeroData::getProp(attr_player_first_lib) | 1}});
    giveReward({experience, banked * claim.factor});
});

// The percentage of its usual experience that a defence earns.
Run<std::int64_t> defenceRate{100};
const MapRule defence(
    {.map = defenceMap, .event = EID::tf, .seconds = 600, .screens = {"TowerDefencePanel"}, .entered = [] {
         *defenceRate = 100;
     }});

ItemRule::Use earnsMore(int percent) {
    return [percent](const Item& charm, const Request& request) {
        // Checked before the charm is used up, so it isn't lost on another map.
        require(Host::current().role.map == defenceMap, Refused::NotOnThisMap);
        useUp(charm, request);
        *defenceRate += percent * request.z;
    };
}
// Guards with a stronger attack let fewer monsters through.
const ItemRule charms[] = {{50032, earnsMore(20)}, {50035, earnsMore(100)}};

// The amount is read when the debt is settled, not when it is made, and is then cleared so that it
// can't be paid twice. The factor is copied into the callback.
void oweExperience(std::int64_t factor) {
    owe([=] {
        giveReward({experience, HeroData::getProp(attr_tafang_exp) * factor});
        setProp(attr_tafang_exp, 0);
    });
}

const FunctionRule guards(TowerDefence::function, [](const Request& request) {
    // Requests other than a claim cost a flat 10000 coins, whatever they ask for.
    if (request.x != TowerDefence::Claim) return pay(coins, 10000);
    // A claim needs an open debt, and a y from 1 up to the number of factors.
    require(isOwed() && request.y >= 1 && request.y <= std::ssize(TowerDefence::factors),
            Refused::NothingToClaim);
    oweExperience(TowerDefence::factors[request.y - 1]);
    leaveInstance();
});

void touchMarker(Host&) {
    constexpr int mapWithMarkers = 1078, marker = 2202, entity = 7001;
    aimAt(entity);
    g_map_ghost_touched(mapWithMarkers, marker);
}

void endDefence(Host& host) {
    // Entering again would set the rate back to 100 and lose what charms have added.
    if (host.role.map != defenceMap) enterEvent(EID::tf);
    // At the usual rate this gives 840000. Three charms of 20 percent raise the rate to 160 and
    // the amount to 1344000.
    setProp(attr_tafang_exp, 8400 * *defenceRate);
    oweExperience(1);
    host.attach(loadScene("TowerDefenceExitPanel"));
}

Step endTrial(const char* screen) {
    return [screen](Host& host) {
        host.enterMap(trialGround);
        showTrialEnd(screen, 95, 2);
    };
}

// Answers the box function when the request's x is 3, so the stage is in y and z.
const FunctionRule stageRewards({FuncProp::get_zzzl_gift, 3}, [](const Request& request) {
    const RoadStage stage{static_cast<int>(request.y), static_cast<int>(request.z)};
    // Existence is tested first, before the stage's number is compared with the progress.
    require(stage.exists() && stage.number() <= clearedStages(), Refused::NothingToClaim);
    // A stage has a single reward of this kind, so the tier is always 1. The z counter of the
    // stage's own event marks it.
    claimTier(Counter{stage.event(), 'z'}, 1);
    giveRewards(stage.row()["questReward"], {.bound = "isBind"});
});

// Keeps higher progress if there is some.
void clearFirstStage(Host&) { setCounter({EID::zzzl}, std::max<std::int64_t>(clearedStages(), 1)); }

const DrawerRow rows[] = {
    {"日常活动", "塔防", [](Host&) { enterEvent(EID::tf); }, "TowerDefencePanel"},
    {"日常活动", "塔防放置点", touchMarker, "TowerDefenceSelectUnitPanel"},
    {"日常活动", "塔防结算", endDefence, "TowerDefenceExitPanel"},
    {"日常活动", "副本成功", endTrial("SuccessPanel"), "SuccessPanel"},
    {"日常活动", "副本失败", endTrial("FailedPanel"), "FailedPanel"},
};

// The first way waits for a whole run, so its wait follows valleyWaves through runSeconds. The
// second makes sure that a stage has been cleared before it opens the panel.
const Way ways[] = {
    {"FengmoguReward", {way::to("FengMoGuPanel"), way::tap("Button_Go"), way::wait(runSeconds)}},
    {"TianGuanzxTips", {clearFirstStage, way::open("TianGuanzxTips")}},
};

} // namespace
