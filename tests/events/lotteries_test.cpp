/*
 * Plays the games of chance, the rankings and the sign-in of the events through their screens, as
 * a player would. A helper derived from Game opens one screen with enough gold and offers short
 * ways to press, read and look up its parts. Its flag decides who answers requests: the sample
 * server, or the test, which then refuses, grants or reports results by hand to reach states
 * between request and answer. Many cases depend on that order: a draw is granted, its animation
 * runs, and only then is the prize collected. Waits are therefore chosen to end inside or after an
 * animation.
 */
#include "page.h"

#include "core/common_func.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/events/event_counter.h"
#include "logic/events/open_server_events.h"
#include "logic/role/five_element.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "value/text.h"

using namespace EntityProp;
using namespace FuncProp;

namespace {

// A screen that was opened the way players open it. The sample server answers, or else the test itself does.
struct At : Game {
    // The gold is set before the screen opens, so its first drawing already shows it. Whether the
    // server answers is decided afterwards.
    At(const char* file, bool answers) : screen(file) {
        setProp(attr_gold, 5000);
        reach(screen);
        host.answers = answers;
    }
    // The wait leaves time for an answer or an animation. Longer ones are passed where a wheel or
    // a piece has to come to rest.
    void press(const char* name, double thenWait = 0.5) {
        tap(screen, name);
        wait(thenWait);
    }
    Node& part(const char* name) { return widget<Node>(screen, name); }
    std::string says(const char* label) { return Page::textOf(&part(label)); }
    bool shows(const char* name) { return isShown(screen, name); }
    const std::vector<NodePtr>& rows(const char* list) { return widget<ListView>(screen, list).items(); }
    // Expects the question after the tap and agrees to it by the text of its button. It doesn't
    // fit once the player has switched the question off.
    void smash(const char* egg) {
        press(egg);
        way::tap("砸开")(host);
        wait(0.5);
    }
    // Keeps the pointer and not a copy of the text, so the name must outlive the object, as a
    // literal does.
    const char* const screen;
};

} // namespace

TEST_CASE("smashing an egg shows its prize and raises the score, and a new round reveals the other eggs") {
    At game("OY_zajindan", true);
    game.smash("zhengdan_2");
    CHECK(game.shows("Hammer"));
    CHECK(game.says("AtlasLabel_53") == "30");
    // The hammer comes first and the prize appears after it, so the two are checked at different
    // times.
    game.wait(2.5);
    CHECK(game.shows("zbk_2"));
    game.wait(3.5);
    game.press("Image_baoxiang1");
    CHECK(game.part("Image_baoxiang1").seek("Image_ylq")->isShown());
    // The new round first uncovers what the untouched eggs held. The egg that was smashed is left
    // out, and six seconds later all eight are whole again.
    game.press("Button_101");
    CHECK(game.shows("zbk_1"));
    CHECK(!game.shows("zbk_2"));
    game.wait(6);
    CHECK(!game.isOpen("MS_myZjdTipsPanel"));
    for (int egg = 1; egg <= 8; ++egg) CHECK(game.shows(format("zhengdan_%d", egg).c_str()));
}

