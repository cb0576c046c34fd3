/*
 * Buys and claims on the offer pages: packs, limited offers, the mysterious shop, the fund, boss
 * rewards, level gifts, the daily deal and rebates. A Customer starts with a silent server, so a
 * request stays pending until the test calls refuse or succeed, or sets answers to let the sample
 * server reply. Recurring concerns are that a pending request blocks further taps, that a dialog
 * goes by the state at its confirmation and not at its opening, and that an open page follows
 * changes.
 */
#include "customer.h"
#include "play.h"

#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/money/offers.h"
#include "logic/state/shared_state.h"

using namespace EntityProp;
using FuncProp::OpenServerActivityNew;

TEST_CASE("a bought pack shows its next tier, and ignores taps while the purchase is pending") {
    Customer game;
    constexpr const char* page = "OS_tehuiPanel";
    game.reach(page);
    game.press(page, "Image_pack2");
    game.press(page, "Button_buy");
    game.confirm();
    CHECK(game.sent() == functionRequest(OpenServerActivityNew, 1, 2));
    // The first purchase is still unanswered, so this tap must not even open the question again.
    game.press(page, "Button_buy");
    CHECK_FALSE(game.isOpen("FloatPanel"));
    game.refuse(OpenServerActivityNew, Error::NotEnoughGold);

    game.host.answers = true;
    game.press(page, "Button_buy");
    game.confirm();
    CHECK(game.widget<DigitLabel>(page, "AtlasLabel_32").text() == "408");
    // The question is opened first, and all three bits of the pack are set behind it. Confirming
    // has to look at the state again and sends nothing, since no tier is left to buy.
    game.press(page, "Button_buy");
    game.allSent();
    setProp(attr_os_fight_tehui_hasget2, 0b111);
    game.confirm();
    CHECK(game.allSent().empty());
    game.succeed(OpenServerActivityNew);
    CHECK(game.isShown(page, "Image_bought"));
    CHECK_FALSE(game.isShown(page, "Button_buy"));
}

TEST_CASE("a requested jump to a pack applies only once, and the wings' pack takes precedence") {
    Customer game;
    // Both jumps are requested once, before the loop. The first page goes to the wings' pack. The
    // second gets no new request, so it must not show that pack again.
    sharedState->g_is_need_turn_to_tehui_equip = sharedState->g_is_need_turn_to_tehui_shengyu = true;
    for (const char* title : {"光翼礼包", "主宰礼包"}) {
        game.attach(loadScene("OS_tehuiPanel"));
        CHECK(game.text("OS_tehuiPanel", "Label_31") == title);
    }
}

TEST_CASE("the palace's tip and the wings' offer lead to their packs") {
    for (const auto& [from, button, title] : {std::tuple{"Tipsdixia1Panel", "Button_3", "神装礼包"},
                                              std::tuple{"ZiWingJJPanel", "btn_mssj", "光翼礼包"}}) {
        // A new game for each round, so that a jump requested in the first can't decide what the
        // second shows.
        Customer game;
        game.reach(from);
        game.press(from, button);
        CHECK(game.text("OS_tehuiPanel", "Label_31") == title);
    }
}

TEST_CASE("a limited offer is marked as bought, and can be bought again on a new day") {
    Customer game;
    constexpr const char* page = "OS_xianshitehui";
    game.reach(page);
    game.host.answers = true;
    game.press(game.part(page, "kuang2", "Button_buy"));
    game.confirm();
    CHECK(game.sent() == functionRequest(OpenServerActivityNew, 11, 3, 2));
    CHECK(game.part(page, "kuang2", "Image_hasGet").isShown());

    // Seven days keep the weekday, yet the second number of the request goes from 3 to 7: the next
    // week has offers of its own. The clock and the count of purchases are separate values, so the
    // test changes both.
    game.host.worldTime += 7 * 86400; // the second Sunday, in the server's second week
    setCounter({EID::xsth, 'y'}, 0);
    game.press(game.part(page, "kuang2", "Button_buy"));
    game.confirm();
    CHECK(game.sent() == functionRequest(OpenServerActivityNew, 11, 7, 2));
}

