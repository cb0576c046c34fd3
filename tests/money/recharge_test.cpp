/*
 * Plays a customer who recharges, buys VIP and privilege cards and claims the gifts that come with
 * them. Money purchases mostly run in two steps: a tap asks for an order, and replyToOrder
 * delivers the answer that may lead to the recharge; payments() hands out the calls recorded since
 * it was last asked. With host.answers set, the sample server replies by itself; otherwise a test
 * serves or withholds the reply to fix the order of events. Properties and counters that change
 * while a screen is open stand for updates from the server, which the screen must follow.
 */
#include "customer.h"

#include "core/common_func.h"
#include "core/device_store.h"
#include "core/payment.h"
#include "host/sample/server.h"
#include "logic/money/offers.h"

using namespace EntityProp;
using Calls = Customer::Calls;

namespace {
// Places of the tiers on the recharge screen, not prices: their orders are for 25, 6 and 10.
constexpr int monthCard = 1, sixYuan = 2, tenYuan = 3;
constexpr const char *recharge = "RechargePanel", *cards = "ExtremePrivilegePanel";
} // namespace

TEST_CASE("a first recharge brings ingots, VIP progress, the first gift and a daily one") {
    Customer game;
    game.reach("FirstchargePanel");
    game.press("FirstchargePanel", "Button_pay");
    game.host.answers = true;
    const std::int64_t before = game.gold();
    game.press(game.tier(tenYuan));
    CHECK(game.payments() == Calls{"GetUMOrderID 10", "ParseOrderInfo", "recharge 10"});
    // The recharge total grows by 1000 per yuan, so 10 yuan show as 10000 of 30000. The ingots are
    // twice that, 20000, and only the paid tier loses its bonus mark.
    CHECK(game.gold() == before + 20000);
    CHECK(game.text(recharge, "Label_progress") == "10000/30000");
    CHECK_FALSE(game.tier(tenYuan, "Image_bonus").isShown());
    CHECK(game.tier(sixYuan, "Image_bonus").isShown());
    game.press(recharge, "Button_close");

    game.reach("FirstchargePanel");
    game.press("FirstchargePanel", "Button_pay");
    CHECK_FALSE(game.isShown("FirstchargePanel", "Button_right")); // the second gift is shown
    game.press("FirstchargePanel", "Button_left");
    CHECK(game.isShown("FirstchargePanel", "Image_taken"));
    game.press("FirstchargePanel", "Button_close");

    game.reach("EverydayRechargePanel");
    game.press("EverydayRechargePanel", "Button_pay");
    CHECK(game.flying("EverydayRechargePanel") == 3);
    CHECK(game.widget<DigitLabel>("EverydayRechargePanel", "AtlasLabel_missing").text() == "20000");
}

TEST_CASE("the first gift can be claimed as soon as the recharge has arrived") {
    Customer game;
    setProp(attr_recharge_money, 0);
    game.reach("FirstchargePanel");
    // The total arrives while the page is open. The same button that otherwise leads to the
    // recharge screen must now send the claim.
    setProp(attr_recharge_money, 10000);
    game.wait(0.1);
    game.press("FirstchargePanel", "Button_pay");
    CHECK(game.sent() == functionRequest(FuncProp::first_recharge_gift));
}

TEST_CASE("a pop-up that sells for ingots shows them as soon as a recharge has arrived") {
    Game game;
    game.reach("BaoWuoBuyPanel");
    setProps({{attr_gold, 77}, {attr_recharge_money, 6000}});
    CHECK(game.text("BaoWuoBuyPanel", "Label_yuanbao") == "77");
}

TEST_CASE("the tier that was paid loses its bonus mark, even if another one was tapped since") {
    Customer game;
    game.reach(recharge);
    game.host.answers = true;
    game.tap(game.tier(sixYuan));
    game.tap(game.tier(tenYuan)); // too early
    // The answer arrives during this wait. The bonus must go from the tier in the order, not from
    // the one tapped last.
    game.wait(0.5);
    CHECK_FALSE(game.tier(sixYuan, "Image_bonus").isShown());
    CHECK(game.tier(tenYuan, "Image_bonus").isShown());
}