TEST_CASE("the golden eggs") {
    // The server stays silent, so the subcases decide when a request is refused or a result
    // arrives.
    At game("OR_SummerZjdPanel", false);
    SUBCASE("can be smashed again after refusals, and an unrequested result only redraws them") {
        game.smash("zhengdan_1");
        CHECK(game.sent() == functionRequest(smash_golden_egg, 1));
        game.refuse(smash_golden_egg, Refused::NoTimesLeft);
        // Bit 2 stands for egg 3. The counter is set before the message, because the redrawing
        // reads it.
        setCounter({EID::zjd, 'y'}, 0b100);
        notifyFunction(smash_golden_egg, 3, 40005, 1);
        CHECK(game.shows("sandan_3"));
        // The second pass proves that a refused reset leaves the button usable.
        for (int twice = 0; twice < 2; ++twice) {
            game.press("Button_101");
            CHECK(game.sent() == functionRequest(reset_golden_egg));
            game.refuse(reset_golden_egg, Refused::NoTimesLeft);
            CHECK(game.shows("zhengdan_1"));
        }
    }
    SUBCASE("are smashed without a question once the player has switched it off") {
        game.press("zhengdan_1");
        // The box is ticked before agreeing, so the choice is kept along with the first answer.
        way::tap("CheckBox_gouxuan")(game.host);
        way::tap("砸开")(game.host);
        game.wait(0.5);
        game.refuse(smash_golden_egg, Refused::NoTimesLeft);
        // Drops the request for egg 1, so that what is found next belongs to egg 2.
        game.allSent();
        game.press("zhengdan_2");
        CHECK(game.sent() == functionRequest(smash_golden_egg, 2));
    }
    SUBCASE("can't be smashed with too little gold") {
        setProp(attr_gold, 199);
        game.smash("zhengdan_1");
        CHECK(game.takeNotes() == std::vector<std::string>{"你的元宝不足"});
        CHECK(game.isOpen("RechargePanel"));
    }
    SUBCASE("have a chest that can be claimed even if each class gets its own item") {
        // The reward has no common item but three ids, one per class, and the page must still
        // treat it as something to claim.
        game.load("gdGoldenEggData = { ScoreData = { { reqscore = 1, rewards = { { z = 40005, f = 40005, d = "
                  "40005, cnt = 1 } } } } }");
        setProp(attr_golden_egg_score, 5);
        game.press("Image_baoxiang1");
        CHECK(game.sent() == functionRequest(get_egg_score_reward, 1));
    }
}

TEST_CASE("rankings show their places, the names and the player's own amount") {
    const struct {
        const char* screen;
        std::size_t places;
        const char *own, *second;
    } cases[] = {
        {"OS_KFRechargeRankPanel", 10, "680", "充值4.5万"}, {"OY_ChargeRank", 10, "680", "充值2.75万"},
        {"OY_XiaoFeiRank", 7, "150", "消费1.75万"},         {"OE_RechargeRankPanel", 10, "0", "消费2.75万"},
        {"OG_XiaoFeiRank", 10, "0", "消费2.75万"},          {"OK_XiaoFeiRank", 10, "0", "消费2.75万"},
        {"ON_ConsumptionRankPanel", 10, "0", "消费2.75万"}};
    for (const auto& each : cases) {
        At game(each.screen, true);
        const auto& rows = game.rows("ListView_detail");
        // Stops the case if the rows are missing, because the next lines read the first two
        // without asking.
        REQUIRE(rows.size() == each.places);
        CHECK(Page::textOf(rows[0]->seek("Label_56")) == "一剑霜寒");
        CHECK(Page::textOf(rows[1]->seek("Label_condition")) == each.second);
        CHECK(game.says("AtlasLabel_19") == each.own);
    }
}

TEST_CASE("the recharge ranking of a new server changes its rows and its end time with each period") {
    At game("OS_KFRechargeRankPanel", false);
    // The two periods differ by 1 in their requirement, so the text shows which one was used:
    // 10001 / 10000 gives 1.0001.
    game.load("gdRechargeRankData = { { { requirement = 10000 } }, { { requirement = 10001 } } }");
    game.allSent();
    // Three days and one hour after the opening, the second period is running. It ends seven days
    // after the opening, so 3 days and 23 hours are left, less the two seconds waited.
    gdvorlen::set_data("activity", "world_begin_time", CommonFunc::getWorldTime() - 3 * 86400 - 3600);
    game.wait(2);
    CHECK(game.sent() == functionRequest(get_openserver_rank_data, 8));
    CHECK(Page::textOf(game.rows("ListView_detail")[0]->seek("Label_condition")) == "充值1.0001万");
    CHECK(game.says("AtlasLabel_19") == "980");
    CHECK(game.says("Label_53").starts_with("3天22小时59分"));
}

