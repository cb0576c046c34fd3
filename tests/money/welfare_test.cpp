/*
 * Runs the welfare pages against a sample server, from the sign-in calendar and login gifts to
 * idle training and gift codes. Counters and properties carry the state: the tests set them, act
 * through the pages, and check the message sent, the property changed or the widget shown.
 * Claimant gets its requests answered at once by default. With Claimant(false) a request stays
 * open until the test answers it with finish, succeed, refuse or serve, or lets it time out, which
 * is how late, lost and mismatched answers are tried.
 */
#include "customer.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/events/welfare_marks.h"
#include "logic/money/welfare.h"
#include "logic/runtime/store.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "WelfarePanel", *calendar = "DailyCheckInPanel", *online = "OnlineRewardPanel",
                     *hangUp = "OffLineHookUpPanel";

struct Claimant : Customer {
    explicit Claimant(bool served = true) { host.answers = served; }

    Node& tab(int place) { return row(hub, "ListView_btn", place); }
    // Weeks are rows of seven pictures, and both are counted from 1. Day 9 is in row (9 + 6) / 7 =
    // 2 as picture 8 % 7 + 1 = 2; day 7 is still in row 1 as picture 7.
    Node& day(int number, std::string_view name = "Image_icon") {
        Node& week = row(calendar, "ListView_weeks", (number + 6) / 7);
        return *week.seek(format("Image_sign%d", (number - 1) % 7 + 1))->seek(name);
    }
    // The cast throws std::bad_cast if the named node isn't a Label, which fails the test at once.
    static std::string words(Node& row, std::string_view name) {
        return dynamic_cast<Label&>(*row.seek(name)).text();
    }
    bool told(const std::string& text) { return std::ranges::count(takeNotes(), text) > 0; }
    // One step per second, so the host gets a turn at each second instead of a single jump.
    void pass(int seconds) {
        while (seconds--) wait(1);
    }
};

Message signing(int day) { return Message(Network::MsgReSignDayRequest).int16(day); }

} // namespace

TEST_CASE("the player can sign in, make up a missed day and claim the reward for five days") {
    Claimant game;
    game.press("ActivityTopPanel", "Button_Activity3");
    CHECK(game.text(calendar, "Label_signed") == "5");
    // Day 9 is today, so five signed days become six and three are missed. Day 3 is a missed one:
    // its tap only asks, and the 50 ingots go after the yes, which leaves two missed.
    game.press(game.day(9));
    CHECK(game.day(9, "Image_signed").isShown());
    CHECK(game.text(calendar, "Label_signed") == "6");

    const std::int64_t gold = game.gold();
    game.allSent();
    game.press(game.day(3));
    CHECK(game.allSent().empty());
    game.confirm();
    CHECK(game.gold() == gold - 50);
    CHECK(game.text(calendar, "Label_missed") == "2");

    CHECK(game.tab(1).seek("red_point")->isShown());
    game.press(calendar, "Image_reward1");
    CHECK(game.isShown(calendar, "Image_hasget1"));
    CHECK_FALSE(game.tab(1).seek("red_point")->isShown());
}

TEST_CASE("a VIP is signed in automatically, and a pending make-up sign-in uses up the free one") {
    Claimant game(false);
    setProp(attr_vip_level, 1);
    // With 0 as today's number there is no day to sign, so opening the hub sends nothing. Once the
    // number is 9, the reload of the page signs day 9.
    setCounter({EID::gfmrqd, 'u'}, 0);
    game.allSent();
    game.open(hub);
    CHECK(game.allSent().empty());
    setCounter({EID::gfmrqd, 'u'}, 9);
    game.tap(game.tab(1)); // the first tap on the initial tab reloads its page
    game.tap(game.tab(1));
    CHECK(game.sent() == signing(9));

    // The make-up for day 3 goes out without a question and occupies the free one while its answer
    // is open, so day 6 asks first.
    game.tap(game.day(3));
    game.tap(game.day(6));
    CHECK(game.sent() == signing(3));
    game.press("FloatPanel", "Button_QX");
    // Answers settle requests in the order in which they were sent: the first is for day 9, the
    // refusal 1061 for day 3. That gives the free make-up back, and day 6 goes out directly.
    finish("MsgReSignDayResponse");
    finish("MsgReSignDayResponse", 1061);
    game.tap(game.day(6));
    CHECK(game.sent() == signing(6));
}