TEST_CASE("the recharge screen shows a new VIP level, whichever of level and total the server sends first") {
    // The two properties arrive one by one, so the screen is half updated in between; both orders
    // must end in the same texts.
    for (const bool levelFirst : {true, false}) {
        Customer game;
        setProps({{attr_vip_level, 0}, {attr_recharge_money, 0}});
        game.reach(recharge);
        if (levelFirst) setProp(attr_vip_level, 1);
        setProp(attr_recharge_money, 10000);
        if (!levelFirst) setProp(attr_vip_level, 1);
        CHECK(game.text(recharge, "AtlasLabel_level") == "1");
        CHECK(game.text(recharge, "Label_progress") == "10000/30000");
    }
}

TEST_CASE("the month card has no mark for a first bonus, because it brings none") {
    Customer game;
    setProp(attr_first_hasHansel_gold, 0);
    game.reach(recharge);
    CHECK(game.tier(sixYuan, "Image_bonus").isShown());
    CHECK_FALSE(game.tier(monthCard, "Image_bonus").isShown());
}

TEST_CASE("only a claim makes the daily rewards fly, and the last claim closes the screen") {
    Customer game;
    game.reach("EverydayRechargePanel");
    // A change of the plain value is no claim, so nothing flies. The 'y' part has one bit per
    // claimed tier: 0b100 is the third, and 0b111 means that all three are claimed.
    setCounter({EID::gfmrsc}, 100000);
    CHECK(game.flying("EverydayRechargePanel") == 0);
    setCounter({EID::gfmrsc, 'y'}, 0b100); // a tier that isn't shown
    CHECK(game.flying("EverydayRechargePanel") == 5);
    setCounter({EID::gfmrsc, 'y'}, 0b111);
    CHECK_FALSE(game.isOpen("EverydayRechargePanel"));
}

TEST_CASE("only one payment order can be open, and it is paid once at its own price") {
    Customer game;
    game.reach(cards);
    // The first tap opens the order for 198. The second card and the tier on the other screen are
    // both refused with the same note, as the two screens share one lock.
    game.tap(cards, "Button_buy1");
    game.tap(cards, "Button_buy2");
    game.open(recharge);
    game.wait(0.5);
    game.tap(game.tier(sixYuan));
    CHECK(game.takeNotes() == Calls{"请勿频繁点击", "请勿频繁点击"});
    // Three messages follow, but only two are parsed and one pays. The amount is still the 198 of
    // the order, not the 6 of the tier tapped in between, and a repeated reply must not pay a
    // second time.
    msgChange("MSGHttpPostFormRet", 4105, 0, "order=1");
    game.replyToOrder();
    game.replyToOrder();
    CHECK(game.payments() == Calls{"GetUMOrderID 198", "ParseOrderInfo", "recharge 198", "ParseOrderInfo"});
    CHECK(DeviceStore::get("UMRechargeValue") == 198);

    // The unexpected reply has left its order status behind.
    game.tap(game.tier(sixYuan));
    // This reply is parsed but leads to no recharge. It still ends the order, so the month card
    // can be ordered at once and is paid at 25.
    game.replyToOrder("");
    game.tap(game.tier(monthCard));
    game.replyToOrder();
    CHECK(game.payments() ==
          Calls{"GetUMOrderID 6", "ParseOrderInfo", "GetUMOrderID 25", "ParseOrderInfo", "recharge 25"});
}

TEST_CASE("closing the recharge screen cancels its payment order") {
    Customer game;
    game.reach(cards);
    game.open(recharge);
    game.wait(0.5);
    game.tap(game.tier(sixYuan));
    // The closed screen gives up its order: the late reply is parsed but not paid. The cards
    // underneath are then free to order, here for 68.
    game.tap(recharge, "Button_close");
    game.replyToOrder();
    game.tap(cards, "Button_buy2");
    CHECK(game.payments() == Calls{"GetUMOrderID 6", "ParseOrderInfo", "GetUMOrderID 68"});
}