TEST_CASE("the player can buy from the mysterious shop and refresh it, in its window and on its page") {
    for (const auto& [shop, buys] :
         {std::pair{"mysteriousshop", "Image_icon"}, {"OS_smsdPanel", "Button_buy_2"}}) {
        Customer game;
        game.reach(shop);
        game.host.answers = true;
        // The window has a fifth item, the page doesn't. One side is made a string because two
        // plain pointers would be compared by address and not by their text.
        CHECK(game.isShown(shop, "Image_item_5") == (shop == std::string("mysteriousshop")));
        // Only the node that starts the purchase differs between the two shops. From the dialog on
        // the steps are the same: buying marks the second item as sold, and a refresh removes the
        // mark.
        game.press(game.part(shop, "Image_item_2", buys));
        game.press("mysteriousshopbuy", "Button_confirm");
        CHECK(game.sent() == functionRequest(FuncProp::mystery_shop_buy, 2));
        CHECK(game.part(shop, "Image_item_2", "Image_non").isShown());
        game.press(shop, "Button_refresh");
        game.press("mysteriousshoptip", "Button_confirm");
        CHECK(game.sent() == functionRequest(FuncProp::mystery_shop_refresh, 1));
        CHECK_FALSE(game.part(shop, "Image_item_2", "Image_non").isShown());
        CHECK(game.text(shop, "Label_Gold") == std::to_string(game.gold()));
    }
}

TEST_CASE("during a discount the page and the dialog show half the price, the window the full price") {
    for (const auto& [shop, listed] : {std::pair{"mysteriousshop", "99"}, {"OS_smsdPanel", "50"}}) {
        Customer game;
        // The largest 32-bit value keeps the discount running. It is set before the shop opens, so
        // that the first drawing already shows the right price.
        setWorldData(WorldProp::prop_world_doubleeleven, INT32_MAX, 1);
        Screen& opened = game.reach(shop);
        CHECK(dynamic_cast<Label&>(*game.part(shop, "Image_item_3", "Image_price_2").seek("Label_price"))
                  .text() == listed);
        // Half of 99 is 49.5, which is shown as 50. The dialog is put directly above each shop, so
        // it must halve the price even over the window that lists 99.
        addPopup(opened, "mysteriousshopbuy", {3, 3, 0});
        CHECK(game.text("mysteriousshopbuy", "Label_price") == "50");
    }
}

TEST_CASE("if the shop's goods have changed, a confirmation buys nothing and asks about the new ones") {
    Customer game;
    constexpr const char *shop = "mysteriousshop", *buying = "mysteriousshopbuy",
                         *refreshing = "mysteriousshoptip";
    game.reach(buying);
    // Row 7 of the table replaces the first item behind the open dialog. The shop shows it at
    // once, but the dialog has asked about the old one. The first confirmation therefore only
    // renews the question, and the second one buys.
    setProp(attr_mystery_shop_item_idx_begin, 7);
    const std::string renewed = gdItems[gdMysterious[7]["sid"].num()]["name"].text();
    CHECK(dynamic_cast<Label&>(game.part(shop, "Image_item_1", "Label_name")).text() == renewed);
    game.press(buying, "Button_confirm");
    CHECK(game.allSent().empty());
    CHECK(game.text(buying, "Label_name") == renewed);
    game.press(buying, "Button_confirm");
    CHECK(game.sent() == functionRequest(FuncProp::mystery_shop_buy, 1));

    // The count is 4 when the question opens and 0 when it is confirmed, so the player has agreed
    // to terms that no longer hold. As with the purchase, the first confirmation sends nothing and
    // the second one counts.
    setCounter({EID::smsd}, 4);
    game.press(shop, "Button_refresh");
    setCounter({EID::smsd}, 0); // a new day begins
    game.press(refreshing, "Button_confirm");
    CHECK(game.allSent().empty());
    game.press(refreshing, "Button_confirm");
    CHECK(game.sent() == functionRequest(FuncProp::mystery_shop_refresh, 1));
}