TEST_CASE("the calendar has no day for the 31st, so nothing is sent and there is no red point") {
    Claimant game(false);
    setProp(attr_vip_level, 1);
    // Bits 0 to 29 are set, so all 30 days are signed, and the five bits of 'y' mark the rewards
    // as taken. Day 31 has no bit of its own.
    setCounter({EID::gfmrqd}, (1 << 30) - 1);
    setCounter({EID::gfmrqd, 'y'}, 0b11111);
    setCounter({EID::gfmrqd, 'u'}, 31);
    game.allSent();
    game.open(hub);
    CHECK(game.allSent().empty());
    CHECK_FALSE(game.tab(1).seek("red_point")->isShown());
}

TEST_CASE("a pending make-up sign-in still counts after a change of tab, until it is settled") {
    Claimant game(false);
    setProp(attr_vip_level, 1);
    game.open(hub);
    // Today is settled first, so that day 3 is the only request in flight when the tab changes.
    finish("MsgReSignDayResponse"); // answers today's sign-in
    claimTier(Counter{EID::gfmrqd}, 9);
    game.tap(game.day(3));
    game.tap(game.tab(3));
    bool asks = false;
    SUBCASE("still pending") { asks = true; }
    SUBCASE("refused while another tab is open") { finish("MsgReSignDayResponse", 1061); }
    SUBCASE("never answered") { game.pass(11); }
    game.tap(game.tab(1));
    game.allSent();
    game.tap(game.day(6));
    // Only a make-up that is still pending uses up the free one: then a question opens and nothing
    // is sent. After a refusal, or 11 seconds without an answer, day 6 is sent at once.
    CHECK(game.isOpen("FloatPanel") == asks);
    CHECK(game.allSent().empty() == asks);
}

TEST_CASE("after midnight the missed day has its price, and the new day can be signed in") {
    Claimant game(false);
    game.open(hub);
    game.allSent();
    // Midnight passes in three ways: by the server's date, by the clock alone, or by the clock
    // with an old answer arriving after it. Day 9 must then be a missed day that asks for its
    // price, even if the server's counter still says 9.
    SUBCASE("the server has sent the new day") { setCounter({EID::gfmrqd, 'u'}, 10); }
    SUBCASE("the server is late") { game.host.worldTime += 86400; }
    SUBCASE("the server is late, and the answer to yesterday's last tap comes first") {
        game.host.worldTime += 86400;
        g_dispatcherEvent("msg_finish", "MsgReSignDayResponse", "", {Error::Success, 0, 0, 0, 0});
    }
    game.tap(game.day(9));
    CHECK(game.allSent().empty());
    game.press("FloatPanel", "Button_QX");
    setCounter({EID::gfmrqd, 'u'}, 10);
    game.tap(game.day(10));
    CHECK(game.sent() == signing(10));
}

TEST_CASE("sign-in rewards count every signed day, but the red point only those up to today") {
    Claimant game(false);
    // The shift binds tighter than the or, so days 1 to 4 and day 30 are signed. That makes five
    // in total, enough for the first reward, but only four up to today, too few for the red point.
    setCounter({EID::gfmrqd}, 0b1111 | 1 << 29);
    setCounter({EID::gfmrqd, 'u'}, 4);
    game.open(hub);
    CHECK_FALSE(game.tab(1).seek("red_point")->isShown());
    game.allSent();
    game.tap(calendar, "Image_reward1");
    CHECK(game.sent() == functionRequest(FuncProp::get_sign_reward, 1));
}

TEST_CASE("the welfare hub opens on the requested tab, if it is listed, under either of its names") {
    Claimant game(false);
    game.open("EveryDaySalaryPanel", 3);
    CHECK(game.isOpen(online));
    uiChange("CloseWelfarePanel");
    CHECK_FALSE(game.isOpen(hub));
    // Seven set bits mark all login gifts as taken, so their tab disappears, and so does the
    // closed recovery page. Three of five tabs remain, and a request for the missing tab 2 opens
    // neither it nor the calendar.
    setCounter({EID::gfmrdllb1, 'y'}, 127);
    setCounter({EID::gfmrdllb1, 'z'}, 7);
    game.role.closed.insert("Resource_Back");
    game.open(hub, 2);
    CHECK(game.widget<ListView>(hub, "ListView_btn").items().size() == 3);
    // doctest can't take a bare || apart, hence the inner parentheses.
    CHECK_FALSE((game.isOpen("LandingSevenPanel") || game.isOpen(calendar)));
}