TEST_CASE("an abandoned order is never paid and doesn't block the next one") {
    Customer game;
    const auto buy = [&game](int tier) {
        game.open(recharge);
        game.wait(0.5);
        game.tap(game.tier(tier));
    };
    game.reach(recharge);
    game.tap(game.tier(tenYuan));
    game.tap(recharge, "Button_close");
    // doctest runs the test from the top once for each SUBCASE, so each one starts with the same
    // abandoned order for 10.
    SUBCASE("the reply comes after the next order") {
        buy(sixYuan);
        game.replyToOrder();
        CHECK(game.payments() == Calls{"GetUMOrderID 10", "GetUMOrderID 6", "ParseOrderInfo"});
    }
    SUBCASE("the reply comes while no shop is open") { game.replyToOrder(); }
    SUBCASE("the reply never comes") { game.wait(31); }
    // In the first case the next order is already open. In the other two it is placed here, so the
    // reply below belongs to the order for 6 in all three.
    if (!game.isOpen(recharge)) buy(sixYuan);
    game.payments();
    game.replyToOrder();
    CHECK(game.payments() == Calls{"ParseOrderInfo", "recharge 6"});
}

TEST_CASE("a payment blocks new orders for five seconds, counted from the latest payment") {
    for (const auto& [screen, button] :
         {std::pair{recharge, "Button_buy"}, {cards, "Button_buy1"}, {"OS_jijinfanliPanel", "Button_18"}}) {
        INFO(std::string(screen));
        Customer game;
        game.reach(screen);
        // Empties the record of calls first, so that the result depends on this tap alone.
        const auto startsOrder = [&] {
            game.payments();
            game.tap(screen, button);
            return !game.payments().empty();
        };
        REQUIRE(startsOrder());
        game.replyToOrder();
        game.wait(3);
        // This notification lifts the block early: an order starts 3 seconds after the first
        // payment. The second payment then begins a new block at second 3, so second 6 is still
        // blocked, although the first block would have ended at 5. At 8.1 the shop is open again.
        uiNotify("Non-purchaseNotify", "", 0);
        REQUIRE(startsOrder());
        game.replyToOrder();
        game.wait(3);
        CHECK_FALSE(startsOrder());
        game.wait(2.1);
        CHECK(startsOrder());
    }
}

TEST_CASE("the channel decides whether and how the recharge screen sells") {
    const struct {
        Till channel;
        int tier;
        Calls calls;
    } cases[] = {{{.sells = false}, sixYuan, {}},
                 {{.channel = 11030}, monthCard, {"recharge 25"}},
                 {{.monthCardState = 2}, monthCard, {}}};
    for (const auto& is : cases) {
        Customer game;
        *till = is.channel;
        game.reach(recharge);
        game.tap(game.tier(is.tier));
        // The second tap must add nothing: with channel 11030 the month card is paid directly,
        // without asking for an order first, and still only once.
        game.tap(game.tier(is.tier));
        CHECK(game.payments() == is.calls);
    }
}

TEST_CASE("both VIP screens show that the highest level is reached") {
    Customer game;
    // Level 12 has no next level, so the progress has no target to count towards and shows MAX in
    // its place.
    setProps({{attr_vip_level, 12}, {attr_recharge_money, 100000001}});
    game.reach(recharge);
    CHECK(game.text(recharge, "Label_progress") == "100000001/MAX");
    CHECK(game.isShown(recharge, "Label_top"));
    game.press(recharge, "Button_privilege");
    CHECK(game.text("VIPTopPanel", "Label_progress") == "MAX/MAX");
    CHECK_FALSE(game.isShown("VIPTopPanel", "Image_next"));
}

