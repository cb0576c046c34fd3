/*
 * Walks through the dominate road: its map of chapters, the popup of a stage, the display during
 * the fight, and the result and reward screens. Most tests open the map or enter a stage directly,
 * then follow the buttons from screen to screen and check where the player ends up. Stage numbers
 * start at 1040 and also choose the chapter at which the map opens. The chapter shown last and the
 * state of the result screen outlive a single screen, so several tests close and reopen screens to
 * check what was kept.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/activity/instances.h"
#include "logic/activity/road_rewards.h"
#include "logic/runtime/router.h"
#include "logic/state/shared_state.h"

namespace {

constexpr const char *road = "DominateRoadPanel", *popup = "DominateRoadBarrier",
                     *display = "DominateTipsTwo", *result = "DominateRoadResultPanel",
                     *tip = "DominateTipsOne";

// Reads the chapter from the 15th character of the picture's name: '6' - '0' gives 6. This works
// for one digit only, and at() throws if the name is shorter.
int chapterShown(Game& game) { return game.widget<Image>(road, "Label_JJ_0").picture().at(14) - '0'; }

// One complete gesture from x = 500: with dx = -80 the finger moves to 420 and is lifted there. A
// negative dx asks for the next chapter, a positive one for the previous.
void swipe(Game& game, float dx) {
    game.host.stage.touch(TouchPhase::Began, {500, 530});
    for (const TouchPhase phase : {TouchPhase::Moved, TouchPhase::Ended})
        game.host.stage.touch(phase, {500 + dx, 530});
}

} // namespace

TEST_CASE("clearing a stage of the dominate road leads to the next one and unlocks it on the map") {
    Game game;
    game.host.answers = true;
    game.open(road);
    CHECK(game.widget<Image>(road, "boss2").picture() == "dominate_icon2.png");
    CHECK_FALSE(game.isShown(road, "boss3"));
    game.tap(road, "boss1");
    // Drops earlier requests, so that sent() below can only report the one for the stage.
    game.allSent();
    game.tap(popup, "Button_go");
    CHECK(game.sent() == instanceRequest(1040));
    game.wait(1.4);
    // The kills and the clock are compared as exact text, so the 1.4 seconds are tied to the pace
    // of the simulated fight.
    CHECK(game.text(display, "zzzl_namre_1") == "击杀小怪(2/6)");
    CHECK(game.text(display, "zzzl_namre_1_2") == "剩余时间：00:04:59");
    game.wait(2.5);
    CHECK(game.isShown(display, "img_tongguan"));
    // 万 stands for ten thousand, so 1.5万 is 15000, while exactly 10000 is still written in digits.
    CHECK(game.text(result, "Label_25") == "1.5万");
    CHECK(game.text(result, "Label_26") == "10000");
    // The third star comes in late: it has to be missing at first and present 1.2 seconds later.
    CHECK_FALSE(game.isShown(result, "star3"));
    game.wait(1.2);
    CHECK(game.isShown(result, "star3"));

    game.tap(result, "Button_30_2");
    game.wait(1);
    CHECK(game.role.map == 1041);
    CHECK_FALSE(game.isOpen(road));
    game.wait(4);
    game.tap(result, "Button_30_1");
    game.tap(display, "Button_79");
    game.wait(0.5);
    // Two cleared stages have unlocked the third. It can be opened now but not swept, because it
    // hasn't been cleared itself.
    game.tap(road, "boss3");
    CHECK_FALSE(game.isShown(popup, "Button_sd"));
}

TEST_CASE("a player who leaves a stage for an NPC sees only the NPC's dialog") {
    Game game;
    game.host.enterMap(1040);
    game.host.goToNpc(2001);
    CHECK(game.isOpen("TipsChuangguanPanel"));
    CHECK_FALSE(game.isOpen(road));
}

TEST_CASE("a star turns grey when its time has run out") {
    Game game;
    game.host.enterMap(1040);
    // Just past the limit of the third star, while the second still has time left.
    game.wait(62);
    CHECK(game.widget<Widget>(display, "star3").isGrey());
    CHECK_FALSE(game.widget<Widget>(display, "star2").isGrey());
}

TEST_CASE("a sweep shows its rewards, is paid for once, and is refused without enough tokens") {
    Game game;
    game.host.answers = true;
    game.reach(popup);
    game.tap(popup, "Button_sd");
    // The second tap comes before any time has passed and must not send, or pay for, another
    // sweep.
    game.tap(popup, "Button_sd");
    CHECK(game.allSent().size() == 1);
    game.wait(0.5);
    CHECK(game.isShown("DominateRoadSettlementPanel", "box2"));
    game.tap("DominateRoadSettlementPanel", "yes");
    CHECK(game.text(road, "cost") == "5");
    game.takeNotes();
    game.tap(popup, "Button_sd");
    CHECK(game.takeNotes() == std::vector<std::string>{"扫荡令不足 "});
}

TEST_CASE("a reward box can still be claimed after a refusal, and its items fly off once it is") {
    Game game;
    game.reach(tip);
    // The refusal is delivered by hand while automatic answers are off. Only then are they
    // switched on, so that the tap below can be granted.
    game.refuse(FuncProp::get_zzzl_gift, Error::NotEnoughLevel);
    game.host.answers = true;
    game.tap(tip, "Button_get");
    game.wait(0.5);
    CHECK_FALSE(game.isOpen(tip));
    CHECK(game.isShown(road, "FlyingItem"));
    CHECK_FALSE(game.isShown(road, "Button_box1"));
    game.tap(road, "Button_box3");
    CHECK(game.text(tip, "Label_9") == "打通10关可领取奖励");
    CHECK(itemsOfRoadGift(363).front() == Reward{101080, 1, true});
}

TEST_CASE("the answer for one reward box flies its items, and leaves the tip of the next one open") {
    Game game;
    // Leaves the second box without items, so a flying item can only come from the first. The
    // object needs a name, as a temporary would be destroyed at the end of this statement.
    const Rows emptySecondBox("gdGiftPacks", "[362] = { items = {} }");
    setCounter({EID::zzzl}, 10);
    game.open(road, 1040);
    game.tap(road, "Button_box1");
    game.tap(tip, "Button_get");
    game.host.screen(tip)->close();
    game.tap(road, "Button_box2");
    game.tap(tip, "Button_get");
    // Two requests are waiting by now. The first answer belongs to the box whose tip is already
    // closed, so the open tip has to stay; the second answer closes it.
    game.succeed(FuncProp::get_zzzl_gift);
    CHECK(game.isOpen(tip));
    CHECK(game.isShown(road, "FlyingItem"));
    game.succeed(FuncProp::get_zzzl_gift);
    CHECK_FALSE(game.isOpen(tip));
}

TEST_CASE("the dominate road opens at the requested chapter, and can't be swiped past the last open one") {
    Game game;
    setCounter({EID::zzzl}, 10);
    // Stage 1092 lies in chapter 6, beyond the last open one, so the map shows it on request but a
    // swipe can't lead any further.
    game.open(road, 1040 + 52);
    swipe(game, -80);
    CHECK(chapterShown(game) == 6);
    game.tap(road, "Button_165");
    game.open(road, 2004); // no stage has this number, so the saved page is shown
    CHECK(chapterShown(game) == 6);
    game.tap(road, "Button_165");
    game.open(road, 1040);
    // Starts in chapter 1. A swipe of 30 to the right changes nothing, 5 to the left is enough for
    // chapter 2, and 80 more to the left stops there, as it is the last open one. Going back takes
    // 50: 49 stays in chapter 2, 50 leads to chapter 1, and another 50 has nowhere to go.
    for (const auto& [dx, chapter] : {std::pair{30, 1}, {-5, 2}, {-80, 2}, {49, 2}, {50, 1}, {50, 1}}) {
        swipe(game, dx);
        CHECK(chapterShown(game) == chapter);
    }
}

TEST_CASE("after a stage the dominate road opens at the chapter that was shown last") {
    Game game;
    setCounter({EID::zzzl}, 10);
    game.open(road, 1040);
    game.tap(road, "Button_165");
    game.open(road);
    swipe(game, -80);
    // This way out bypasses the map's own close button, so the page has to be remembered here too.
    closeScreen(road); // as the core does when the player enters a stage
    game.open(road);
    CHECK(chapterShown(game) == 2);
}

TEST_CASE("the failure screen closes by itself, and a second, empty one doesn't mark it as closed") {
    Game game;
    game.open(result, 1);
    CHECK_FALSE(game.isShown(result, "Button_30_2"));
    // A second copy of the scene, attached without any result and closed at once. Its closing must
    // not clear the flag that belongs to the screen still open.
    game.attach(loadScene(result))->close();
    CHECK(sharedState->g_is_DominateData.isOpenResult);
    // The countdown has reached zero by now, yet the screen is still there; it closes within the
    // following second.
    game.wait(10.5);
    CHECK(game.text(result, "Label_28") == "0s");
    game.wait(1);
    CHECK_FALSE(sharedState->g_is_DominateData.isOpenResult);
}

TEST_CASE("leaving a lost stage keeps the modal layers of other windows counted") {
    Game game;
    game.open("BossPanel");
    game.open(result, 1);
    game.tap(result, "Button_29");
    CHECK(game.isOpen("ShopPanel"));
    // One layer each for BossPanel and ShopPanel. A closing result screen that cleared the whole
    // count, and not just its own layer, would leave too few.
    CHECK(g_get_doublepanel() == 2);
}

TEST_CASE("a lost stage leads to the assistant or the shop") {
    for (const auto& [button, screen] :
         {std::pair{"Button_28", "SmallAssistant"}, {"Button_29", "ShopPanel"}}) {
        Game game;
        game.host.answers = true;
        game.host.enterMap(1040);
        // Announces the lost stage, so that the result screen is there once the display has been
        // left.
        notifyFunction(FuncProp::pop_settle_ui, 1);
        game.tap(display, "Button_79");
        game.wait(0.5);
        game.tap(result, button);
        game.wait(0.5);
        CHECK_FALSE(game.isOpen(result));
        CHECK(game.isOpen(screen));
    }
}

TEST_CASE("the dominate road doesn't take an NPC's id for a stage, and closes with the NPC's dialog") {
    Game game;
    // 1065 = 1040 + 25 falls among the stage numbers, so mistaking it for a stage would open a
    // later chapter than the expected first.
    const Rows npcs("gdNPC", "[1065] = { nFunction = { { ntype = 9, nfunc = 40 } } }");
    game.host.touchNpc(1065);
    CHECK(chapterShown(game) == 1);
    game.tap(road, "Button_165");
    CHECK(game.host.screens.children().empty());
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("what the player lacks for a stage is red until there is enough of it") {
    using EntityProp::attr_physical_power;
    // Each case names a label and two callbacks, one that uses up what the stage needs and one
    // that gives it back. They capture nothing and work on globals, so they apply to whichever
    // Game is alive when they are called.
    const struct {
        const char* label;
        Callback use, get;
    } cases[] = {
        {"Label_44", [] { setProp(attr_physical_power, 0); }, [] { setProp(attr_physical_power, 100); }},
        {"num", [] { takeItem(sweepToken, 15); }, [] { giveItem(sweepToken, 15); }},
        {"Label_sweeps", [] { setCounter({EID::zzzl_sd}, 99); }, [] { setCounter({EID::zzzl_sd}, 0); }},
        {"Label_challenges", [] { setCounter({1042}, 99); }, [] { setCounter({1042}, 0); }}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.label));
        Game game;
        game.reach(popup);
        Node& holder = std::string(is.label) == "Label_44" ? game.widget<Node>(popup, "Button_go")
                                                           : game.widget<Node>(popup, "Panel_Root");
        // Lets the popup refresh before it looks the label up again, so a rebuilt label is read
        // correctly.
        const auto colour = [&] {
            game.wait(0.1);
            return holder.seek(is.label)->colour();
        };
        // Serves as the reference, so no colour value is written down here. The sample role
        // therefore has to start with enough of everything in the table.
        const Colour enough = colour();
        is.use();
        CHECK(colour() != enough);
        is.get();
        CHECK(colour() == enough);
    }
}