TEST_CASE("a seven-day gift, an online reward and a gift code are claimed in the hub") {
    Claimant game;
    game.open(hub, 2);
    game.press("LandingSevenPanel", "Button_get");
    CHECK(game.flying("LandingSevenPanel") == 3);
    CHECK(game.text("LandingSevenPanel", "Button_get") == "第4天领取");
    CHECK(game.widget<Button>("LandingSevenPanel", "Button_get").isGrey());

    game.press(game.tab(3));
    game.allSent();
    game.press(*game.row(online, "ListView_tiers", 1).seek("Button_get"));
    CHECK(game.allSent() == std::vector{functionRequest(FuncProp::OnlineRepay, -1, 1),
                                        functionRequest(FuncProp::OnlineRepay, 2)});
    CHECK(game.flying(online) == 3);
    CHECK(game.words(game.row(online, "ListView_tiers", 1), "Label_need") == "60分钟");
    game.press(online, "Button_week");
    CHECK(eventCounter(EID::mzzxlj).z == 0b11);

    game.press(game.tab(4));
    game.press("ACodeExchangePanel", "Button_get");
    CHECK(game.told("请输入激活码"));
    game.widget<TextField>("ACodeExchangePanel", "TextField_code").type("VIP888");
    game.press("ACodeExchangePanel", "Button_get");
    CHECK(game.told("激活成功!"));
}

TEST_CASE("the answer for one day's login gift leaves the player on the day that they chose since") {
    constexpr const char* logins = "LandingSevenPanel";
    Claimant game(false);
    game.open(hub, 2);
    game.tap(logins, "Button_get");
    game.tap(game.row(logins, "ListView_days", 5));
    const Message claim = game.allSent().back();
    // The claim is served only after day 5 was chosen. The second field of the message holds the
    // claimed day, so the stamp is looked for in that row while the button keeps speaking of day
    // 5.
    serve(claim);
    CHECK(game.text(logins, "Button_get") == "第5天领取");
    CHECK(game.row(logins, "ListView_days", claim.fields[1].value.num()).seek("Image_hasget")->isShown());
    CHECK(game.flying(logins) == 3);
}

TEST_CASE("the answer for one system gift leaves the next one open") {
    constexpr const char* gift = "SystemGift";
    Claimant game(false);
    game.open(gift, "@gift,[51008]=2", 77, 0);
    game.tap(gift, "Button_get");
    game.host.screen(gift)->close();
    game.open(gift, "@gift,[60003]=1", 78, 0);
    // This answer is for gift 77, whose window is already closed. It must not count for 78, which
    // uses the same function number 6.
    game.succeed(6);
    CHECK(game.isOpen(gift));
}

TEST_CASE("last week's online reward can be claimed as soon as the server has counted the week") {
    Claimant game(false);
    setCounter({EID::mzzxlj}, 0);
    game.open(hub, 3);
    CHECK_FALSE(game.widget<Button>(online, "Button_week").isTouchable());
    // The page is already open; the button must wake from the counter's change alone.
    setCounter({EID::mzzxlj}, 0b11);
    CHECK(game.widget<Button>(online, "Button_week").isTouchable());
}

TEST_CASE("the next day's login gift can be claimed as soon as the server has counted the day") {
    constexpr const char* logins = "LandingSevenPanel";
    Claimant game(false);
    game.open(hub, 2);
    game.tap(game.row(logins, "ListView_days", 4));
    REQUIRE(game.text(logins, "Button_get") == "第4天领取");
    // Four set bits are four counted login days, so day 4 becomes claimable on the open page
    // without being chosen again.
    setCounter({EID::gfmrdllb1}, 0b1111);
    game.allSent();
    game.tap(logins, "Button_get");
    CHECK(game.sent() == functionRequest(FuncProp::get_7_days_reward, 4));
}