TEST_CASE("VIP gifts are claimed from the highest level down, and then marked as claimed") {
    Customer game;
    // Bit n stands for the claimed gift of level n: 0b010110 has bits 1, 2 and 4, which leaves 5
    // and 3 at VIP level 5.
    setProps({{attr_vip_level, 5}, {attr_recharge_gift, 0b010110}});
    game.reach("VIPWelfarePanel");
    game.host.answers = true;
    for (const int level : {5, 3}) {
        game.press("VIPWelfarePanel", "Button_claim");
        CHECK(game.sent() == Message(Network::MsgGetGiftRequest).int16(1).int16(level));
    }
    CHECK(game.isShown("VIPWelfarePanel", "Image_stamp"));
    CHECK(game.widget<DigitLabel>("VIPWelfarePanel", "AtlasLabel_gift").text() == "5");
}

TEST_CASE("a claimed VIP gift loses its red point, also if another level was chosen before the answer") {
    constexpr const char* page = "VIPWelfarePanel";
    Customer game;
    setProps({{attr_vip_level, 5}, {attr_recharge_gift, 0b010110}});
    game.reach(page);
    const auto isMarked = [&game](const char* level) {
        return game.widget<Widget>(page, level).seek("red_point")->isShown();
    };
    // The server doesn't answer yet, so level 5 keeps its red point while the player moves on to
    // level 3. The later answer must clear the mark of the claimed level, not of the chosen one.
    game.press(page, "Button_claim");
    game.press(page, "Button_level3");
    CHECK(isMarked("Button_level5"));
    serve(game.sent());
    CHECK_FALSE(isMarked("Button_level5"));
    CHECK(isMarked("Button_level3"));
}

TEST_CASE("a new VIP level offers the gift that the player is looking at") {
    constexpr const char* page = "VIPWelfarePanel";
    Customer game;
    setProp(attr_vip_level, 1);
    game.reach(page);
    game.press(page, "Button_level3");
    CHECK_FALSE(game.widget<Button>(page, "Button_claim").isTouchable());
    // Level 5 unlocks higher gifts too, but the page must not jump to them: the chosen gift 3
    // stays and its button wakes up.
    setProp(attr_vip_level, 5);
    game.wait(0.1);
    CHECK(game.widget<DigitLabel>(page, "AtlasLabel_gift").text() == "3");
    CHECK(game.widget<Button>(page, "Button_claim").isTouchable());
}

TEST_CASE("on the page with all VIP levels a level's gift can be claimed only once") {
    Customer game;
    setProp(attr_vip_level, 2);
    game.reach("VipPanel");
    game.host.answers = true;
    game.press("VipPanel", "Button_claim");
    CHECK(HeroData::getProp(attr_recharge_gift) == 0b100);
    CHECK_FALSE(game.widget<Button>("VipPanel", "Button_claim").isTouchable());
}

TEST_CASE("a VIP level that is chosen while another level's gift is on its way stays chosen") {
    const struct {
        const char *page, *claim;
        // The two pages build their rows and titles differently, so each case brings its own way
        // to reach a level and to read the chosen one.
        std::function<Node&(Customer&, int)> level;
        std::function<std::string(Customer&)> shown;
    } cases[] = {{"VipPanel", "Button_claim",
                  [](Customer& game, int level) -> Node& {
                      return *game.row("VipPanel", "ListView_levels", level).seek("Image_ground");
                  },
                  [](Customer& game) { return game.text("VipPanel", "Label_title"); }},
                 {"VIPWelfarePanel", "Button_claim",
                  [](Customer& game, int level) -> Node& {
                      return game.row("VIPWelfarePanel", "ListView_levels", level);
                  },
                  [](Customer& game) {
                      return game.widget<DigitLabel>("VIPWelfarePanel", "AtlasLabel_gift").text();
                  }}};
    for (const auto& is : cases) {
        CAPTURE(std::string(is.page));
        Customer game;
        setProp(attr_vip_level, 3);
        game.reach(is.page);
        game.tap(is.level(game, 1));
        game.tap(is.page, is.claim);
        // The claim for level 1 is held back and served only after level 2 was chosen. The text
        // must be the same before and after, and the button must be free for level 2, whose gift
        // is still open.
        const Message claim = game.sent();
        game.tap(is.level(game, 2));
        const std::string chosen = is.shown(game);
        serve(claim);
        CHECK(is.shown(game) == chosen);
        CHECK(game.widget<Button>(is.page, is.claim).isTouchable());
    }
}

