/*
 * Checks the windows of the festivals: which tabs they list, which one they select, and when red
 * points come and go. The tests start from sample data, change single event times, properties or
 * counters, and read the tabs back as one line of text. In that text brackets enclose the selected
 * tab and an exclamation mark stands for a red point. Doctest runs a test from its top for each
 * subcase, so subcases don't see each other's changes.
 */
#include "page.h"

#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/events/festival_events.h"
#include "logic/events/server_days.h"
#include "logic/runtime/store.h"
#include "value/text.h"

using namespace EntityProp;
using namespace WorldProp;

namespace {

constexpr const char* newYear = "NewYearACT";
constexpr std::int64_t day = 86400;

// Index 1 of the property holds the event's end, while a call without an index writes its start.
// An end equal to the present second already counts as over.
void endWindow(int window) { setWorldData(window, storedWorldTime(), 1); }
// Days count from 1: day 1 begins now, and day 8 began 7 * 86400 = 604800 seconds ago.
void playServerDay(int number) {
    gdvorlen::set_data("activity", "world_begin_time", storedWorldTime() - (number - 1) * day);
}
// Looks for plain text, so the caller decides how strict the check is: brackets ask for the
// selected tab, and a space after the name rules out a red point.
bool has(const std::string& tabs, const char* tab) { return tabs.find(tab) != std::string::npos; }

} // namespace

TEST_CASE("each festival's icon opens its window at the first red point, and comes back when it closes") {
    struct Case {
        int icon;
        const char *frame, *tabs;
    };
    // The text is read after opening, when the selected tab may have lost its red point already,
    // since seeing a page can spend it. In GanEnJie the first tab has no red point, so the window
    // opens at the second.
    const Case cases[] = {
        {17, "OpenSummerAct", "[夏日特惠] 清凉时装! 双倍经验! 砸金蛋"},
        {19, "OpenQixiAct", "[登录宝箱]! 金猪送礼! 双倍经验! 充值排行 光翼礼包"},
        {20, "OpenTeachersDayAct", "[双倍经验] 充值排行 时装展示! 累计充值! 光翼特卖 砸金蛋 新图预告"},
        {22, "OpenMidAutumnFestival", "[金猪送礼] 双倍经验! 限时特卖!"},
        {23, "OpenNationalDayAct", "[连续充值] 累计充值 充值排行 砸金蛋 双倍经验"},
        {27, "OpenHalloween", "[金猪送礼] 砸金蛋 双倍经验! 登录宝箱! 限时特卖! 碧玉兑换"},
        {28, "OE_ShuangShiYiPanel", "[砸金蛋]! 登录宝箱! 商城狂欢! 双倍充值! 折扣特卖 新图开放!"},
        {29, "GanEnJie", "砸金蛋 [金猪送礼] 双倍经验! 登录宝箱! 折扣特卖!"},
        {30, "ShuangDanKuangHuan",
         "[登录宝箱]! 砸金蛋! 时装特卖! 幻武特卖! 称号特卖! 金猪送礼 双倍经验 充值排行 消费排行 折扣特卖!"},
        {31, newYear,
         "[在线奖励]! 双倍充值! 登录宝箱! 砸金蛋! 时装特卖! 幻武特卖! 称号特卖! 连续充值! 新春红包! 金猪送礼 "
         "双倍经验 商城狂欢 充值排行 消费排行"},
    };
    for (const Case& is : cases) {
        CAPTURE(std::string(is.frame));
        Game game;
        game.load("gdSummerAct = { [3] = { newPrice = 1 } }");
        setProp(attr_golden_egg_score, 0);
        const std::string icon = format("Button_Activity%d", is.icon);
        game.tap("ActivityTopPanel", icon);
        REQUIRE(game.isOpen(is.frame));
        CHECK(tabsOf(game, is.frame) == is.tabs);
        // The top bar gets a second of game time to hide the icon, and another one below to bring
        // it back.
        game.wait(1);
        CHECK(!game.isShown("ActivityTopPanel", icon));
        game.tap(is.frame, "Button_close");
        game.wait(1);
        CHECK(!game.isOpen(is.frame));
        CHECK(game.isShown("ActivityTopPanel", icon));
    }
}