TEST_CASE("a refused online reward plays no sound and can be claimed again, in every row") {
    Claimant game(false);
    setCounter({EID::gfmrzxlb1, 'y'}, 0);
    setCounter({EID::gfmrzxlb1, 'z'}, 7200);
    game.open(hub, 3);
    // Settles the query that the page sends on opening, so that the refusal below meets the claim
    // and not the query.
    game.succeed(FuncProp::OnlineRepay);
    game.widget<ListView>(online, "ListView_tiers").scrollTo({0, 999});
    auto& fifth = dynamic_cast<Button&>(*game.row(online, "ListView_tiers", 5).seek("Button_get"));
    game.tap(fifth);
    // The tap locks the button until an answer comes. If a refusal didn't unlock it, the player
    // couldn't try again after making room in the bag.
    CHECK_FALSE(fifth.isTouchable());
    game.refuse(FuncProp::OnlineRepay, Error::Item_Player_BagisFull);
    CHECK(fifth.isTouchable());
    game.tap(online, "Button_week");
    game.refuse(FuncProp::get_lj_online_reward, Error::Item_Player_BagisFull);
    CHECK(game.widget<Button>(online, "Button_week").isTouchable());
    CHECK_FALSE(game.called(format("playSound %d", int{SoundEffect::buy})));
}

TEST_CASE("a missed activity can be recovered for coins, but not for coupons that the player lacks") {
    Claimant game;
    setProp(attr_coupon, 0);
    game.open(hub, 5);
    game.allSent();
    game.press("ResourceBack", "Button_all");
    game.press("ResourceBack", "Button_2");
    CHECK(game.told("您的绑定元宝不足，无法找回"));
    game.press(*game.row("ResourceBack", "ListView_rows", 1).seek("Button_back"));
    CHECK(game.text("ResourceBack", "Label_price1") == "45000");
    game.press("ResourceBack", "Button_1");
    CHECK(game.sent() == functionRequest(FuncProp::resource_back, 1, 1, 1));
    CHECK(game.isOpen("ItemReward"));
    CHECK(game.words(game.row("ResourceBack", "ListView_rows", 1), "Label_name") == "威望任务");
}

TEST_CASE("a negative escort counter shows a full day's runs on the page, but sets no red point") {
    Claimant game;
    game.load("gdResourceBack = { { eventid = 113, backevtid = 10703, consume = { 10 } } }");
    setCounter({EID::mnhs, 'z'}, 1);
    game.open(hub, 5);
    // The eight runs shown cost 10 each, which gives the price of 80 below.
    CHECK(game.words(game.row("ResourceBack", "ListView_rows", 1), "Label_left") == "8");
    game.press("ResourceBack", "Button_all");
    CHECK(game.text("ResourceBack", "Label_price1") == "80");
    setCounter({10703}, 8);
    CHECK(g_get_fl_canget_resourceback());
}

TEST_CASE("if the missed runs change while their price is shown, the player sees the new price first") {
    Claimant game;
    game.load("gdResourceBack = { { eventid = 113, backevtid = 10703, consume = { 10 } } }");
    setCounter({EID::mnhs, 'z'}, 1);
    game.open(hub, 5);
    game.press("ResourceBack", "Button_all");
    game.allSent();
    // The counter now takes 6 of the 8 runs, which leaves 2 at 10 each. The first tap only
    // refreshes the price from 80 to 20; the second sends the request.
    setCounter({10703}, 6);
    game.press("ResourceBack", "Button_1");
    CHECK(game.allSent().empty());
    CHECK(game.text("ResourceBack", "Label_price1") == "20");
    game.press("ResourceBack", "Button_1");
    CHECK(game.sent() == functionRequest(FuncProp::resource_back, 0, 1, 0));
}

TEST_CASE("offline rewards and their prices grow from ten minutes up to 72 hours") {
    Claimant game;
    // Seconds beyond a full minute are dropped, and from ten minutes on each minute brings 15000
    // experience. The prices are 0.45 and 1.5 per minute, rounded up: 61 minutes cost 28 instead
    // of 27.45 and 92 instead of 91.5. 4540 minutes are cut to 72 hours, that is 4320 minutes,
    // hence 64800000.
    const std::int64_t cases[][4] = {{9, 0, 0, 0},
                                     {10, 150000, 5, 15},
                                     {61, 915000, 28, 92},
                                     {150, 2250000, 68, 225},
                                     {4540, 64800000, 1944, 6480}};
    for (const auto& [minutes, exp, twice, fiveTimes] : cases) {
        setCounter({EID::lxjy}, minutes * 60 + 59);
        CHECK(std::array{offlineClaim(1).exp, offlineClaim(2).price, offlineClaim(3).price} ==
              std::array{exp, twice, fiveTimes});
    }
    setProp(attr_vip_level, 2);
    game.reach("SpecialOffersPanel");
    CHECK_FALSE(game.widget<Button>("SpecialOffersPanel", "Button_get3").isTouchable());
    const std::int64_t gold = game.gold();
    game.press("SpecialOffersPanel", "Button_get2");
    game.confirm();
    // 68 belongs to 150 minutes in the table above, so the page was reached with its own sample
    // and not with the 4540 minutes that the loop left.
    CHECK(game.gold() == gold - 68);
    CHECK_FALSE(game.widget<Button>("SpecialOffersPanel", "Button_get1").isTouchable());
    game.tapOutside();
    CHECK_FALSE(game.isOpen("SpecialOffersPanel"));
}