TEST_CASE("a merged server's ranking lists players only from its own day on") {
    At game("OS_KFRankPanel", true);
    CHECK(game.says("Label_94") == "9");
    CHECK(Page::textOf(game.rows("ListView_detail")[0]->seek("Label_condition")) == "3转80级");
    auto& list = game.widget<ListView>(game.screen, "ListView_detail");
    list.scrollTo(list.range());
    // Makes sure that the list really was scrolled. Otherwise the check for the top after changing
    // the day would prove nothing.
    REQUIRE(list.offset().y > 0);
    game.tap(*game.rows("ListView_70")[3]);
    game.wait(0.5);
    CHECK(list.offset().y == 0);
    CHECK(game.says("Label_88") == "未开启");
    // The day hasn't begun, so even the first place shows the text for an empty one.
    CHECK(Page::textOf(game.rows("ListView_detail")[0]->seek("Label_56")) == "未上榜");

    game.load("gdFiveTypeData = { [1] = { { data = 1 } }, [3] = { { data = 10, data_ex = 20 } } }");
    // One level each in the elements of rows 1 and 3, so that a row with one value and a row with
    // two both take part in the sum.
    setProps({{attr_five_wood_lvl + 1, 1}, {attr_five_wood_lvl + 3, 1}});
    CHECK(fiveElementsCombat() == 97);
}

TEST_CASE("a VIP reward flies to the portrait once, and only after a successful claim") {
    At game("OS_QmVipPanel", false);
    Page page(game, game.screen);
    page.claim(1);
    CHECK(game.sent() == functionRequest(FuncProp::all_player_vip, 1, 1));
    game.refuse(FuncProp::all_player_vip, Refused::NothingToClaim);
    // The reward may fly only after a success, so a refusal must not start it and must leave the
    // button usable.
    CHECK(page.flying() == 0);
    game.host.answers = true;
    page.claim(1);
    game.wait(0.5);
    // A second success for the same claim must not start another flight.
    game.succeed(FuncProp::all_player_vip);
    CHECK(page.flying() == 1);
    CHECK(page.row(1).seek("Image_hasget")->isShown());

    // Makes the list scroll, as it does with more rows than the sample has.
    page.list().setSize({page.list().size().w, 100});
    page.list().scrollTo(page.list().range());
    const Point seen = page.list().offset();
    REQUIRE(seen.y > 0);
    // One more success redraws the rows, and the player must keep the place to which the list was
    // scrolled.
    game.succeed(FuncProp::all_player_vip);
    CHECK(page.list().offset() == seen);
}

TEST_CASE("the wheel's tab gives out tickets, which pay for one draw or for ten") {
    At game("OS_xinyunzhuanpanrukouPanel", true);
    // These two buttons claim the tickets and leave for the wheel, which closes the screen they
    // belong to.
    game.press("Button_37");
    game.press("Button_30");
    CHECK(!game.isOpen("OS_meiriPanel"));
    game.tap("OS_ZhuanpanPanel", "Image_26");
    game.wait(9);
    // Five full turns and three slots of 45 degrees, 1935 in all. The angle isn't reduced to one
    // turn.
    CHECK(game.widget<Node>("OS_ZhuanpanPanel", "Image_23").rotation() == doctest::Approx(5 * 360 + 3 * 45));
    // A single draw is shown by the wheel alone, while ten open a list with a place for each
    // prize.
    CHECK(!game.isOpen("ZhuanpanItem"));
    game.tap("OS_ZhuanpanPanel", "Image_38");
    game.wait(9);
    CHECK(game.widget<Node>("ZhuanpanItem", "Image_item10").seek("Image_1")->isShown());
    game.tap("ZhuanpanItem", "Button_1");
    const auto& tiers = game.widget<ListView>("OS_ZhuanpanPanel", "ListView_4").items();
    CHECK(Page::textOf(tiers[1]->seek("Label_33_0")) == "1/20");
    game.tap(*tiers[0]->seek("Button_get"));
    game.wait(0.5);
    CHECK(tiers[0]->seek("Image_hasget")->isShown());
}