TEST_CASE("the VIP trial card is used exactly once, after a tap or by itself") {
    for (const bool taps : {true, false}) {
        Customer game;
        game.reach("VIPExperienceCardPanel");
        // A tap opens the VIP page at once; without one the page follows by itself within 4.1
        // seconds. Either way the request to use the card is sent.
        if (taps) game.host.stage.tap({420, 320});
        CHECK(game.isOpen("VIPTopPanel") == taps);
        game.wait(4.1);
        CHECK(game.sent().id == Network::MsgItemOperationRequestUse);
        CHECK(game.isOpen("VIPTopPanel"));
    }
}

TEST_CASE("privilege cards are bought for gold and for money, and hand out their rewards") {
    Customer game;
    game.reach(cards);
    game.host.answers = true;
    setProp(attr_gold, 1000);
    game.press(cards, "Button_buy3");
    game.confirm();
    CHECK(game.sent() == functionRequest(FuncProp::privilege_buy, 3));
    game.press(cards, "Button_buy2");
    CHECK(game.text(cards, "Label_type") == "黄金特权");
    CHECK(game.text(cards, "Label_days") == "60天");
    // The same button now claims the reward of card 3 instead of selling it.
    game.press(cards, "Button_buy3");
    CHECK(game.sent() == functionRequest(FuncProp::privilege_reward, 3));
    CHECK_FALSE(game.isShown(cards, "Button_buy3")); // a better card is active
}

TEST_CASE("a further privilege card prolongs the running one and never replaces a better one") {
    Customer game;
    game.reach(cards);
    game.host.answers = true;
    game.press(cards, "Button_buy2");
    CHECK(game.text(cards, "Label_type") == "黄金特权");
    // Ten of the 30 days pass, which leaves 20. The better card 1 adds 30 and raises the type,
    // giving 50; the weaker card 2 adds another 30 but may not lower the type, giving 80.
    game.host.worldTime += 10 * 86400;
    setProp(attr_months_card_reward, 0); // claimed, so that the buttons sell again
    game.wait(1);
    game.press(cards, "Button_buy1");
    CHECK(game.text(cards, "Label_type") == "至尊特权");
    CHECK(game.text(cards, "Label_days") == "50天");
    setProp(attr_months_card_reward, 0);
    game.wait(1);
    game.press(cards, "Button_buy2");
    CHECK(game.text(cards, "Label_type") == "至尊特权");
    CHECK(game.text(cards, "Label_days") == "80天");
}

TEST_CASE("the last day of a privilege card is shown as a countdown") {
    Customer game;
    setProps({{attr_months_card_type, 1}, {attr_privilege_expire_time, CommonFunc::getWorldTime() + 100}});
    game.reach(cards);
    // 98.9 of the 100 seconds are left, which reads as one minute and some seconds. Another 100
    // seconds carry the card past its end.
    game.wait(1.1);
    CHECK(game.text(cards, "Label_days").starts_with("01分钟"));
    game.wait(100);
    CHECK(game.text(cards, "Label_type") == "未购买");
}

TEST_CASE("a privilege card that is renewed on its last day shows its new days") {
    Customer game;
    const std::int64_t now = CommonFunc::getWorldTime();
    setProps({{attr_months_card_type, 1}, {attr_privilege_expire_time, now + 100}});
    game.reach(cards);
    game.wait(2);
    // The new days and the new end arrive two seconds apart. At second 104 the old end has passed,
    // so a countdown that still ran towards it would show 未购买.
    setProp(attr_months_card_rest_days, 31);
    game.wait(2);
    setProp(attr_privilege_expire_time, now + 100 + 30 * 86400);
    game.wait(100);
    CHECK(game.text(cards, "Label_days") == "31天");
    CHECK(game.text(cards, "Label_type") != "未购买");
}