TEST_CASE("the older offline screen pays out experience and the materials of missed runs") {
    constexpr const char* older = "OffLineExpPanel";
    Claimant game;
    game.reach(older);
    game.host.answers = true;
    const auto count = [&](const char* slot) {
        return dynamic_cast<DigitLabel&>(game.part(older, slot, "AtlasLabel_count")).text();
    };
    CHECK(count("Image_Item1") == "6");
    game.allSent();
    for (const auto& [button, function] : {std::pair{"Button_GetExp2", FuncProp::GetOfflineExp},
                                           {"Button_GetItem2", FuncProp::GetOfflineItem}}) {
        game.press(older, button);
        game.confirm();
        CHECK(game.sent() == functionRequest(function, 2));
        CHECK_FALSE(game.widget<Button>(older, button).isTouchable());
    }
    game.press(older, "Button_close");
    // Runs the sample step of this screen again within the same game, so the runs claimed above
    // stay claimed and the count is 0.
    way::sample(older)(game.host);
    CHECK(count("Image_Item1") == "0");
}

TEST_CASE("idle training offers to buy a missing scroll, and asks before it is closed while running") {
    Claimant game;
    // The loop walks over a copy, because taking the last of an item may remove it from the list
    // being walked.
    for (const ItemPtr& item : std::vector(gdUserItem.items()))
        if (item->sid >= 50125 && item->sid <= 50129) takeFrom(*item, item->count);
    game.open(hangUp);
    game.pass(1);
    CHECK(game.widget<ListView>(hangUp, "ListView_spots").offset().y > 0);
    const std::int64_t gold = game.gold();
    game.press(hangUp, "Button_use");
    game.confirm();
    CHECK(game.gold() == gold - 198);
    CHECK(game.text(hangUp, "Button_use") == "使  用");

    game.press(hangUp, "Button_hook");
    game.press(hangUp, "Button_close");
    // The question is open over the page. A tap where the page has its close button must only
    // dismiss the question, not reach through and close the page.
    game.host.stage.tap(game.widget<Button>(hangUp, "Button_close").toWorld({22, 22}));
    game.pass(1);
    CHECK((game.isOpen(hangUp) && !game.isOpen("FloatPanel")));
    game.press(hangUp, "Button_close");
    game.confirm();
    CHECK_FALSE(game.isOpen(hangUp));
    CHECK(HeroData::getProp(attr_guaji_start_time) == 0);
}

TEST_CASE("idle training locks the choice of spots, estimates its rewards after five minutes and pays out") {
    Claimant game;
    game.press("ActivityTopPanel", "Button_Activity7");
    const auto isLocked = [&] {
        return !dynamic_cast<Widget&>(game.row(hangUp, "ListView_spots", 1)).isTouchable();
    };
    CHECK(game.widget<ListView>(hangUp, "ListView_scrolls").items().size() == 2);
    game.press(*game.row(hangUp, "ListView_scrolls", 1).seek("Button_use"));
    CHECK(game.words(game.row(hangUp, "ListView_scrolls", 1), "Label_time").ends_with("分钟"));
    game.press(hangUp, "Button_hook");
    CHECK(isLocked());
    // 280 seconds are below the five minutes for the first estimate; 40 more make 320.
    game.pass(280);
    CHECK_FALSE(game.isShown(hangUp, "Image_reward1"));
    game.pass(40);
    CHECK(game.isShown(hangUp, "Image_reward3"));
    game.press(hangUp, "Button_close");
    game.press("FloatPanel", "Button_QX");
    game.press(hangUp, "Button_collect");
    CHECK_FALSE(isLocked());
    CHECK(HeroData::getProp(attr_guaji_start_time) == 0);

    // From here on the server is silent, so the choice stays locked until the test refuses the
    // start; the refusal must undo the lock.
    game.host.answers = false;
    game.tap(hangUp, "Button_hook");
    game.refuse(FuncProp::offline_guaji, Error::NotEnoughLevel);
    CHECK_FALSE(isLocked());
    CHECK(game.text(hangUp, "Button_hook") == "开始挂机");
}