TEST_CASE("the shop's dialogs buy nothing if the item is gone, and don't open without their values") {
    Customer game;
    game.reach("mysteriousshopbuy");
    // 0 stands for a slot without an item. There is no new item to ask about, so the dialog closes
    // instead of renewing its question.
    setProp(attr_mystery_shop_item_idx_begin, 0);
    game.press("mysteriousshopbuy", "Button_confirm");
    CHECK_FALSE(game.isOpen("mysteriousshopbuy"));
    CHECK(game.allSent().empty());
    // These calls leave out the values that say what the dialog is about. Opening has to fail
    // then, rather than show a question without a subject.
    CHECK_FALSE(game.open("mysteriousshopbuy"));
    CHECK_FALSE(game.open("mysteriousshoptip"));
}

TEST_CASE("the shop counts down to its next renewal, but not while it is empty") {
    Customer game;
    constexpr const char* shop = "OS_smsdPanel";
    game.reach(shop);
    // Midnight is taken once, from the starting time, so the seconds of all calls count from the
    // same day. The reported refresh is what makes the page draw its time again.
    const auto redrawAt = [&, midnight = localMidnight(std::int64_t(game.host.worldTime))](int second) {
        game.host.worldTime = static_cast<double>(midnight + second);
        game.succeed(FuncProp::mystery_shop_refresh);
        return game.text(shop, "Label_time");
    };
    // The goods are renewed at 06:00 and 12:00: a second before six leaves 00:00:01, and six
    // o'clock itself already counts to noon. From 18:00 the next renewal is at six the next
    // morning, twelve hours away.
    CHECK(redrawAt(6 * 3600 - 1) == "00:00:01");
    CHECK(redrawAt(6 * 3600) == "06:00:00");
    CHECK(redrawAt(18 * 3600) == "12:00:00");
    // A 0 in the last slot alone makes the shop count as empty: even the first item is hidden, and
    // the clock stays at zero for the two seconds. Filling that slot brings the item back.
    setProp(attr_mystery_shop_item_idx_end, 0);
    redrawAt(0);
    game.wait(2);
    CHECK(game.text(shop, "Label_time") == "00:00:00");
    CHECK_FALSE(game.isShown(shop, "Image_item_1"));
    setProp(attr_mystery_shop_item_idx_end, 1);
    redrawAt(0);
    CHECK(game.isShown(shop, "Image_item_1"));
}

TEST_CASE("a bought fund pays its instalments, and a claimed one moves to the end of the list") {
    Customer game;
    constexpr const char* page = "OS_jijinfanliPanel";
    game.reach(page);
    game.host.answers = true;
    game.press(page, "Button_18");
    CHECK_FALSE(game.widget<Button>(page, "Button_18").isTouchable());
    // Read after the purchase, so that the difference is the instalment alone.
    const std::int64_t before = game.gold();
    game.press(page, "Button_get");
    CHECK(game.gold() == before + 88000);
    CHECK(game.row(page, "ListViewF", 10).seek("Ig_Over")->isVisible());
}

TEST_CASE("claiming from the fund neither starts nor cancels a payment order") {
    Customer game;
    constexpr const char* page = "OS_jijinfanliPanel";
    // Marks the fund as bought, so that there is something to claim although no payment has been
    // made.
    setCounter({fundRecord + 1}, 1);
    game.reach(page);
    game.tap(page, "Button_get");
    game.replyToOrder();
    game.tap(page, "Button_18");
    game.succeed(FuncProp::FundRepay);
    game.replyToOrder();
    // The reply after the claim is parsed but leads to no payment, because no order was asked for.
    // Button_18 then asks for one with GetUMOrderID 88. The claim's success arrives before the
    // reply and must not cancel it, so the second reply is parsed and ends in recharge 88.
    CHECK(game.payments() ==
          Customer::Calls{"ParseOrderInfo", "GetUMOrderID 88", "ParseOrderInfo", "recharge 88"});
}

