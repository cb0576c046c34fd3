/*
 * Acts out what a player does in a day and checks that it moves the counters behind daily tasks,
 * first-days goals and achievements. The two large tables pair steps with the counters they must
 * raise, and checkCounts plays each row in a Game of its own, comparing the numbers before and
 * after. Steps act on game.host in the order written, which matters because a tap needs the screen
 * that an earlier step opened. The remaining tests take single cases: chests, refused requests,
 * totals and honour.
 */
#include "forge/forge.h"
#include "play.h"

#include "core/honour.h"
#include "core/scene_func.h"
#include "core/social_func.h"
#include "host/desk/drawer.h"
#include "host/desk/way.h"
#include "host/sample/daily_activities.h"
#include "host/sample/players.h"
#include "host/sample/server.h"

using namespace EntityProp;
using namespace way;

namespace {

// One row of a table: the steps to play, the tasks whose counters must rise, and optionally one
// property that must rise too. A goal of 0 means that no property is watched.
struct Deed {
    std::vector<Step> steps;
    std::vector<int> tasks;
    int goal = 0; // a property

    // The first number is the goal's value, or 0 without a goal, and the tasks follow in their
    // order. This fixed layout lets two snapshots be compared index by index.
    std::vector<std::int64_t> progress() const {
        std::vector<std::int64_t> numbers{goal ? HeroData::getProp(goal) : 0};
        for (const int task : tasks) numbers.push_back(eventCounter(task).x);
        return numbers;
    }
};

void checkCounts(const std::vector<Deed>& deeds) {
    for (const Deed& deed : deeds) {
        // The distance from the first element is the row's index, which identifies the failing
        // deed.
        CAPTURE(&deed - deeds.data());
        Game game;
        game.host.answers = true;
        // Rebirths, ingots and tickets are handed out before the first snapshot, so that anything
        // the preparation itself moves isn't credited to the deed.
        setProps({{attr_reborn, 2}, {attr_gold, 100000}});
        for (const int ticket : {51035, 51044}) game.give(ticket);
        const std::vector<std::int64_t> before = deed.progress();
        for (const Step& step : deed.steps) step(game.host);
        game.wait(0.5);
        const std::vector<std::int64_t> after = deed.progress();
        // Without a goal the first number is 0 in both snapshots, and 0 > 0 would fail, so the
        // loop starts at 1. The shopping row thus compares only its task; the friend row, which
        // has a goal and no tasks, compares only index 0.
        for (std::size_t i = deed.goal ? 0 : 1; i < after.size(); ++i) CHECK(after[i] > before[i]);
    }
}

// Runs between opening the panel and tapping its button. front() needs at least one copy, so the
// sample role has to own the item.
void chooseBangle(Host&) { throwIn(copiesOf(105060).front()); }
void chooseMedal(Host&) { throwIn(copiesOf(43103).front()); }
// Index 12 needs at least thirteen sample players.
void befriendAnother(Host&) { CommonFunc::addfriend(samplePlayers()[12].pid, ""); }
void goToFrostTerrace(Host&) { SceneFunc::teleportToMap(1008); } // where three bosses live

} // namespace