TEST_CASE("the wheel collects only the draws that the server has granted") {
    At game("OS_ZhuanpanPanel", false);
    // Ten tickets are enough for the draw of ten, so a missing request can't be blamed on a lack
    // of them.
    game.give(wheelTicket, 10);
    game.press("Image_26");
    game.refuse(openServerLunckyDraw, Refused::NoTimesLeft);
    game.allSent();
    SUBCASE("nothing is collected after a refused draw") {
        game.press("Button_28");
        CHECK(game.allSent().empty());
    }
    SUBCASE("the wheel can be used again after a refused result") {
        game.press("Image_26");
        notifyFunction(openServerLunckyDraw, 0, 2);
        game.allSent();
        // The result is requested only when the wheel has come to rest. Until it is answered,
        // another tap must send nothing.
        game.wait(8.5);
        CHECK(game.sent() == functionRequest(LuckyDrawResult, 1));
        game.press("Image_26");
        CHECK(game.allSent().empty());
        game.refuse(LuckyDrawResult, Refused::NothingToClaim);
        game.press("Image_26");
        CHECK(game.sent() == functionRequest(openServerLunckyDraw, 1));
    }
    SUBCASE("ten draws are collected together") {
        game.press("Image_38");
        CHECK(game.sent() == functionRequest(openServerLunckyDraw, 10));
        game.press("Button_28");
        // The request for the prizes carries the number of draws, here 10, and the button sends it
        // without waiting for the wheel to stop.
        CHECK(game.sent() == functionRequest(LuckyDrawResult, 10));
    }
}

TEST_CASE("the lucky wheel marks the slot won and lists the winner") {
    At game("OS_xinyunzhuanpanPanel", true);
    game.press("Image_26_0", 9);
    CHECK(game.shows("Image_7_1_3"));
    CHECK(game.rows("ListView_richText_0").size() == 2);
    CHECK(game.says("AtlasLabel_26") == "300");
    game.press("Button_28_0");
    CHECK(game.isShown("ActivityTopPanel", "Button_Activity15"));
}