TEST_CASE("a late notification doesn't restart stopped idle training, even after the page was reopened") {
    Claimant game(false);
    const std::int64_t began = CommonFunc::getWorldTime() - 1000;
    setProp(attr_guaji_start_time, began);
    game.open(hangUp);
    notifyFunction(FuncProp::offline_guaji, 1);
    // Collecting stops the training, but the answer to the stop is still open. A notification can
    // arrive after the stop, and neither this page nor a reopened one may take it for a new start.
    game.tap(hangUp, "Button_collect");
    for (const bool isReopened : {false, true}) {
        if (isReopened) {
            game.tap(hangUp, "Button_close");
            game.open(hangUp);
        }
        notifyFunction(FuncProp::offline_guaji, 1);
        CHECK(game.widget<Button>(hangUp, "Button_hook").isTouchable());
        CHECK(game.text(hangUp, "Button_hook") == "开始挂机");
    }
    game.succeed(FuncProp::offline_guaji);                       // the query of the first opening
    game.refuse(FuncProp::offline_guaji, Error::NotEnoughLevel); // the stop: it still runs
    // As the stop has failed, the same notification is valid again and brings the rewards back.
    notifyFunction(FuncProp::offline_guaji, 1);
    CHECK(game.widget<Button>(hangUp, "Button_collect").isTouchable());
}

TEST_CASE(
    "if idle training couldn't be stopped, its rewards are offered again and no new start discards them") {
    for (const bool isLost : {false, true}) {
        CAPTURE(isLost);
        Claimant game(false);
        setProp(attr_guaji_start_time, CommonFunc::getWorldTime() - 7200);
        game.open(hangUp);
        game.allSent();
        game.tap(hangUp, "Button_hook"); // before the screen knows about the rewards
        // The tap asks about the running training instead of starting a new one, which would
        // discard two hours of rewards.
        CHECK(game.sent() == functionRequest(FuncProp::offline_guaji, 1));
        notifyFunction(FuncProp::offline_guaji, 1);
        // Two queries are open, one from opening the page and one from the tap above. Both are
        // answered first, so that the refusal further down meets the stop.
        for (int queries = 0; queries < 2; ++queries) game.succeed(FuncProp::offline_guaji);
        game.tap(hangUp, "Button_collect");
        game.allSent();
        game.tap(hangUp, "Button_hook");
        CHECK(game.allSent().empty());
        // Whether the stop is refused or never answered, the page falls back to running and asks
        // the server for the rewards again.
        if (isLost)
            game.pass(11);
        else
            game.refuse(FuncProp::offline_guaji, Error::Item_Player_BagisFull);
        CHECK(game.text(hangUp, "Button_hook") == "停止挂机");
        CHECK(game.sent() == functionRequest(FuncProp::offline_guaji, 1));
        notifyFunction(FuncProp::offline_guaji, 1);
        CHECK(game.widget<Button>(hangUp, "Button_collect").isTouchable());
    }
}

TEST_CASE("the estimate for idle training counts full intervals, the scroll's time and the month card") {
    Claimant game;
    // One interval is 300 seconds and brings 1000 experience and 2 items. The arguments 2 and 3600
    // below double the experience for the first hour.
    const Rows spots("gdGuajiData", "[1] = { exp = 1000, rewards = { { sid = 40005, cnt = 2 } } }");
    const auto after = [](int seconds) {
        setProp(attr_guaji_start_time, CommonFunc::getWorldTime() - seconds);
        return getGuajiRewards(gdGuajiData[1], 2, 3600);
    };
    // The first interval counts one second early, at 299 instead of 300.
    CHECK(after(298).empty());
    CHECK(after(299).at(0).count == 2);
    // Nine hours would be 108 intervals and 216 items; 192 items are 96 intervals, the cap of
    // eight hours.
    CHECK(after(9 * 3600).at(0).count == 192);
    // 10950 seconds hold 36 full intervals: 72 items and 36000 experience. The scroll covers 12 of
    // them and adds 12000, giving 48000. The month card raises both by a fifth: 86.4 items are cut
    // to 86, and 48000 becomes 57600.
    CHECK(after(10950) == std::vector<Reward>{{40005, 72}, {1, 48000}});
    setProp(attr_months_card_type, 3);
    CHECK(after(10950) == std::vector<Reward>{{40005, 86}, {1, 57600}});
}