TEST_CASE("what the player does counts for the day's tasks and the goals of the first days") {
    // An empty {} in second place means that the deed counts for no task, only for the property
    // after it. Waits inside a row give a crossing or a building boss time before the next step or
    // the final snapshot.
    checkCounts({
        {{to("ShopPanel"), tap("Button_buy_1"), tap("Key_OK")}, {Task::Shopping}},
        {{to("RecyclePanel"), tap("Button_Reward")}, {Task::Recycling}},
        {{to("GuildDonatePanel"), tap("Button_plus1"), tap("Button_donateover")}, {Task::Donation}},
        {{to("CombinationPanel"), chooseBangle, tap("Button_equip_comb")},
         {Task::Composition},
         attr_qrmb_merge_equip_data},
        {{to("ShiErshengxHecPanel"), chooseMedal, tap("Button_285")}, {Task::Composition}},
        {{drawer("镖车送达")}, {}, attr_qrmb_yabiao_data},
        {{befriendAnother}, {}, attr_qrmb_friend_data},
        {{to("TipsDubuPanel"), tap("Button_go")}, {Task::Peerless}},
        {{to("TipsHundunPanel"), tap("Button_go")}, {Task::ChaosCorridor, Task::MoreChaosCorridor}},
        {{to("TipsJiqingPanel"), tap("Button_go")}, {Task::Brawl}},
        {{to("TipsNuZhanLingZhuPanel"), tap("Button_enter")}, {Task::LordSlaying}},
        {{to("TianxiadiyiPanel"), tap("Button_go")}, {Task::FirstUnderHeaven}},
        {{to("TipsShiWangDianPanel"), tap("Button_go")}, {Task::GhoulHall}},
        {{to("TipsMayaPanel"), tap("Button_go")}, {Task::MayaPalace}},
        {{to("TipsLinZhuShenDianPanel"), tap("Button_50")}, {Task::LordTemple}},
        {{to("TipsCangqiongPanel"), tap("Button_go")}, {Task::SkyIsland}},
        {{to("CangQiongDaoPanel"), tap("Button_cangqiong"), wait(2)}, {Task::SkyIsland}},
        {{to("DominateRoadBarrier"), tap("Button_go")}, {Task::DominateRoad}},
        {{to("TipsGongChengMiDaoPanel"), tap("Button_2")}, {Task::GuildActivity}},
        {{to("GuildBuildingBossInstance"), tap("Button_Open"), way::wait(1), tap("Button_Open"),
          way::wait(1)},
         {Task::GuildActivity}},
    });
}

TEST_CASE("a victory counts for the tasks that ask for one") {
    // Seconds allowed for one fight. Rows with more to kill take multiples: 2 * 9 = 18 for the
    // elites, 3 * 9 = 27 for the terrace with its three bosses.
    constexpr double fight = 9;
    checkCounts({
        {{to("TipsChuangguanPanel"), tap("Button_go"), wait(fight)},
         {Task::TreasureTrial, Task::MoreTreasureTrials}},
        {{to("TipsAllJieBiaoPanel"), tap("Button_YB"), wait(fight)}, {Task::CartRobbery}},
        {{to("OQ_jinzhuPanel"), tap("btn_goto"), wait(fight)}, {Task::GoldenPigs, Task::MoreGoldenPigs}},
        {{to("FubenRewardPanel"), tap("Button_accept")}, {Task::Materials, Task::MoreMaterials}},
        {{to("ShiZiMiGongenterTips"), tap("Button_down2")}, {Task::CrossMaze}},
        {{to("PersonBossPanel"), wait(fight)}, {Task::PersonalBoss}, attr_qrmb_boss_data},
        {{to("FengmoguReward")}, {}, attr_qrmb_boss_data},
        {{to("zhuanshengshendianPanel"), tap("Button_go"), wait(fight)},
         {Task::TempleBoss},
         attr_qrmb_boss_data},
        {{to("lingxiaotaPanel"), tap("Button_go"), wait(fight)}, {Task::SkyTowerBoss}, attr_qrmb_boss_data},
        {{to("BossPanel"), tap("Button_Teleport1"), wait(fight)}, {Task::FieldBoss}, attr_qrmb_boss_data},
        {{to("BossPanel"), goToFrostTerrace, wait(3 * fight)},
         {Task::DarkPalaceBoss, Task::PavilionBoss, Task::SkyTowerBoss},
         attr_qrmb_boss_data},
        {{to("BossPanel"), tap("Button_Elite"), tap("Boss_Go"), wait(2 * fight)},
         {Task::Elites},
         attr_qrmb_elite_monster_data},
    });
}