TEST_CASE("a boss group's rewards fly only once, after the claim has succeeded") {
    Customer game;
    constexpr const char* page = "OS_everyonebossPanel";
    game.reach(page);
    game.tap(page, "Button_get");
    game.refuse(OpenServerActivityNew, Error::Item_Player_BagisFull);
    game.succeed(OpenServerActivityNew); // the answer to another page
    CHECK(game.flying(page) == 0);
    game.host.answers = true;
    game.press(page, "Button_get");
    // The press has already brought the real success. This is a second report for the same claim,
    // and the count must stay at 3 instead of growing.
    game.succeed(OpenServerActivityNew);
    CHECK(game.flying(page) == 3);
    CHECK(game.isShown(page, "Image_hasget"));

    game.host.answers = false; // otherwise the teleport would close the page
    game.tap(page, "Image_head2");
    game.tap(page, "Image_jiantouright");
    game.tap(page, "Image_jiantouright");
    game.tap(page, "Button_cantget");
    CHECK(game.called("teleportToNpc 12111"));
    game.tap(page, "Image_jiantouright");
    game.press(page, "Button_cantget");
    CHECK(game.isOpen("BossPanel"));
}

TEST_CASE("a boss that the player beats while its page is open counts for the reward of its group") {
    const auto beat = [](Game&) { setProp(attr_os_fight_boss_canget, 0b1111); };
    constexpr const char* page = "OS_everyonebossPanel";
    // Three of the four bits are set at the start, and beat adds the last one, 0b1000. Each row
    // names a widget, its state before, the change, and its state after.
    checkFollows({{page, "Image_killed4", "hidden", beat, "已击杀"},
                  {page, "Button_get", "hidden", beat, "usable"},
                  {page, "Button_cantget", "usable", beat, "hidden"}},
                 [](Game&) { setProp(attr_os_fight_boss_canget, 0b111); });
}

TEST_CASE("level gifts are claimed one at a time, and fly only after a success") {
    Customer game;
    constexpr const char* page = "OS_bhlbPanel";
    // Three set bits mean three claimed gifts, so the first request asks for number 4. The second
    // tap comes while it is pending.
    setProp(attr_get_graduation_gift, 0b111);
    game.reach(page);
    game.tap(page, "Button_accept");
    game.tap(page, "Button_accept");
    CHECK(game.sent() == functionRequest(FuncProp::get_graduation_gift, 4));
    game.refuse(FuncProp::get_graduation_gift, Error::NotEnoughGold);
    CHECK(game.flying(page) == 0);
    game.host.answers = true;
    game.press(page, "Button_accept");
    CHECK(game.sent() == functionRequest(FuncProp::get_graduation_gift, 5));
    // Another success after the claim has been answered must not send a second gift flying.
    game.succeed(FuncProp::get_graduation_gift);
    CHECK(game.flying(page) == 1);
    game.wait(3);
    CHECK(game.text(page, "Label_packname") == "高级神盾礼包");

    setProp(attr_get_graduation_gift, 0b11111);
    game.press(page, "Image_1_6");
    game.press(page, "Button_accept");
    const auto& strip = game.widget<ListView>(page, "ListView");
    // The strip glides to its end: right after the claim it is strictly between 0 and its range.
    // Forty steps of 0.05 then give it two seconds to arrive, small enough for the movement to run
    // frame by frame.
    CHECK((strip.offset().x > 0 && strip.offset().x < strip.range().x));
    for (int step = 0; step < 40; ++step) game.wait(0.05);
    CHECK(strip.offset().x == strip.range().x);
}

