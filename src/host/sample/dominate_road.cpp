// The stages of the dominate road play by themselves, with a kill every half second and the boss last.
#include "core/screen_layer.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/item_list.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/activity/instances.h"
#include "logic/activity/road_rewards.h"

namespace {

// Stages above this number get an entry rule but no map, and enter() refuses them.
constexpr int stagesWithMaps = 30, stageSeconds = 300;
constexpr double killSeconds = 0.5;

void clear(RoadStage stage, std::int64_t stars) {
    // Both values can only rise here, so replaying an early stage or winning fewer stars takes no
    // progress away.
    setCounter({EID::zzzl}, std::max<std::int64_t>(clearedStages(), stage.number()));
    setCounter({stage.event(), 'y'}, std::max(bestStars(stage), stars));
}

// On every fourth stage, the first victory leaves a star to be won.
int starsFor(RoadStage stage) { return stage.stage % 4 || bestStars(stage) ? 3 : 2; }

void beat(RoadStage stage) {
    // Must be read before clear(), which stores the stars. Afterwards a first victory on a fourth
    // stage would already look like a repeated one and show 3 stars instead of 2.
    const int stars = starsFor(stage);
    clear(stage, stars);
    const Value result = stage.row()["rewards"];
    std::vector<Reward> rewards = rewardsIn(result["items"]);
    rewards.push_back({coins, result["money"].num()});
    rewards.push_back({experience, result["exp"].num()});
    win({.event = stage.event(), .map = stage.event()}, rewards);
    msgChange("HandleMessageSceneMonstersCleanNotify");
    notifyFunction(FuncProp::pop_settle_ui, 0, stars);
}

void march(RoadStage stage) {
    const std::int64_t minions = minionsOfStage(stage);
    // Each kill gets its own timer, counted from the start of the march. With 10 minions the kills
    // come after 0.5 to 5 seconds, and the boss falls after 5.5. The scene property is set to the
    // running total, not increased by one.
    for (int kill = 1; kill <= minions; ++kill)
        whileOnMap(kill * killSeconds, [kill] { setSceneProp(SceneProp::kill_monster_cnt, kill); });
    fight((minions + 1) * killSeconds, [stage](int) {
        setSceneProp(SceneProp::kill_boss_cnt, stage.row()["allMonsters"]["boss"].length());
        beat(stage);
    });
}

void payStamina(RoadStage stage) {
    spend(EntityProp::attr_physical_power, stage.row()["reqpower"].num(), Refused::NoTimesLeft);
}

void enter(const Request& request) {
    const RoadStage stage = RoadStage::ofEvent(request.x);
    // Admits the stages cleared so far and the next one: after 4 cleared stages, number 5 is the
    // highest allowed. After 30 it stays at 30, because of the cap.
    require(stage.number() <= std::min<std::int64_t>(clearedStages() + 1, stagesWithMaps),
            Error::NotEnoughLevel);
    require(eventCounter(stage.event()).x < gdEventData[stage.event()]["datax"].num(), Refused::NoTimesLeft);
    // Comes after the checks on progress and entries, so a refused request costs no stamina. The
    // entry is counted once the stamina has been paid.
    payStamina(stage);
    addCounter({stage.event()});
    closeScreen("DominateRoadPanel");
    enterEvent(stage.event());
}

// Registers the rules of all stages while the program's static objects are built. Each map's
// callback keeps its own copy of the stage, since the loop variable is gone by the time somebody
// enters.
struct Stages {
    Stages() {
        for (int number = 1; number <= roadChapters * stagesOfChapter; ++number) {
            const RoadStage stage = RoadStage::ofNumber(number);
            EntryRule(stage.event(), enter);
            if (number > stagesWithMaps) continue;
            MapRule({.map = stage.event(),
                     .event = stage.event(),
                     .seconds = stageSeconds,
                     .screens = {"DominateTipsTwo"},
                     .entered = [stage] { march(stage); }});
        }
    }
} const stages;

const RoleData stamina([](Host&) { setProp(EntityProp::attr_physical_power, 100); });

const FunctionRule sweeps(FuncProp::zzzl_saodang, [](const Request& request) {
    const RoadStage stage{static_cast<int>(request.x), static_cast<int>(request.y)};
    // A sweep skips the fight, so it asks for a stage that has already been won with all three
    // stars.
    require(bestStars(stage) == 3, Refused::NothingToClaim);
    require(eventCounter(EID::zzzl_sd).x < sweepsOfRoad(), Refused::NoTimesLeft);
    // The limits are checked before the tokens are taken, and the sweep is counted after payment.
    pay(sweepToken, tokensOfSweep);
    addCounter({EID::zzzl_sd});
    const std::vector<Reward> items = rewardsIn(stage.row()["levelReward"]);
    giveRewards(items);
    sendItemList(items);
});

const FunctionRule boxes(FuncProp::get_zzzl_gift, [](const Request& request) {
    // A request for any kind other than ForStages is treated as one for a star box.
    const bool forStages = request.x == RoadBox::ForStages;
    const RoadBox box{forStages ? RoadBox::ForStages : RoadBox::ForStars, static_cast<int>(request.y),
                      static_cast<int>(request.z)};
    require(box.state() != RoadBox::Locked, Refused::NothingToClaim);
    // The two kinds of box mark their claimed tiers in separate counters, y for stages and z for
    // stars, so that equal tiers don't block each other. The mark is set before the items are
    // given.
    claimTier(Counter{EID::zzzl, forStages ? 'y' : 'z'}, box.tier());
    giveRewards(itemsOfRoadGift(giftOfRoadBox(box)));
});

void advance(Host&) {
    for (int number = 1; number <= 7; ++number) {
        const RoadStage stage = RoadStage::ofNumber(number);
        // The stars are worked out before clear() stores them, as in beat(). Running this step
        // again therefore gives the third star to a stage whose first victory left it out.
        clear(stage, starsFor(stage));
    }
}

void lose(Host& host) {
    host.enterMap(MapID::zzzl1);
    // The first value tells the outcome: 1 here for a defeat, 0 in beat() for a victory, where the
    // stars follow.
    notifyFunction(FuncProp::pop_settle_ui, 1);
    leaveInstance();
}

// The panel has no button and covers everything, the drawer too.
void showBarePanel(Host& host) {
    // The scene is attached directly, without going through a stage, so the tap handler is what
    // lets the user get rid of it. The handler refers to the panel itself.
    Screen& panel = *host.attach(loadScene("DominateRoadBarrierPanel"));
    panel.layout().onTap([&panel] { panel.close(); });
}

const DrawerRow rows[] = {{"主宰之路", "已通七关", advance},
                          {"主宰之路", "挑战失败", lose},
                          {"主宰之路", "关卡底板", showBarePanel, "DominateRoadBarrierPanel"}};

// Most ways build on the way to another screen, so a changed step affects those behind it. The
// final wait of 6 seconds has to outlast march(): up to 10 minions fit, as the boss then falls
// after 5.5 seconds. More minions or a larger killSeconds need a longer wait.
const Way ways[] = {{"DominateRoadPanel", {advance, way::tap("function23")}},
                    {"DominateRoadBarrier", {way::to("DominateRoadPanel"), way::tap("boss3")}},
                    {"DominateRoadSettlementPanel", {way::to("DominateRoadBarrier"), way::tap("Button_sd")}},
                    {"DominateTipsOne", {way::to("DominateRoadPanel"), way::tap("Button_box1")}},
                    {"DominateTipsTwo", {way::to("DominateRoadBarrier"), way::tap("Button_go")}},
                    {"DominateRoadResultPanel", {way::to("DominateTipsTwo"), way::wait(6)}}};

} // namespace

void CommonFunc::hideAllPanels() {
    Host::current().called("hideAllPanels");
    Host::current().hideAll();
}