TEST_CASE("refining shows the times left, and the last one closes its window") {
    Claimant game;
    game.press("ActivityTopPanel", "Button_Activity13");
    CHECK(game.text("ExpRefinePanel", "Label_price") == "50");
    game.press("ExpRefinePanel", "Button_refine");
    CHECK(game.text("ExpRefinePanel", "Label_left") == "4");
    setCounter({EID::pjylz}, 4);
    game.wait(1.1); // the button rests, because its price has risen
    game.press("ExpRefinePanel", "Button_refine");
    CHECK_FALSE(game.isOpen("ExpRefinePanel"));
}

TEST_CASE("a second refinement or prayer waits for the answer to the first") {
    for (const auto& [screen, button, function] :
         {std::tuple{"ExpRefinePanel", "Button_refine", FuncProp::exp_refine},
          std::tuple{"praypanel", "Button_pray", FuncProp::qf}}) {
        Claimant game(false);
        game.open(screen);
        game.allSent();
        game.tap(screen, button);
        // An answer to another function must not release the button. Only the refusal of this very
        // request lets the second one go out.
        game.succeed(FuncProp::get_sign_reward);
        game.tap(screen, button);
        CHECK(game.sent() == functionRequest(function, 1));
        game.refuse(function, Error::NotEnoughItem);
        game.tap(screen, button);
        CHECK(game.sent() == functionRequest(function, 1));
    }
}

TEST_CASE("the stone boxes of the bag are opened until the last one is gone") {
    Claimant game;
    game.reach("BagMainPanel");
    game.use(gdUserItem.at(49));
    game.press("RandomStoneBoxPanel", "Button_1");
    // 20 is exactly what the remaining boxes cost, so the purse ends at 0 when the last box closes
    // the window.
    setProp(attr_gold, 20);
    game.press("RandomStoneBoxPanel", "Button_2");
    game.confirm();
    CHECK(game.gold() == 0);
    CHECK_FALSE(game.isOpen("RandomStoneBoxPanel"));
}

TEST_CASE("the level 20 gift is claimed once by itself, and a system gift's items are read from its text") {
    Claimant game(false);
    game.allSent();
    game.open("LiBaoTwoPanel");
    game.pass(11);
    CHECK(game.sent() == functionRequest(FuncProp::get_lvl20_gift));

    // Only complete numbered pairs after the gift mark count: [51008]=2 and [60003]=1. The pair
    // before the mark, the key x, the value that isn't a number and the unfinished [2] at the end
    // are skipped.
    game.open("SystemGift", "[2]=9@gift,[51008]=2 [x]=1[4]=[[60003]=1,[2]", 77, 0);
    CHECK(game.widget<ListView>("SystemGift", "ListView_items").items().size() == 2);
    game.tap("SystemGift", "Button_get");
    CHECK(game.sent() == functionRequest(6, 77));
    // A full bag keeps the gift open for another try, while error 58 closes its window.
    game.refuse(6, Error::Item_Player_BagisFull);
    CHECK(game.isOpen("SystemGift"));
    game.tap("SystemGift", "Button_get");
    game.refuse(6, 58);
    CHECK_FALSE(game.isOpen("SystemGift"));
}

TEST_CASE("the gold return is requested at most every two seconds, and closing it closes the NPC's window") {
    Claimant game(false);
    game.reach("ercefanhuanPanel");
    // The six presses together last longer than two seconds, so a second request gets through, but
    // no third.
    for (int tap = 0; tap < 6; ++tap) game.press("ercefanhuanPanel", "Button_get");
    CHECK(game.allSent().size() == 2);
    game.tap("ercefanhuanPanel", "Button_close");
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
}

