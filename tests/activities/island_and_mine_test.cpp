/*
 * Plays through the island, fishing, treasure box, bonfire, mine and timed bar screens in a
 * simulated client, then checks what the player sees, what the client sends and which state is
 * left behind. A test builds its own Game, brings up a screen with reach or open, and then
 * alternates taps with wait, because animations, walking and refreshes move only with game time.
 * Tests that set host.answers expect replies without further help; the others deliver the server's
 * messages by hand through calls such as succeed, serve or msgChange. Properties, counters and
 * sharedState are reached through globals, so the Game has to exist before they are set.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/items.h"
#include "host/desk/drawer.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/activity/island.h"
#include "logic/enums.h"
#include "logic/items/storage_items.h"
#include "logic/quests/quest_lines.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "play.h"

using namespace EntityProp;

namespace {

constexpr const char *island = "CangQiongDaoPanel", *loading = "CangQiongDaoLoadingPanel",
                     *fishing = "CangqiongFishPanel", *fishBar = "CangqiongdaoFishProgressbar",
                     *digging = "DigminePanel", *mine = "MineLeftTips";

} // namespace

TEST_CASE("the player crosses to the island and comes home again") {
    Game game;
    game.host.answers = true;
    // Puts the start of the world 9 * 24 * 3600 = 777600 seconds before the current world time,
    // which makes the world nine days old before any screen is opened.
    gdvorlen::set_data("activity", "world_begin_time", CommonFunc::getWorldTime() - 9 * 24 * 3600);
    game.wait(5);
    press(game, "ActivityTopPanel", "Button_Activity26", 0.5);
    press(game, island, "Button_cangqiong", 0.5);
    // The loading screen lives only briefly: its text is read half a second after the tap, and
    // four seconds later it has to be gone, with the role on map 120.
    CHECK(game.text(loading, "Label_5") == "正在前往苍穹岛");
    game.wait(4);
    CHECK_FALSE(game.isOpen(loading));
    CHECK(game.role.map == 120);
    press(game, "ActivityTopPanel", "Button_Activity26", 0.5);
    press(game, island, "Button_cangqiong_0", 0.5);
    CHECK(game.role.map == 2);
    CHECK_FALSE(game.isOpen(island));
    CHECK_FALSE(game.isOpen(fishing));
    CHECK_FALSE(game.isOpen("CangqiongtaskItem"));
}

TEST_CASE("a quest that leads away from the island, or back to it, also changes the server") {
    Game game;
    // Button_Activity1 tells the two servers apart: it is hidden on the island and shown away from
    // it. Asking also moves game time on by 1.1 seconds, so the call is no mere query.
    const auto hasAllIcons = [&game] {
        game.wait(1.1);
        return game.isShown("ActivityTopPanel", "Button_Activity1");
    };
    // Scrolls the tracker first, since an entry further down, like quest9, has to be in view
    // before it can be tapped. The cast is to a reference, so it throws if the tracker is not a
    // ListView. The final tap clears away the window that the quest opened.
    const auto follow = [&game](const char* quest, float scrolled) {
        dynamic_cast<ListView&>(*game.host.interface.seek("Tracker")).scrollTo({0, scrolled});
        way::tap(quest)(game.host);
        game.wait(0.3);
        way::tap("Button_Close")(game.host);
    };
    game.reach(fishing);
    CHECK_FALSE(hasAllIcons());
    game.host.answers = true;
    follow("quest1", 0);
    CHECK(hasAllIcons());
    follow("quest9", 999);
    CHECK_FALSE(hasAllIcons());
}

TEST_CASE("a refused or failed crossing to another server doesn't leave the client loading") {
    Game game;
    game.open(island);
    // A market state of 1 turns the tap into a note and must leave the loading flag untouched.
    // After the reset to 0 the same tap does set the flag, which shows that the first check tested
    // the refusal and not a dead button.
    setProp(attr_market_state, 1);
    game.tap(island, "Button_cangqiong");
    CHECK(game.takeNotes() == Texts{"摆摊时无法进入跨服!"});
    CHECK_FALSE(sharedState->isLoadingCrossServer);
    setProp(attr_market_state, 0);
    game.tap(island, "Button_cangqiong");
    CHECK(sharedState->isLoadingCrossServer);
    // Nothing answers by itself in this test, so the failure is raised as an event. It has to undo
    // both halves of the loading state, the flag and the screen.
    g_dispatcherEvent("msg_finish", "HandleMessageGetCrossInfoFailed", "");
    CHECK_FALSE(sharedState->isLoadingCrossServer);
    CHECK_FALSE(game.isOpen(loading));
}

TEST_CASE("the loading screen closes when the player arrives on the other server") {
    Game game;
    game.open(island);
    game.tap(island, "Button_cangqiong");
    game.enterCrossServer();
    // Entering the other server is followed by the event for its world data, and the screen then
    // gets 2.1 seconds to close.
    g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "");
    game.wait(2.1);
    CHECK_FALSE(game.isOpen(loading));
    CHECK_FALSE(sharedState->isLoadingCrossServer);
}

TEST_CASE("after fishing the role holds its weapon again, even if its equipment was updated meanwhile") {
    Game game;
    game.host.answers = true;
    game.reach(fishing);
    // Read before the first cast, because the role shows a different weapon while it fishes.
    const std::int64_t weapon = CommonFunc::getDressId(HeroModelType::Type_Weapon);
    press(game, fishing, "Button_fish", 9);
    // These two conditions guard the final check: if the catch had not begun, or the weapon looked
    // the same, the comparison at the end would hold without proving anything.
    REQUIRE(game.isOpen(fishBar));
    REQUIRE(CommonFunc::getDressId(HeroModelType::Type_Weapon) != weapon);
    // Arrives in the middle of the catch, while the temporary look is on. Handling it must not
    // make that look the one the role returns to.
    msgChange("HandleMessageEntityEquipChangeNotify");
    game.wait(7);
    CHECK(CommonFunc::getDressId(HeroModelType::Type_Weapon) == weapon);
}

TEST_CASE("a weapon that is put on during a catch is shown afterwards, unless a special look covers it") {
    constexpr int sword = 100002, specialLook = 1;
    // Each round gets a fresh Game, so the equipped sword and the look of one round can't leak
    // into the next; CAPTURE names the round if a check fails.
    for (const int covering : {0, specialLook}) {
        CAPTURE(covering);
        Game game;
        game.host.answers = true;
        // Has to be set before the catch begins, so that this is the look which fishing replaces
        // and later brings back.
        game.role.looks[HeroModelType::Type_Weapon] = covering;
        game.reach(fishing);
        press(game, fishing, "Button_fish", 9);
        REQUIRE(game.isOpen(fishBar));
        game.open("BagMainPanel");
        game.use(game.give(sword));
        game.wait(7);
        REQUIRE(gdUserItem.at(ItemPosition::ItemPosition_Equip_Weapon)->sid == sword);
        REQUIRE_FALSE(game.isOpen(fishBar));
        // With covering 0 the expected look is the sword, 100002. With covering 1 it is 1: the
        // sword is equipped, as required above, but stays out of sight.
        CHECK(CommonFunc::getDressId(HeroModelType::Type_Weapon) == (covering ? covering : sword));
    }
}

TEST_CASE("fishing begins at the nearest point, and needs bait") {
    Game game;
    game.host.answers = true;
    game.reach(fishing);
    // Item 70006 is the bait. What is left after this call lasts for one catch, so the first press
    // succeeds and the second tap is refused.
    game.take(70006);
    press(game, fishing, "Button_fish", 9);
    // The role has walked to this cell by itself; the nine seconds of the press cover both the
    // walk and the first third of the bar.
    CHECK(game.role.cell.x == 98);
    CHECK(game.role.cell.y == 65);
    CHECK(game.widget<ProgressBar>(fishBar, "ProgressBar_1").percent() > 30);
    game.wait(7);
    CHECK_FALSE(game.isOpen(fishBar));
    // Throws away the notes of the first catch, so the comparison below sees only the one about
    // missing bait.
    game.takeNotes();
    game.tap(fishing, "Button_fish");
    CHECK(game.takeNotes() == Texts{"鱼饵不足!"});
}

TEST_CASE("the sanctuary is open with a score above its target") {
    Game game;
    game.reach("CangqiongtaskItem");
    game.wait(1.2);
    CHECK(game.text("CangqiongtaskItem", "Label_2") == "圣殿未开启");
    // The score sits in the y part of the counter, and the label catches up only after a wait.
    setCounter({EID::cqsd, 'y'}, 130);
    game.wait(1.2);
    CHECK(game.text("CangqiongtaskItem", "Label_2") == "圣殿已开启");
}

TEST_CASE("opening a treasure box for a price asks first") {
    constexpr const char* reward = "CangqiongdaoTreasureReward";
    Game game;
    game.reach(reward);
    game.tap(reward, "Button_accept2");
    // The tap alone may send nothing. The request leaves once Button_QD confirms the price, and
    // its last number follows the button: 2 for Button_accept2, 1 for Button_accept1.
    CHECK(game.allSent().empty());
    press(game, "FloatPanel", "Button_QD", 0.5);
    CHECK(game.sent() == functionRequest(FuncProp::cross_pickup_treasure_box, 2601, 2));
    CHECK_FALSE(game.isOpen(reward));
}

TEST_CASE("a player with too few ingots for the chosen opening doesn't lose the treasure box") {
    constexpr const char* reward = "CangqiongdaoTreasureReward";
    Game game;
    game.reach(reward);
    // Has to stay below the price of the second opening, or the tap would ask for confirmation
    // instead of leading to the recharge screen.
    setProp(attr_gold, 387);
    game.tap(reward, "Button_accept2");
    CHECK(game.isOpen("RechargePanel"));
    CHECK(game.isOpen(reward));
    CHECK(game.allSent().empty());
}

TEST_CASE("a treasure box can be opened again as soon as the opening of the last one is answered") {
    constexpr const char* reward = "CangqiongdaoTreasureReward";
    Game game;
    game.reach(reward);
    // This opening stays unanswered, as no automatic replies are switched on. The same box is then
    // opened again, and its button has to do nothing until succeed delivers the answer.
    game.tap(reward, "Button_accept1");
    game.open(reward, 2601);
    // Empties the list of the first request, so that the empty list after the next tap speaks for
    // that tap alone.
    game.allSent();
    game.tap(reward, "Button_accept1");
    CHECK(game.isOpen(reward));
    CHECK(game.allSent().empty());
    game.succeed(FuncProp::cross_pickup_treasure_box);
    game.tap(reward, "Button_accept1");
    CHECK(game.sent() == functionRequest(FuncProp::cross_pickup_treasure_box, 2601, 1));
    CHECK_FALSE(game.isOpen(reward));
}

TEST_CASE("the island's NPCs offer the quests and the bonfire's rewards") {
    constexpr const char *fire = "CangqiongFirePanel", *board = "CangqiongQuestPanel";
    Game game;
    game.host.answers = true;
    game.reach(fishing);
    press(game, "CangqiongtaskItem2", "Panel_Root", 0.5);
    press(game, fire, "Button_accept", 0.5);
    CHECK(game.isShown(fire, "Image_hasget_0"));
    // 4 * 498 = 1992 ingots, which have to last for the three purchases in the loop.
    setProp(attr_gold, 4 * 498);
    // The label is read before each purchase, so it shows 3, 2 and 1 here and reaches 0 only after
    // the loop.
    for (const std::string left : {"3", "2", "1"}) {
        CHECK(game.text(fire, "Label_remaincnt") == left);
        press(game, fire, "Button_buy", 0.5);
        press(game, "FloatPanel", "Button_QD", 0.5);
    }
    CHECK(game.text(fire, "Label_remaincnt") == "0");

    game.host.goToNpc(15001);
    press(game, board, "Button_Teleport", 0.5);
    CHECK(game.text(board, "Button_Teleport") == "前往任务");
    // The first press accepted the quest and changed the button's text; this one sends the role
    // off to do it, and the 15 seconds cover the way and the work. Only then can the second visit
    // to the NPC hand the quest in.
    press(game, board, "Button_Teleport", 15);
    game.host.goToNpc(15001);
    game.allSent();
    constexpr int ore = 51001;
    const int before = CommonFunc::getItemCount(ore);
    press(game, board, "Button_56", 0.5);
    CHECK(CommonFunc::getItemCount(ore) == before + 2); // as the board announces
    CHECK(game.sent() == Message(Network::MsgQuestSubmitRequest).int16(QuestProp::line_CangQiong).int16(1));
    CHECK(game.text(board, "Label_RemainCnt") == "4");
    CHECK(game.role.map == 120);
    CHECK_FALSE(game.isShown(board, "Button_56"));
}

TEST_CASE("a power pill from the bonfire fills on the island, also if the player leaves it in between") {
    constexpr int mediumPill = firstPowerPill + 1;
    Game game;
    game.reach(fishing);
    serve(Message(Network::MsgClickNPCFunctionScriptRequest).int32(Island::bonfireNpc).int32(Island::Buy));
    const std::int64_t pill = Items::getItemIID(mediumPill);
    // Looks the pill up by its id at every call, so the value is current even if the item object
    // was replaced when the map changed.
    const auto stored = [pill] { return gdUserItem.byIid(pill)->value(ItemAttribute::Item_KongfuStore); };
    game.wait(5);
    CHECK(stored() > 0);
    // Ten seconds in the city must not complete the pill, while ten more on the island must.
    // Without the check in between, a pill that went on filling everywhere would pass as well.
    game.host.enterMap(2);
    game.wait(10);
    CHECK(stored() < capacityOf(mediumPill));
    game.host.enterMap(120);
    game.wait(10);
    CHECK(stored() == capacityOf(mediumPill));
    CHECK_FALSE(game.isOpen("strengthjadepanel"));
}

TEST_CASE("ore is dug, sold, turned into score and traded") {
    Game game;
    game.host.answers = true;
    // Pays away whatever ore the sample role already holds, so that the amounts below come from
    // this dig alone.
    for (int ore = 51003; ore <= 51007; ++ore) pay(ore, CommonFunc::getItemCount(ore));
    game.reach(mine);
    way::drawer("开始挖矿")(game.host);
    game.wait(13);
    CHECK(game.isOpen("Actstdbprogresspanel"));
    CHECK(game.isOpen("activitybarpanel"));
    CHECK(game.text(digging, "Label_jinbi") == "1500");
    press(game, digging, "Button_131_0", 0.5);
    CHECK(game.text(digging, "Label_jinbi") == "0");
    game.wait(12);
    press(game, mine, "Button_detail", 0.5);
    CHECK(game.text(mine, "mine_score") == "50");
    press(game, mine, "Button_exit", 0.5);
    press(game, "FloatPanel", "Button_QD", 0.5);
    game.wait(1);
    CHECK(game.role.map == 2);
    for (const char* gone : {mine, digging, "Actstdbprogresspanel", "activitybarpanel"})
        CHECK_FALSE(game.isOpen(gone));

    game.reach("KuangDongPanel");
    press(game, "KuangDongPanel", "Button_YB_0_0_0_0_1_0_1", 0.5);
    CHECK(game.text("KuangDongPanel", "Label_Score") == "10");
}

TEST_CASE("while the player digs, other goods keep their price and can be bought back") {
    Game game;
    game.reach(digging);
    const ItemPtr sword = game.give(101080);
    const std::int64_t swords = amountHeld(101080), before = amountHeld(coins),
                       price = gdItems[sword->sid]["price"].num();
    // With a price of 0 both coin checks would hold even if nothing had been sold.
    REQUIRE(price > 0);
    // The item's iid is used again to buy it back, so the sale has to keep it under the same id.
    serve(Message(Network::MsgItemOperationRequestSell).int64(sword->iid).int16(1));
    CHECK(amountHeld(coins) == before + price);
    serve(Message(Network::MsgShopBackBuyItemRequest).int64(sword->iid));
    CHECK(amountHeld(coins) == before);
    CHECK(amountHeld(101080) == swords);
}

TEST_CASE("while the player digs, bag cells and triple yields are counted as they come") {
    // Returns a step that runs later. The property is captured by value because the parameter is
    // gone by then.
    const auto add = [](int property) { return [property](Game&) { addProp(property); }; };
    checkFollows({{digging, "Label_bag", "89", add(attr_bagslot), "90"},
                  {digging, "Label_number", "0", add(attr_mine_triple_times), "1"}});
}

TEST_CASE("new ore ends the fishing bar, but not the ore that the server lists again") {
    Game game;
    constexpr int ore = 51003;
    // The first ore is in the bag before fishing starts. Listing it again with reportItems leaves
    // the amount unchanged and the bar open; only the second ore is a gain, and it closes the bar.
    game.give(ore);
    setProp(attr_in_fishing, 1);
    game.open(fishBar);
    reportItems();
    CHECK(game.isOpen(fishBar));
    game.give(ore);
    CHECK_FALSE(game.isOpen(fishBar));
}

TEST_CASE("a plant is picked once, when its bar is full") {
    Game game;
    game.open("Actstdbprogresspanel", 7);
    // After 4.8 seconds the bar isn't full and nothing may be sent; by 14.8 seconds the request
    // must be out, with the 7 that the panel was opened with.
    game.wait(4.8);
    CHECK(game.allSent().empty());
    game.wait(10);
    CHECK(game.sent() == Message(Network::MsgPickPlantRequest).int32(7));
}

TEST_CASE("the timed bar restarts when its own payout arrives, and is hidden outside its event") {
    Game game;
    game.reach("actbarpanel");
    const auto& bar = game.widget<ProgressBar>("actbarpanel", "ProgressBar_7");
    // Only reason 12095 restarts the bar, to below 5 percent. Reason 1 has to come first: right
    // after a restart the bar would be low anyway.
    for (const int why : {1, 12095}) {
        msgChange("HandleMessageUpdPlayerGoldNotify", 0, 5, 0, why);
        game.wait(0.2);
        CHECK((bar.percent() < 5) == (why == 12095));
    }
    msgChange("HandleMessageUpdPlayerEventInNotify", 0, 1);
    game.wait(2);
    CHECK_FALSE(bar.isShown());
}

TEST_CASE("in the city the timed bar runs only in the worship area, after the main quests") {
    Game game;
    game.open("actbarpanel");
    // Places the role directly on the cell, without walking, and gives the bar 2.1 seconds to
    // notice.
    const auto showsAt = [&](int x, int y) {
        game.role.cell = {x, y};
        game.wait(2.1);
        return game.isShown("actbarpanel", "ProgressBar_7");
    };
    CHECK_FALSE(showsAt(80, 90));
    setQuest(QuestProp::line_Main, {lastMainQuest, QuestProp::state_Submited});
    CHECK(showsAt(80, 90));
    CHECK_FALSE(showsAt(80, 72));
}

TEST_CASE("the timed bar reacts to events again after the digging bar has closed") {
    Game game;
    const Screen& timed = game.reach("actbarpanel");
    Screen* ore = game.open("activitybarpanel", 6);
    REQUIRE(ore);
    // The same message is sent twice, and only the closing of the digging bar lies between. While
    // that bar is open the timed one stays visible; afterwards it has to react and hide.
    msgChange("HandleMessageUpdPlayerEventInNotify", 0, 1);
    CHECK(timed.isVisible());
    ore->close();
    msgChange("HandleMessageUpdPlayerEventInNotify", 0, 1);
    CHECK_FALSE(timed.isVisible());
}