TEST_CASE("half an hour online completes a task, and its points open a chest") {
    const char* board = "EveryDayActivePanel";
    Game game;
    game.host.answers = true;
    setProp(attr_reborn, 0);
    // Starts just short of the chest: the finished online task lifts the 55 points to the 60 that
    // the label shows below.
    setCounter({EID::gfmrhyd}, 55);
    game.reach(board);
    game.wait(1);
    // The same node is checked now and tapped half an hour later, so the row has to survive the
    // list's refreshes. The final check looks the row up anew.
    Node& chest = *rowOf(game, board, "ListView_reward", 3).seek("Button_get");
    CHECK_FALSE(dynamic_cast<Button&>(chest).isTouchable());
    game.host.step(30 * 60);
    game.wait(1);
    CHECK(columnOf(game, board, "ListView_activetask", "Label_taskname").at(22) == "在线奖励");
    CHECK(game.text(board, "Label_activebarnum") == "60/800");
    play(game, chest);
    CHECK(rowOf(game, board, "ListView_reward", 3).seek("Image_hasget")->isShown());
}

TEST_CASE("a refused request, and what a player without a rebirth can't see, count for no task") {
    Game game;
    game.host.answers = true;
    // Without ingots the purchase is refused, and a refused request must not count.
    setProp(attr_gold, 0);
    serve(Message(Network::MsgBuyItemInShopRequest).int32(1).int32(51008).int32(1));
    CHECK(eventCounter(Task::Shopping).x == 0);
    // A single entry moves only the first counter, as this role has no rebirth. In the table
    // above, where the role has two, entering the corridor raises both.
    serve(Message(Network::MsgClickNPCFunctionScriptRequest).int32(2003).int32(1));
    CHECK(eventCounter(Task::ChaosCorridor).x == 1);
    CHECK(eventCounter(Task::MoreChaosCorridor).x == 0);
    // The role is dead when it asks to cross, so the request must not count for the island task.
    game.host.die("狼");
    serve(Message(Network::MsgGetCrossInfoReq).int64(HeroData::getPID()));
    CHECK(eventCounter(Task::SkyIsland).x == 0);
}

TEST_CASE("killed monsters and gained coins lead to achievements") {
    Game game;
    game.host.answers = true;
    const auto count = [](int achievement) { return eventCounter(achievement).x; };
    constexpr int kills = 10853, tenThousandCoins = 10854;
    // Both numbers are noted because one kill feeds two counters: the achievement and the
    // first-days goal each have to grow by the same ten.
    const std::int64_t before = count(kills), goal = HeroData::getProp(attr_qrmb_normal_monster_data);
    for (const Step& step : {to("cailiaotips"), way::wait(7)}) step(game.host);
    CHECK(count(kills) == before + 10);
    CHECK(HeroData::getProp(attr_qrmb_normal_monster_data) == goal + 10);
    // Remainders carry over: 7000 + 14000 = 21000 coins contain ten thousand twice. Counted
    // separately, the two rewards would give only 0 + 1 = 1.
    giveReward({coins, 7000});
    giveReward({coins, 14000});
    CHECK(count(tenThousandCoins) == 2);
}

TEST_CASE("a daily task that promises honour gives it") {
    // Not used by name, but the globals below work on the state it sets up, so it has to live
    // until the end of the test.
    const Game game;
    int tasks = 0;
    for (const Key& task : gdEventData.value().keys()) {
        // Picks tasks by the exact text of their reward, so a reworded description drops out of
        // the loop.
        if (gdEventData[task]["desConfig"] != "奖励：荣誉") continue;
        CAPTURE(gdEventData[task]["name"].text());
        const std::int64_t before = CommonFunc::getheroHonour();
        completeTask(static_cast<int>(task.number()));
        CHECK(CommonFunc::getheroHonour() > before);
        ++tasks;
    }
    // Guards the loop: if the filter matched nothing, no check inside would run and the test would
    // pass empty.
    CHECK(tasks == 7);
}
