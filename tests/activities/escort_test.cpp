/*
 * Drives the escort screens the way a player would and checks the requests, labels, notes and open
 * panels that follow. A test sets properties and counters first, opens or reaches a screen, then
 * taps, and reads what was sent. Where `host.answers` is set, the sample host replies to requests
 * as time passes; elsewhere the test delivers the replies itself, which fixes their order exactly.
 * Reading the sent messages also empties the list, so a later check sees only what came after the
 * previous one.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/sample/changes.h"
#include "logic/activity/escort.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "play.h"

using namespace EntityProp;

namespace {

constexpr const char *panel = "YaBiaoPanel", *display = "YaBiaoExtPLGTipPanel", *result = "YaBiaoTipsPanel";

// `pays` is 0 for a free refresh and 1 for a paid one. The message is the same whether coupons or
// ingots cover the price.
Message refresh(int pays) { return Message(Network::MsgMeiNvHuSongRefreshRequest).int16(pays).int32(0); }
// Hands the reply straight to the dispatcher, so a test decides when it arrives and with which
// result code.
void answerRefresh(int code) {
    g_dispatcherEvent("msg_finish", "HandleMessageMeiNvHuSongRefreshResponse", "", {code, 0, 0, 0, 0});
}

// Begins an automatic series of refreshes for which the player has agreed to pay coupons.
void refreshForCoupons(Game& game) {
    // A counter of 3 means that the free refreshes are used up, so the tap opens the question at
    // once. The first paid request is still unread on return: callers find one `refresh(1)`
    // already waiting.
    setProp(attr_coupon, 1000);
    setCounter({EID::mnhs}, 3);
    game.open(panel);
    game.tap(panel, "CheckBox_27");
    game.tap(panel, "Button_refresh");
    sayYes(game);
}

} // namespace

TEST_CASE("the player refreshes the cart, insures it and escorts it to its destination") {
    Game game;
    game.host.answers = true;
    setProps({{attr_gold, 500}, {attr_coupon, 0}});
    game.reach(panel);
    CHECK_FALSE(game.isOpen("YaBiaoExtPLGdetailPanel"));
    for (int time = 0; time < 3; ++time) {
        game.tap(panel, "Button_refresh");
        CHECK(game.sent() == refresh(0));
        game.wait(0.5);
    }
    // This label counts the free refreshes that are left, so a counter of 3 reads 0/3 and a
    // counter of 0 reads 3/3.
    CHECK(game.text(panel, "Label_times_0") == "免费0/3次");
    game.tap(panel, "Button_refresh");
    // The fourth tap may only ask; the paid request must wait for the yes.
    CHECK(game.allSent().empty());
    sayYes(game);
    CHECK(game.sent() == refresh(1));
    game.wait(0.5);
    CHECK(game.text(panel, "Label_13") == "四级镖车");

    game.tap(panel, "CheckBox_extPLG");
    game.tap(panel, "Button_husong");
    sayYes(game);
    CHECK(game.sent() == functionRequest(203, 1));
    game.wait(3);
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    CHECK(game.text(display, "yb_by") == "(购买了保险)");
    CHECK(game.text(display, "bz_time").starts_with("00:29:5"));
    // 1790 seconds are 29 minutes 50 seconds, the same bound as the label's "00:29:5" above, so
    // both clocks must agree on a limit of half an hour.
    CHECK(CommonFunc::getcurEventRemaintime() > 1790); // the clock of the quest tracker
    // With no coupons, the paid refresh and the insurance both come out of the gold: 500 - 20 - 98
    // = 382.
    CHECK(HeroData::getProp(attr_gold) == 500 - 20 - 98);

    game.wait(30);
    CHECK_FALSE(game.isOpen(display));
    CHECK(game.text(result, "Label_21") == "今天还可以押镖2次");
    CHECK_FALSE(isEscortInsured());
    game.tap(result, "Button_25");
    CHECK(game.called("teleportToNpc 12113"));
    CHECK_FALSE(sharedState->g_is_YB_Tip.PanelOpen);
}

TEST_CASE("a refusal stops automatic paid refreshes, and the next tap asks before paying again") {
    Game game;
    refreshForCoupons(game);
    answerRefresh(Error::Success);
    // The yes sent the first request, and the successful answer triggered the second without
    // another question.
    CHECK(game.allSent() == std::vector{refresh(1), refresh(1)});
    answerRefresh(Refused::NoTimesLeft);
    game.wait(0.5);
    game.tap(panel, "Button_refresh");
    CHECK(game.allSent().empty());
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("automatic refreshing asks before it first pays, and again after it has reached its target") {
    Game game;
    game.host.answers = true;
    setProp(attr_coupon, 1000);
    game.reach(panel);
    game.tap(panel, "CheckBox_27");
    game.tap(panel, "Button_refresh");
    game.wait(2);
    // Parentheses make three copies of the message. The series halts after them because the next
    // refresh would cost something and nobody has agreed yet.
    CHECK(game.allSent() == std::vector(3, refresh(0)));
    sayYes(game);
    game.wait(2);
    CHECK(game.allSent() == std::vector(3, refresh(1)));
    CHECK(game.text(panel, "Label_13") == "五级镖车");

    // Puts the cart back to the lowest grade, so there is something to refresh for again. The
    // earlier consent must not carry over.
    setProp(attr_meinvhusong_mid, 0);
    game.tap(panel, "Button_refresh");
    CHECK(game.allSent().empty());
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("a player who agreed to pay coupons is asked again before ingots are spent") {
    Game game;
    setProps({{attr_coupon, 600}, {attr_gold, 500}});
    setCounter({EID::mnhs}, 3);
    game.open(panel);
    game.tap(panel, "CheckBox_27");
    game.tap(panel, "Button_refresh");
    sayYes(game);
    // 350 coupons still cover a refresh, so the series goes on unasked. The 100 set below do not,
    // and although 500 gold is there, the series has to stop and ask.
    setProp(attr_coupon, 350);
    answerRefresh(Error::Success);
    CHECK(game.allSent() == std::vector{refresh(1), refresh(1)});
    setProp(attr_coupon, 100);
    answerRefresh(Error::Success);
    game.wait(0.5);
    CHECK(game.allSent().empty());
    sayYes(game);
    CHECK(game.sent() == refresh(1));
}

TEST_CASE("a tap on the start ends automatic refreshing, so that nothing is paid behind its question") {
    Game game;
    refreshForCoupons(game);
    game.wait(0.5);
    CHECK(game.sent() == refresh(1));
    game.tap(panel, "Button_husong");
    CHECK(game.isOpen("FloatPanel"));
    // Had the series survived the tap, this success would have sent another paid request.
    answerRefresh(Error::Success);
    CHECK(game.allSent().empty());
}

TEST_CASE("after the last free refresh, the next tap asks at once whether to pay") {
    Game game;
    game.host.answers = true;
    setCounter({EID::mnhs}, 2);
    game.reach(panel);
    press(game, panel, "Button_refresh", 0.25);
    game.tap(panel, "Button_refresh");
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("the free refreshes and the escorts of a new day can be used at once") {
    Game game;
    setProp(attr_coupon, 600);
    setCounter({EID::mnhs}, 3);
    // The plain key counts the free refreshes used, the key with 'y' the escorts done today.
    setCounter({EID::mnhs, 'y'}, escortsADay());
    game.open(panel);
    CHECK_FALSE(game.widget<Button>(panel, "Button_husong").isTouchable());
    setCounter({EID::mnhs, 'y'}, 0);
    game.tap(panel, "Button_refresh");
    setCounter({EID::mnhs}, 0); // the question is still open
    sayYes(game);
    // The question was asked when only paid refreshes were left, but the counter is read again at
    // the yes, so the request goes out as free.
    CHECK(game.sent() == refresh(0));
    CHECK(game.text(panel, "Label_times_0") == "免费3/3次");
}

TEST_CASE("the question about the simple reward depends on whether the reward is doubled at the tap") {
    for (const int doubled : {0, 1}) {
        Game game;
        const auto setDoubled = [](int state) {
            gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::mnhs), state);
        };
        // The screen opens in the opposite state and is switched afterwards; a value remembered
        // from opening would fail both rounds.
        setDoubled(!doubled);
        game.reach(panel);
        setDoubled(doubled);
        CHECK(game.isShown(panel, "Label_double") == bool(doubled));
        game.tap(panel, "Button_husong");
        CHECK(game.isOpen("FloatPanel") != bool(doubled));
    }
}

TEST_CASE("only a started escort closes the escort screen, and closing it by hand keeps the insurance") {
    Game game;
    setEscortInsured(true);
    game.open(panel);
    // 203 is the request that starts an insured escort. Neither its refusal nor the success of a
    // different function may count as a start.
    game.refuse(203, Error::NotEnoughGold);
    game.succeed(FuncProp::bc_position);
    CHECK_FALSE(game.called("autoMoveToNPC 18101"));
    game.tap(panel, "Button_58");
    CHECK(isEscortInsured());
}

TEST_CASE("an escort skill can be used again at once when no cooldown has started") {
    for (const int code : {Refused::NoTimesLeft, Error::Success}) {
        Game game;
        game.open(display);
        game.wait(1.1);
        CHECK(game.text(display, "bz_time") == "00:00:00");
        // The second round is the real check: a button left locked after the answer would send
        // nothing.
        for (int time = 0; time < 2; ++time) {
            game.tap(display, "bt_buff_0");
            CHECK(game.sent() == Message(Network::MsgPlayerUseSkillonEntityRequest).int32(0).int16(3100));
            g_dispatcherEvent("msg_finish", "HandleMessagePlayerUseSkillResponse", "", {code, 3100, 0, 0, 0});
        }
    }
}

TEST_CASE("a skill's cooldown overlay shrinks with time, and a robbed cart without insurance pays less") {
    Game game;
    game.host.answers = true;
    game.reach(display);
    game.tap(display, "bt_buff_0");
    game.wait(30);
    // The tolerance is relative, so roughly 43 to 53 percent passes.
    CHECK(game.widget<ProgressBar>(display, "cooldown").percent() == doctest::Approx(48).epsilon(0.1));

    game.reach("DugDartsTips");
    CHECK(game.text("DugDartsTips", "Label_Content").ends_with("仍可获得70%的奖励"));
    game.tap("DugDartsTips", "Button_QD");
    game.reach(result);
    // The order matters: 7 / 10 on its own is integer division and would give 0.
    CHECK(dataOfEvent("ui_open", 3) == gdMnhsGift[1]["exp"].num() * 7 / 10);
}

TEST_CASE("the escort display calls the guild, leads back to the cart and lets the player give it up") {
    Game game;
    game.host.answers = true;
    game.reach(display);
    setProp(attr_guild_id, 0);
    // Notes and requests left from reaching the display are discarded, so that the checks count
    // only what the tap causes.
    game.takeNotes();
    game.allSent();
    game.tap(display, "bt_guild");
    CHECK(game.takeNotes().size() == 1);
    CHECK(game.allSent().empty());
    setProp(attr_guild_id, 1);
    game.allSent();
    game.tap(display, "bt_guild");
    game.wait(0.5);
    CHECK(game.sent() == Message(Network::MsgPlayerUseSkillonEntityRequest).int32(0).int16(3101));
    // The reference is used again after the long wait, so the display has to stay open until then.
    const Button& help = game.widget<Button>(display, "bt_guild");
    CHECK_FALSE(help.isTouchable());
    game.wait(31);
    CHECK(help.isTouchable());

    game.allSent();
    game.tap(display, "Button_79");
    CHECK(game.sent() == functionRequest(FuncProp::bc_position, 1, 1, 1));
    game.wait(0.3);
    CHECK(game.called("setRoleAutoType"));
    game.tap(display, "Button_79_0");
    CHECK(game.allSent().empty());
    sayYes(game);
    CHECK(game.sent() == functionRequest(FuncProp::give_up_yb, 1));
    game.wait(0.3);
    CHECK_FALSE(game.isOpen(display));
}

TEST_CASE("the reminder leads to the escort NPC while escorts are left") {
    constexpr const char* reminder = "JiaobiaoPanel";
    Game game;
    game.open(reminder);
    CHECK(game.text(reminder, "Label_Left") == "剩余次数：3次");
    game.tap(reminder, "Button_QD");
    CHECK(game.called("teleportToNpc 26"));
    setCounter({EID::mnhs, 'y'}, 3);
    game.open(reminder);
    CHECK_FALSE(game.widget<Button>(reminder, "Button_QD").isTouchable());
}

TEST_CASE("the escort's screens follow the cart and the escorts that are left") {
    constexpr const char *dialog = "YaBiaoExtPLGdetailPanel", *reminder = "JiaobiaoPanel";
    const auto endEscort = [](Game&) { setProp(attr_meinvhusong_mid, 0); };
    // `done` is captured by value because the returned function runs after this call has ended; a
    // reference would dangle.
    const auto escort = [](int done) { return [=](Game&) { setCounter({EID::mnhs, 'y'}, done); }; };
    // Each row gives a screen, a widget, its state before, the change and its state after. The
    // last argument prepares the game: quality 3 is shown as grade four, since grades start at
    // one. `Label_times` counts escorts done, while the other counts show what is left, such as 3
    // - 1 = 2.
    checkFollows({{panel, "Label_13", "四级镖车", endEscort, "一级镖车"},
                  {panel, "Label_times", "0/3", escort(1), "1/3"},
                  {dialog, "Label_YBnum", "3", escort(1), "2"},
                  {reminder, "Label_Left", "剩余次数：3次", escort(1), "剩余次数：2次"},
                  {reminder, "Button_QD", "usable", escort(3), "disabled"},
                  {result, "Label_21", "今天还可以押镖2次", escort(2), "今天还可以押镖1次"},
                  {result, "Button_25", "usable", escort(3), "disabled"}},
                 [](Game&) { setProp(attr_meinvhusong_mid, 3); });
}

TEST_CASE("a better cart is announced, even if its quality arrives before the answer") {
    Game game;
    game.open(panel);
    for (const int quality : {1, 2}) {
        game.tap(panel, "Button_refresh");
        // The new quality is in place before the answer, so comparing qualities only when the
        // answer comes would find no improvement. Quality 1 must be announced as cart 2.
        setProp(attr_meinvhusong_mid, quality);
        game.wait(0.1);
        game.takeNotes();
        answerRefresh(Error::Success);
        CHECK(game.takeNotes() == Texts{"恭喜您,刷新到:" + cartName(quality + 1) + "！"});
        setProp(attr_meinvhusong_mid, 0); // an escort has ended
    }
}

TEST_CASE("the escort display shows the doubled reward once the double period has begun") {
    Game game;
    // The display opens before the double period, so the later amount can only appear if the open
    // screen picks up the change.
    gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::mnhs), 0);
    game.reach(display);
    CHECK(shows(game, display, "2万|"));
    gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::mnhs), 1);
    game.wait(0.1);
    CHECK(shows(game, display, "4万|"));
}