TEST_CASE("a festival's window has a tab for each event that is on") {
    Game game;
    SUBCASE("an event is on from its first second until just before its last; the carnival stays") {
        // A start equal to now tests the other bound: the event must already be on.
        setWorldData(prop_world_doubleeleven_kickegg, storedWorldTime());
        for (const int window : {prop_world_doubleeleven, prop_world_doubleeleven_loginbox})
            endWindow(window);
        playServerDay(8);
        game.open("OE_ShuangShiYiPanel");
        // Against the list in the icon test, 登录宝箱 and 新图开放 are gone, 商城狂欢 remains without its red
        // point, and 消费排行 has joined on day 8.
        CHECK(tabsOf(game, "OE_ShuangShiYiPanel") == "[砸金蛋]! 商城狂欢 双倍充值! 折扣特卖 消费排行");
    }
    SUBCASE("a ranking is shown only while its switch is 1") {
        // 2 is neither 0 nor 1, so a check for any value but 0 would fail here: 充值排行 would then
        // stand between the two names below.
        setWorldData(prop_world_HappyNewYear_rechargerankisopen, 2);
        game.open(newYear);
        CHECK(tabsOf(game, newYear).ends_with("商城狂欢 消费排行"));
    }
    SUBCASE("summer shows only its own pages that are in both lists, and value 2 opens the first one") {
        // Row b has a time but its page isn't one of summer's, and row d belongs to event 2, which
        // has no time, so a and c remain. The request for 3 still selects A, although c is the one
        // with a red point.
        const Rows table("gdSummerActData", R"(
            panelstr = { "OR_SummerZjdPanel", "OR_SummerWingPanel", "OR_doubelexpPanel", "OR_SummerCjPanel" },
            sequenceID = { 4, 1, 3, 2 }, btDataSel = { "a", "b", "c", "d" }, btDataNor = { "A", "B", "C", "D" },
            activitytime = { [1] = 1, [3] = 1, [4] = 1 })");
        setProp(attr_golden_egg_score, 0);
        game.open("OpenSummerAct", 3);
        CHECK(tabsOf(game, "OpenSummerAct") == "[A] c!");
    }
    SUBCASE("Halloween's ranking has no tab in the server's first week, even if a tab before it is hidden") {
        // With 金猪送礼 gone the later tabs move up by one. Leaving out the ranking by a fixed place
        // would then hit a neighbour, so 双倍经验 is checked on both days.
        endWindow(prop_world_halloween_piggift);
        for (const int today : {7, 8}) {
            playServerDay(today);
            Screen* frame = game.open("OpenHalloween");
            CHECK(has(tabsOf(game, "OpenHalloween"), "充值排行") == (today == 8));
            CHECK(has(tabsOf(game, "OpenHalloween"), "双倍经验"));
            frame->close();
        }
    }
}

TEST_CASE("without a red point Thanksgiving opens its second tab") {
    Game game;
    *unviewedPages = {.g_d_od_thanks_JinZhu = false, .g_d_od_thanks_double = false};
    // A red point would decide the opening tab, so the flags above and these properties have to
    // put out those of the remaining tabs. With 金猪送礼 over, 双倍经验 is the second tab in the list.
    setProps({{attr_golden_egg_score, 0},
              {attr_thanksgiving_box_is_get, 1},
              {thanksgiving_attr_soul_gift_state, 1}});
    endWindow(prop_world_thanksgiving_piggift);
    playServerDay(16);
    game.open("GanEnJie");
    CHECK(tabsOf(game, "GanEnJie") == "砸金蛋 [双倍经验] 登录宝箱 折扣特卖 消费排行");
}

TEST_CASE("a page that was seen loses its red point for good") {
    Game game;
    game.open("OpenQixiAct");
    tapTabAt(game, "OpenQixiAct", 3);
    game.tapOutside();
    REQUIRE(!game.isOpen("OpenQixiAct"));
    game.open("OpenQixiAct");
    // The space after 双倍经验 matters: it fails if the red point is back.
    CHECK(tabsOf(game, "OpenQixiAct").starts_with("[登录宝箱]! 金猪送礼! 双倍经验 "));
    CHECK(unviewedPages->g_d_os_Summer_doubelExp); // the same page in another festival
}

TEST_CASE("a page can lead to the second tab, but stays open when that tab's event is over") {
    constexpr const char* frame = "OpenTeachersDayAct";
    Game game;
    game.reach("Com_LjRechargePanel");
    SUBCASE("the event is on") {
        msgChange("openClothshowPag");
        CHECK(has(tabsOf(game, frame), "[充值排行]"));
        CHECK(!game.isOpen("Com_LjRechargePanel"));
    }
    SUBCASE("the event is over") {
        const Rows table("gdTeachersDayActData", "timeID = { 7875, 7874, 1, 7874 }");
        msgChange("openClothshowPag");
        // No bracket at all means that no tab is selected, while the page from before stays open.
        // Tapping a tab must still work from this state.
        CHECK(!has(tabsOf(game, frame), "["));
        CHECK(game.isOpen("Com_LjRechargePanel"));
        tapTabAt(game, frame, 1);
        CHECK(tabsOf(game, frame).starts_with("[双倍经验]"));
    }
}