TEST_CASE("a red packet's code is claimed with a signed form, shown in its own row, and copied") {
    constexpr const char *packets = "WeChatRedBagMainPanel", *logins = "WeixinGiftDLPanel",
                         *combat = "WeixinGiftZLPanel";
    Claimant game;
    game.reach(logins);
    CHECK(game.widget<ListView>(packets, "ListView_btn").items().size() == 4);
    const auto second = [&](const char* page) -> Node& { return game.row(page, "ListView_rows", 2); };
    game.press(*second(logins).seek("Button_get"));
    CHECK(eventCounter(EID::wechatlxdl).z == 0); // the deployment has no key yet

    // The settings are read at the time of the claim, so they can be set while the page is open;
    // the row that did nothing before now gets its code.
    setenv("VORLEN_FORM_KEY", "key", 1);
    setenv("VORLEN_CODE_CLAIM_URL", "https://codes.example/claim", 1);
    game.press(*second(logins).seek("Button_get"));
    CHECK(game.words(second(logins), "Label_code") == "HB120-7K2M");
    game.press(*second(logins).seek("Button_copy"));
    CHECK(game.called("copyToClipboard HB120-7K2M"));
    CHECK(game.told("复制剪切板成功"));

    setProp(attr_combat_data_num, 60000);
    game.press(game.row(packets, "ListView_btn", 4));
    game.press(combat, "gift_page_198");
    CHECK(second(combat).seek("Button_recharge")->isShown());
    setCounter({EID::wechatzlhb}, 0b11);
    game.press(*second(combat).seek("Button_get"));
    CHECK(eventCounter(EID::wechatzlhb).z == 1 << 4);
    CHECK(game.words(second(combat), "Label_code") == "HB422-7K2M");

    gdvorlen::set_data("login", "aid", 0);
    // With aid at 0 this claim changes nothing: bit 4 stays the only one set.
    game.press(*game.row(combat, "ListView_rows", 1).seek("Button_get"));
    CHECK(eventCounter(EID::wechatzlhb).z == 1 << 4);

    // The service now reports the code as claimed, and the top bar rebuilds its icons.
    setenv("VORLEN_CODE_STATE_URL", "https://codes.example/state", 1);
    game.host.closeScreens();
    game.host.screen("ActivityTopPanel")->close();
    game.open("ActivityTopPanel");
    game.role.closed.insert("shop");
    game.wait(0.2);
    CHECK(eventRecord("msg_change").is("msg_change", "MSGHttpPostFormRet"));
    CHECK(dataOfEvent("msg_change", 3).text() == "1");
    CHECK_FALSE(game.isShown("ActivityTopPanel", "Button_Activity9"));
    // The environment belongs to the whole process, so the settings would otherwise reach tests
    // that run later.
    for (const char* setting : {"VORLEN_FORM_KEY", "VORLEN_CODE_CLAIM_URL", "VORLEN_CODE_STATE_URL"})
        unsetenv(setting);
}

TEST_CASE(
    "the top recharge is claimed and its codes are copied, and a packet for power leads to the assistant") {
    constexpr const char* top = "WeixinGiftPTPanel";
    Claimant game;
    setProp(attr_combat_data_num, 0);
    game.reach(top);
    game.host.answers = true;
    game.press(top, "Button_get");
    CHECK(game.isShown(top, "Image_hasget"));
    game.press(top, "Button_look");
    game.press(*game.row(top, "ListView_codes", 2).seek("Button_copy"));
    CHECK(game.called("copyToClipboard PT02-3R8D"));
    game.press(top, "Button_closeCodes");
    game.press(game.row("WeChatRedBagMainPanel", "ListView_btn", 4));
    const auto button = [&game](const char* name) -> Node& {
        return *game.row("WeixinGiftZLPanel", "ListView_rows", 3).seek(name);
    };
    // The reference is held across the changes below, so the tab's row must stay the same node
    // while its red point switches on.
    const Node& mark = *game.row("WeChatRedBagMainPanel", "ListView_btn", 4).seek("red_point");
    CHECK_FALSE(mark.isShown());
    game.press(button("Button_growth"));
    CHECK(game.isOpen("SmallAssistant"));
    // Enough power replaces the button for growth with the one for claiming, and only then does
    // the tab gain its red point.
    setProp(attr_combat_data_num, 10000000);
    game.wait(0.1);
    CHECK(button("Button_get").isShown());
    CHECK(mark.isShown());
}