TEST_CASE("the daily deal asks for a recharge first, and is claimed once after it") {
    Customer game;
    constexpr const char* page = "OS_mrthPanel";
    game.reach(page);
    game.host.answers = true;
    game.press(page, "Button_20");
    game.confirm();
    // The confirmed question has led to the recharge panel. Buying a tier there is what turns the
    // same button from asking into claiming.
    game.press(game.tier(2));
    game.press("RechargePanel", "Button_close");
    game.tap(page, "Button_20");
    // The success is reported under MRSC, while the claim goes out as dayily_recharge_get_reward,
    // so a change to the claim has to consider both names.
    game.succeed(FuncProp::MRSC);
    game.press(page, "Button_20");
    CHECK(game.sent() == functionRequest(FuncProp::dayily_recharge_get_reward));
    game.succeed(FuncProp::MRSC);
    CHECK_FALSE(game.widget<Button>(page, "Button_20").isTouchable());
    CHECK(game.isShown(page, "Image_ReFreshtime"));
}

TEST_CASE("after a claim the rebate page switches to the next track with a reward") {
    Customer game;
    constexpr const char* page = "OS_tjhkPanel";
    // The levels give the tracks 0, 1, 0 and 2 rewards. The page starts at track 2, passes over
    // track 3 after its only tier, and stays on track 4 for both tiers, which makes the requests
    // (2, 1), (4, 1) and (4, 2).
    setProps({{attr_treasure_lv_shield, 0},
              {attr_treasure_lv_bloodjade, 1},
              {attr_treasure_lv_dragonsoul, 0},
              {attr_achievement_medal_level, 2}});
    game.reach(page);
    game.host.answers = true;
    for (const auto& [track, tier] : {std::pair{2, 1}, {4, 1}, {4, 2}}) {
        game.press(page, "Button_get");
        CHECK(game.sent() == functionRequest(FuncProp::tjhk_get_reward, track, tier));
    }
}

TEST_CASE("a rebate that is earned while its page is open can be claimed") {
    Customer game;
    constexpr const char* page = "OS_tjhkPanel";
    setProps({{attr_treasure_lv_shield, 0},
              {attr_treasure_lv_bloodjade, 0},
              {attr_treasure_lv_dragonsoul, 0},
              {attr_achievement_medal_level, 0}});
    game.reach(page);
    game.press(page, "Button_Refresh4");
    // Without a reward Button_get would lead to another page. The level rises while track 4 is
    // open, so the button must change its meaning without a new tap on the tab.
    setProp(attr_achievement_medal_level, 1);
    game.press(page, "Button_get");
    CHECK(game.sent() == functionRequest(FuncProp::tjhk_get_reward, 4, 1));
}

TEST_CASE("a rebate item whose row says isBind = 0 is shown as unbound") {
    Customer game;
    // As with the offered prize, 0 is a true value in Lua, so isBind has to be compared and not
    // just tested. The expected call names the item and the kind of tip, with nothing about being
    // bound.
    const Rows tiers("gdOpenServerData",
                     "tjhk = { { { { sid = 30003, cnt = 1, isBind = 0 } } }, {}, {}, {} }");
    game.reach("OS_tjhkPanel");
    game.press("OS_tjhkPanel", "Image_item2");
    CHECK(game.called(format("showItemTips 30003 %d", static_cast<int>(TipsType::TAG_Tips))));
}

TEST_CASE("a rebate that isn't earned yet leads to the page where it can be earned") {
    for (const auto& [tab, target] :
         {std::pair{"Button_Refresh3", "LongxinPanel"}, {"Button_Refresh4", "MingyurMedalachievePanel"}}) {
        Customer game;
        setProps({{attr_treasure_lv_dragonsoul, 0}, {attr_achievement_medal_level, 0}});
        game.reach("OS_tjhkPanel");
        game.press("OS_tjhkPanel", tab);
        game.press("OS_tjhkPanel", "Button_get");
        // Adds the target to the message, since both rounds share this line and a failure wouldn't
        // tell which one it was.
        CHECK_MESSAGE(game.isOpen(target), target);
    }
}