TEST_CASE("a festival's window shows the right page after the recharge screen") {
    Game game;
    SUBCASE("New Year rebuilds the open page and scrolls to its tab") {
        const NodeRef<Screen> before = game.reach("OT_LianxuChongZhiPanel");
        uiMessage("OE_ShuangShiYiPanel");
        game.wait(0.1);
        CHECK(game.isOpen("OT_LianxuChongZhiPanel"));
        // The page was open before the message too, so only a different object proves that it was
        // rebuilt.
        CHECK(game.host.screen("OT_LianxuChongZhiPanel") != before.get());
        way::tap("Button_close")(game.host);
        game.attach(loadScene(newYear, {14}));
        tapTabAt(game, newYear, 14); // fails if the tab is out of sight
    }
    SUBCASE("Double Eleven opens its fourth tab") {
        game.open("OE_ShuangShiYiPanel");
        uiMessage("OE_ShuangShiYiPanel");
        CHECK(game.isOpen("OE_DoubleCharge"));
    }
}

TEST_CASE("a counter's update only clears the open tab's red point, a property's refreshes all of them") {
    Game game;
    setCounter({EID::doubleonedbcz}, 0);
    game.reach("OY_DoubleCharge");
    // The open tab's red point goes out although the new value holds a reward. The next property
    // update has nothing to do with this page, yet it brings the mark back, because it checks all
    // tabs again.
    setCounter({EID::doubleonedbcz}, 0b10);
    CHECK(has(tabsOf(game, newYear), "[双倍充值] "));
    setProp(attr_HappyNewYear_onLineTime, 126);
    CHECK(has(tabsOf(game, newYear), "[双倍充值]!"));
}

TEST_CASE("the New Year window marks claimed rewards, and a tab loses its red point with its last reward") {
    Game game;
    game.host.answers = true;
    game.tap("ActivityTopPanel", "Button_Activity31");
    // The host answers by itself here, and the pause lets the answer arrive before the page is
    // read.
    const auto claim = [&game](Page& page, std::size_t place) {
        page.claim(place);
        game.wait(0.5);
    };

    Page online(game, "OY_OnLinePanel");
    CHECK(online.text("timecunt") == "2小时5分");
    claim(online, 2);
    // The 2-hour reward is still waiting, so the first claim must not clear the tab's mark.
    CHECK(tabsOf(game, newYear).starts_with("[在线奖励]!"));
    claim(online, 3);
    CHECK(online.rows("AtlasLabel_18") == "1 Ig_Over\n1.5 Ig_Over\n2 Ig_Over\n5 Ig_NoOver\n10 Ig_NoOver\n");
    // The property counts minutes: 299 is 4:59, and the 60 seconds below complete the fifth hour.
    // Its row turns claimable without another update of the property.
    setProp(attr_HappyNewYear_onLineTime, 299);
    game.host.step(60);
    game.wait(0.5);
    CHECK(online.text("timecunt") == "5小时0分");
    CHECK(online.rows("AtlasLabel_18") == "1 Ig_Over\n1.5 Ig_Over\n2 Ig_Over\n5 Button_get\n10 Ig_NoOver\n");
    claim(online, 4);

    tapTabAt(game, newYear, 2);
    Page doubled(game, "OY_DoubleCharge");
    claim(doubled, 1);
    CHECK(doubled.rows("AtlasLabel_18").starts_with("6 Ig_Over\n30 Ig_NoOver\n"));

    tapTabAt(game, newYear, 8);
    Page days(game, "OT_LianxuChongZhiPanel");
    claim(days, 1);
    // Claimed days stand at the end of the list, so the row just taken is looked for there and not
    // at place 1.
    CHECK(days.rows().ends_with("连续充值1天 Image_hasget\n连续充值2天 Image_hasget\n"));
    // The first two tabs have no mark left, although their later steps, such as 10 hours online,
    // are still to be reached.
    CHECK(tabsOf(game, newYear).starts_with("在线奖励 双倍充值 登录宝箱!"));
    CHECK(has(tabsOf(game, newYear), "[连续充值] "));
}