TEST_CASE("noble privileges can be bought singly or together, and claimed once a day") {
    Customer game;
    constexpr const char* nobles = "GuiZuPrivilegePanel";
    game.reach(nobles);
    game.host.answers = true;
    game.press(game.part(nobles, "Panel_Privilege1", "Button_Buy"));
    game.confirm();
    CHECK(game.sent() == functionRequest(FuncProp::privilege_buy, 0, 1));
    CHECK(game.text(nobles, "Label_days") == "剩余30天");
    game.press(nobles, "Button_Claim");
    CHECK_FALSE(game.widget<Button>(nobles, "Button_Claim").isTouchable());
    // With one privilege running the group costs 980; after the group purchase the price drops to
    // 880.
    CHECK(game.text(nobles, "Label_groupPrice") == "980");
    game.press(nobles, "Button_Group");
    game.confirm();
    CHECK(game.text(nobles, "Label_groupPrice") == "880");
}

TEST_CASE("at midnight an expired privilege must be bought again, and a running one can be claimed again") {
    Customer game;
    constexpr const char* nobles = "GuiZuPrivilegePanel";
    // The stored value is the last valid day. Privilege 1 ends today, so it offers Renew now and
    // Buy after midnight. Privilege 2 lasts one day longer and can be claimed again once the
    // counter, whose two bits mark today's claims, is back at 0.
    setProps(
        {{attr_privilege_1_expire_time, privilegeDay()}, {attr_privilege_2_expire_time, privilegeDay() + 1}});
    setCounter({EID::mrpgift}, 0b11);
    game.reach(nobles);
    game.press(game.part(nobles, "Panel_Privilege1", "Button_Renew"));
    game.host.worldTime += 86400;
    game.wait(1);
    CHECK(game.part(nobles, "Panel_Privilege1", "Button_Buy").isShown());
    game.host.answers = true;
    const std::int64_t before = game.gold();
    game.confirm(); // a yes to 240; the price is 300 by now, so it asks again
    CHECK(game.gold() == before);
    game.confirm();
    CHECK(game.gold() == before - 300);
    setCounter({EID::mrpgift}, 0);
    CHECK(dynamic_cast<Button&>(game.part(nobles, "Panel_Privilege2", "Button_Claim")).isTouchable());
}

TEST_CASE("a recharge counts on every page that promises it") {
    struct Page {
        const char *screen, *widget, *before, *after;
    };
    // 6 yuan count as 6000, so 680 becomes 6680 and 0 becomes 6000. The pages that count turns or
    // days move by their own steps.
    const Page pages[] = {
        {"OS_xinyunzhuanpanPanel", "AtlasLabel_28", "680", "6680"},
        {"OS_TiantianDafuwengPanel", "Label_13", "2次", "33次"},
        {"OD_rechargesign_main", "AtlasLabel_day", "3", "4"},
        {"OS_KFRechargeRankPanel", "AtlasLabel_19", "680", "6680"},
        {"OY_ChargeRank", "AtlasLabel_19", "680", "6680"},
        {"OH_RechargeRankPanel", "AtlasLabel_19", "0", "6000"},
    };
    for (const Page& page : pages) {
        CAPTURE(std::string(page.screen));
        Customer game;
        game.reach(page.screen);
        CHECK(game.text(page.screen, page.widget) == page.before);
        game.host.answers = true;
        CommonFunc::recharge(6);
        game.wait(0.5);
        CHECK(game.text(page.screen, page.widget) == page.after);
        CHECK(CommonFunc::getItemCount(50589) == 1); // the red packet of the new year
    }
}

TEST_CASE("spent ingots count in the rankings") {
    Customer game;
    game.reach("OY_XiaoFeiRank");
    // The ranking page is already open and must take in these 100 ingots without being reopened.
    pay(ingots, 100);
    game.wait(0.1);
    CHECK(game.text("OY_XiaoFeiRank", "AtlasLabel_19") == "250");
}