TEST_CASE("the prize of a wheel is collected again if the connection was lost, but nothing is drawn again") {
    // The first tuple fixes the type of the list, and the other follows in plain braces.
    for (const auto& [page, control, draw, collect] :
         {std::tuple{"OS_xinyunzhuanpanPanel", "Image_26_0", luckycircle,
                     functionRequest(luckycircle_result)},
          {"OS_ZhuanpanPanel", "Image_26", openServerLunckyDraw, functionRequest(LuckyDrawResult, 1)}}) {
        At game(page, false);
        const auto reconnect = [] {
            // State 1 reports the loss of the connection and 0 its return.
            for (const int state : {1, 0}) g_dispatcherEvent("net_change", "", "", {state});
        };
        game.give(wheelTicket);
        game.press(control);
        game.allSent();
        reconnect();
        // The draw was not answered yet. Repeating it could cost a second ticket, so reconnecting
        // sends nothing.
        CHECK(game.allSent().empty());

        game.press(control);
        notifyFunction(draw, 0, 2);
        game.succeed(draw);
        game.allSent();
        game.wait(9);
        CHECK(game.sent() == collect);
        // The prize was requested but not confirmed, so here the same request must go out again.
        reconnect();
        CHECK(game.sent() == collect);
        // The first field of the request holds the number of its function, which saves a fifth
        // column in the table above.
        game.succeed(static_cast<int>(collect.fields[0].value.num()));
        reconnect();
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("a prize that is collected late doesn't free the wheel while it turns for the next draw") {
    for (const auto& [page, control, draw, collect] :
         {std::tuple{"OS_xinyunzhuanpanPanel", "Image_26_0", luckycircle, luckycircle_result},
          {"OS_ZhuanpanPanel", "Image_26", openServerLunckyDraw, LuckyDrawResult}}) {
        At game(page, false);
        game.give(wheelTicket, 3);
        // Copies the names of the structured binding into captures, since older compilers refuse
        // to capture them by reference.
        const auto turn = [&, control = control, draw = draw] {
            game.press(control);
            notifyFunction(draw, 0, 2);
            game.succeed(draw);
        };
        turn();
        game.wait(9);
        for (const int state : {1, 0}) g_dispatcherEvent("net_change", "", "", {state});
        turn();
        // This answer belongs to the first draw and arrives while the wheel turns for the second.
        // If it freed the wheel, the press below would send a third draw.
        game.succeed(collect);
        game.allSent();
        game.press(control);
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("on a new day the first spin of the lucky wheel needs the lowest score again") {
    At game("OS_xinyunzhuanpanPanel", true);
    game.press("Image_26_0", 9);
    REQUIRE(game.says("AtlasLabel_26") == "300");
    // Both the draws of the day and the score behind them go back to 0, so the lowest threshold of
    // 60 applies again.
    setCounter({EID::xydzp, 'z'}, 0);
    setCounter({EID::czzp}, 0);
    CHECK(game.says("AtlasLabel_26") == "60");
    game.takeNotes();
    // Goes past the screen to the sample server, whose own rule must refuse a score of 0.
    serve(functionRequest(luckycircle));
    CHECK(game.takeNotes() == std::vector<std::string>{"你的积分不足!"});
}

TEST_CASE("a throw of the dice moves the piece and lists the prizes, unless it is refused") {
    At game("OS_TiantianDafuwengPanel", false);
    game.press("Button_3");
    game.refuse(rich_man_dice, Refused::NoTimesLeft);
    // Long enough for a throw to finish. The piece must not have moved, so the request for the
    // throw is still the one found and none for a prize follows.
    game.wait(5);
    CHECK(game.sent() == functionRequest(rich_man_dice, 1));
    game.host.answers = true;
    game.press("Button_3", 5);
    CHECK(game.part("Panel_piece").position() == game.part("Image_reward4").position());
    CHECK(game.isOpen("ItemReward"));
    CHECK(game.says("Label_13") == "1次");
}

TEST_CASE("a player who leaves the dice board while the prize is on its way doesn't ask for it again") {
    At game("OS_TiantianDafuwengPanel", true);
    game.press("Button_3");
    // The throw has been answered, but the request for its prize will not be. Leaving the board in
    // that state is where it could be sent twice.
    game.host.answers = false;
    game.wait(5);
    game.host.screen(game.screen)->close();
    CHECK(std::ranges::count(game.allSent(), functionRequest(rich_man_get_dice_reward, 1)) == 1);
}

TEST_CASE("a throw past the last cell opens the next board, and its score earns a reward") {
    At game("OS_TiantianDafuwengPanel", true);
    // The player stands close enough to the end for this throw to pass it. The piece must then
    // stand on a cell of the next board instead of running off this one.
    setCounter({EID::richbs}, 25);
    setCounter({EID::richjf}, 1);
    game.press("Button_3", 4);
    CHECK(game.part("Panel_piece").position() == game.part("Image_reward2").position());
    // The list of prizes lies over the board and must go before the next tap.
    game.host.screen("ItemReward")->close();
    const int before = CommonFunc::getItemCount(40005);
    game.press("Image_total1");
    CHECK(game.shows("Image_hasget1"));
    CHECK(CommonFunc::getItemCount(40005) == before + 5);
    game.press("Image_reward1");
    CHECK(game.called(format("showItemTips 40077 bound %d", static_cast<int>(TipsType::TAG_Tips))));
}

TEST_CASE("the tab of the dice board keeps its red point after the last throw if a chest waits") {
    At game("OS_TiantianDafuwengPanel", true);
    while (diceThrowsLeft() > 1) addCounter({EID::richtz});
    // One point below the lowest reward, so the last throw is what fills the chest.
    setCounter({EID::richjf}, diceScores.rows().front().needs - 1);
    game.press("Button_3", 5);
    REQUIRE(diceThrowsLeft() == 0);
    // The exclamation mark is the red point. No throw is left, so it can come only from the
    // waiting chest.
    CHECK(tabsOf(game, "OpenSeverTHPanel").ends_with("[环游天下]!"));
}

TEST_CASE("each throw of the dice beyond the table needs as much recharge as the last one in it") {
    At game("OS_TiantianDafuwengPanel", true);
    game.load("gdRichManRecharge = { 60, 100, 200 }");
    setCounter({EID::richcz}, 300);
    setCounter({EID::richcz, 'y'}, 4);
    // Four throws are used. The fifth needs 60 + 100 + 200 + 200 + 200 = 760 in all, and 300 have
    // been paid, which leaves 460.
    CHECK(game.says("Label_15") == "460");
    setCounter({EID::richcz, 'y'}, 2'000'000'000); // from a broken server
    // The sum doesn't fit into 32 bits: 360 + 1999999998 * 200 - 300. A loop over so many throws
    // would also stall the screen.
    CHECK(game.says("Label_15") == "399999999660");
}

TEST_CASE("the dice board shows every score reward that it has a slot for") {
    At game("OS_TiantianDafuwengPanel", true);
    // A seventh reward for which the board has no widgets. It must not keep the first six from
    // being filled in.
    const Rows withoutSlot("gdRichManScore", "[7] = { score = 400 }");
    setCounter({EID::richjf}, 300);
    game.press("Button_3", 6);
    game.host.screen("ItemReward")->close();
    REQUIRE(game.says("Label_cnt6") == "300");
    game.press("Image_total6");
    CHECK(game.shows("Image_hasget6"));
}

TEST_CASE("count-downs are right after the app was suspended") {
    for (const auto& [screen, label] :
         {std::pair{"OS_bsfpHFPanel", "lb_time"}, {"OY_ChargeRank", "Label_53"}}) {
        At game(screen, true);
        game.wait(3);
        // The text begins with the number of days, and stoi stops at the first character that is
        // no digit.
        const int days = std::stoi(game.says(label));
        // Two days pass without a single tick. A count-down that only subtracts the seconds it has
        // seen would be two days behind.
        game.host.worldTime += 2 * 86400;
        game.wait(1.1);
        CHECK(std::stoi(game.says(label)) == days - 2);
    }
}

TEST_CASE("a picked card reveals its prize beside three others, and a double tap exchanges cards only once") {
    At game("OS_bsfpHFPanel", true);
    game.give(cardTicket);
    game.press("Button_open", 1.1);
    // The card turns first, and the other three follow, so the wait covers both.
    game.press("Image_move2", 3.5);
    for (const char* card : {"Button_ql", "Button_bh", "Button_zq", "Button_xy"})
        CHECK(game.part(card).seek("Prize")->isShown());
    CHECK(game.says("lb_count") == "0次");
    game.press("bt_dh");
    // Without an answer the first exchange is still open at the second tap, and that tap must not
    // send another.
    game.host.answers = false;
    game.allSent();
    for (int twice = 0; twice < 2; ++twice) game.tap(*game.rows("lv_scene")[3]->seek("Button_exchange"));
    CHECK(game.sent() == functionRequest(beast_card_convert, 4));
}

TEST_CASE("cards can be exchanged as soon as the player has them, and no longer once they are gone") {
    At game("OS_bsfpHFPanel", true);
    game.press("bt_dh");
    const auto canExchange = [&] {
        // The list follows a change in the bag after a short delay, not at once.
        game.wait(0.3);
        return dynamic_cast<Button&>(*game.rows("lv_scene")[0]->seek("Button_exchange")).isTouchable();
    };
    const Value cost = gdBeastCardConvert[1]["cost"];
    for (const Value& card : cost.list())
        game.take(card["sid"].num(), CommonFunc::getItemCount(card["sid"].num()));
    CHECK_FALSE(canExchange());
    for (const Value& card : cost.list()) game.give(card["sid"].num(), static_cast<int>(card["cnt"].num()));
    CHECK(canExchange());
    // A shortage of one kind is enough to block the exchange, even though the others are still
    // there.
    game.take(cost[1]["sid"].num());
    CHECK_FALSE(canExchange());
}

TEST_CASE("the cards bring all twelve animals") {
    Game game;
    game.give(cardTicket, 400);
    // Talks to the sample server without a screen, taking the four cards in turn. So many draws
    // make it very unlikely that an animal is missing by chance.
    for (int turn = 0; turn < 400; ++turn) serve(functionRequest(beast_card_turn, turn % 4 + 1));
    for (int animal = 0; animal < 12; ++animal) {
        CAPTURE(animal);
        // The twelve cards have consecutive ids, beginning with firstZodiacCard.
        CHECK(CommonFunc::getItemCount(firstZodiacCard + animal) > 0);
    }
}

TEST_CASE("the tab of the cards has a red point until the last ticket is gone") {
    constexpr const char* tabs = "OpenSeverTHPanel";
    Game game;
    game.reach("OS_bsfpHFPanel");
    game.give(cardTicket);
    // Looks for the sign behind the name: an exclamation mark with the red point, a space without
    // it.
    CHECK(tabsOf(game, tabs).find("[神兽翻牌]!") != std::string::npos);
    game.take(cardTicket);
    CHECK(tabsOf(game, tabs).find("[神兽翻牌] ") != std::string::npos);
}

TEST_CASE("the treasure bowl allows the next draw only after the last one was refused or counted") {
    At game("OS_jbpPanel", false);
    game.load(R"(gdJbp = { { useGold = 100, getGold = "150" }, { useGold = 200, getGold = "1-2" } })");
    game.press("bt_zcjb");
    const Message draw = game.sent();
    // The request names the row and the gold that the page has chosen from it, here the fixed 150.
    CHECK(draw == functionRequest(jubaopen, 1, 150));
    game.refuse(jubaopen, Refused::NoTimesLeft);
    game.press("bt_zcjb");
    CHECK(game.sent() == draw);
    game.succeed(jubaopen);
    // The draw has succeeded, but its counter hasn't changed. The page would still offer the row
    // just used, so it must wait.
    game.press("bt_zcjb", 2);
    CHECK(game.allSent().empty());
    game.host.answers = true;
    // Sends the same draw again by hand, this time to a server that counts it. The page then moves
    // to the second row and its price of 200.
    Networks::SendMessage(draw);
    game.wait(1.5);
    CHECK(game.says("roll_number") == "5");
    CHECK(game.says("Label_21") == "200");
    CHECK(game.rows("ListViewJBP").size() == 2);
}

TEST_CASE("the treasure bowl shows the next price even if the last draw is counted after its time ran out") {
    At game("OS_jbpPanel", false);
    game.load(R"(gdJbp = { { useGold = 100, getGold = "150" }, { useGold = 200, getGold = "1-2" } })");
    // Waits until the draw has run out of time. The page has given up on it, but must still follow
    // the counter when it changes.
    game.press("bt_zcjb", 11);
    REQUIRE(game.says("Label_21") == "100");
    setCounter({EID::jbp}, 1);
    CHECK(game.says("Label_21") == "200");
}

TEST_CASE("tapping a glowing day of the sign-in claims it, and day 31 has its own flags") {
    At game("OD_rechargesign_main", true);
    const auto isMarked = [&](int row, const char* cell) {
        return game.rows("ListView_daysign")[row]->seek(cell)->seek("Image_lingqu")->isVisible();
    };
    CHECK(!isMarked(0, "Image_item_3"));
    // Day 31 is bit 0 of the second mask. With 31 days reached and the first mask untouched, day 3
    // is left to claim.
    setProps({{attr_ljczqd_days, 31}, {attr_ljczqd_state_lib2, 1}});
    game.press("Image_item_3");
    CHECK(isMarked(0, "Image_item_3"));
    // Six days fill a row, so day 31 is the first cell of the row with index 5: 5 * 6 + 1.
    CHECK(isMarked(5, "Image_item_1"));
}

TEST_CASE("the sign-in jumps to its first claimable day, and marks no day that was not reached") {
    Game game;
    // Bits 0 to 11 mark twelve claimed days, and bit 12 is clear, so day 13 is the one to claim.
    // Bit 13 is set for day 14, although only 13 days were reached.
    setProps({{attr_ljczqd_days, 13}, {attr_ljczqd_state_lib, 0b10'1111'1111'1111}});
    game.reach("OD_rechargesign_main");
    auto& days = game.widget<ListView>("OD_rechargesign_main", "ListView_daysign");
    CHECK(days.offset().y > 0);
    CHECK(days.offset().y == doctest::Approx(days.range().y * 0.3));
    // Day 14 is the second cell of the row with index 2. Its flag must be ignored until the day is
    // reached.
    CHECK(!days.items()[2]->seek("Image_item_2")->seek("Image_lingqu")->isVisible());
}
