/*
 * The test cases open event pages of a new or a merged server and compare what they show: the
 * order of rows, stocks, red points, dates and countdowns. A Game supplies the host, a Page reads
 * one open screen, and props, counters, world data or a Situation set the server's state. What
 * must hold at opening is set before the page is made; what an open page has to follow is set
 * afterwards. The city war case also calls the date calculation directly, with its own clock
 * times.
 */
#include "page.h"

#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/events/city_war_date.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/text/time_text.h"

using namespace EntityProp;

namespace {

constexpr std::int64_t hour = 3600, day = 24 * hour;

// The Game base is complete before this constructor body runs, so the situation is applied to a
// ready host and before a test opens its first screen.
struct MergedGame : Game {
    MergedGame() { way::in(Situation::MergedServer)(host); }
};

} // namespace

TEST_CASE("a merged server has five races, whose claims lower the stock, and a side for recharge events") {
    Game game;
    game.reach("MS_herolevelPanel");
    CHECK(dynamic_cast<TabScreen&>(*game.host.screen("MergeServerPanel")).tabButtons().size() == 5);
    game.host.answers = true;
    Page page(game, "MS_herolevelPanel");
    CHECK(page.text(1, "Label_left") == "404");
    page.claim(1);
    game.wait(0.5);
    CHECK(page.flying() == 2);
    // Claimable rows come first, then the unreached ones, then the claimed ones, so stage 6 stands
    // above stage 1. The stock is therefore read at place 3 next, where 404 has become 403.
    CHECK(page.rows() == "2阶 Button_get\n6阶 Image_cantget\n1阶 Image_hasget\n");
    CHECK(page.text(3, "Label_left") == "403");
    g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0, 0, 0, 0});
    CHECK(page.text(3, "Label_left") == "403"); // the row has moved to the end, and its stock with it

    game.tap("PoolingServerPanel", "Button_records4");
    CHECK(tabsOf(game, "MergeRechargePanel")
              .starts_with("[累计充值]! 累计消费! 连续充值! 龙城争霸 充值寻宝 双倍经验 时装购买"));
}

TEST_CASE("a new seal lights the red points that lead to its rebate") {
    MergedGame game;
    // These four start at zero so that the first pass has no seal, and the medal level is the only
    // one of them that the loop changes.
    setProps({{attr_treasure_lv_shield, 0},
              {attr_treasure_lv_bloodjade, 0},
              {attr_treasure_lv_dragonsoul, 0},
              {attr_achievement_medal_level, 0}});
    setCounter({EID::lxcz, 'z'}, 7);
    game.open("OpenServerkhPanel", 2);
    // The node is looked up once and read in both passes, so the open panel has to switch this red
    // point in place; a rebuilt button would leave the reference dangling.
    const auto& side = *game.widget<Button>("OpenServerkhPanel", "Button_records4").seek("red_point");
    for (const bool hasSeal : {false, true}) {
        setProp(attr_achievement_medal_level, hasSeal);
        CHECK(tabsOf(game, "OpenqmthPanel") ==
              (hasSeal ? "[进阶回馈]! 连续充值 消费排行" : "[进阶回馈] 连续充值 消费排行"));
        CHECK(side.isVisible() == hasSeal);
    }
}

TEST_CASE("the reward for golden eggs lights its side only after the first merge, which brings the eggs") {
    for (const int merges : {1, 2}) {
        MergedGame game;
        game.load("gdMergeServerData = {}"); // so nothing else has a reward
        // Overrides the merge count of the situation before the panel opens, so the red point is
        // judged at opening and not through an update.
        setWorldData(WorldProp::prop_world_merge_cnt, merges);
        setProp(attr_golden_egg_score, 1000);
        game.open("PoolingServerPanel");
        const auto& side = game.widget<Button>("PoolingServerPanel", "Button_records4");
        CHECK(side.seek("red_point")->isVisible() == (merges == 1));
    }
}

TEST_CASE("the races of a merged server") {
    MergedGame game;
    // The higher requirement is written first in the wing and wxjj tables, so a page that sorts
    // gives a different order from one that keeps the table's order.
    game.load(R"(gdMergeServerData = {
        wing = { { reqLvl = 30, total = 999 }, { reqLvl = 1, total = 999 } },
        wxjj = { { reqLvl = 9000, total = 5 }, { reqLvl = 0, total = 5 } },
        hero = { { reqLvl = 0, total = 999 } },
        sqjj = { { reqLvl = 0, total = 5 } },
    })");
    SUBCASE("reached goals are listed first, except in the race of the elements") {
        setProp(attr_os_fight_wing_hasget, 0);
        CHECK(Page(game, "MS_wingPanel").rows() == "1阶 Button_get\n30阶 Image_cantget\n");
        // The unreached 9000 stays on top here. The row without a requirement has an empty label,
        // which is why its line begins with a space.
        CHECK(Page(game, "MS_FiveElementsPanel").rows() == "9000级 Image_cantget\n Button_get\n");
    }
    SUBCASE("a player without a companion is shown at stage 0") {
        way::in(Situation::NoCompanion)(game.host);
        Page page(game, "MS_herolevelPanel");
        CHECK(page.text("Label_14") == "0阶");
        CHECK(page.rows() == " Button_get\n");
    }
    SUBCASE("the stock is never requested, and its updates don't move the rows") {
        Page page(game, "MS_ArtifactPanel");
        CHECK(game.allSent().empty());
        // The counter goes to 7 while the total is only 5; the label then has to read 0 and not a
        // negative number.
        setWorldData(WorldProp::prop_ns_fight_sqjj_1, 7);
        g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0});
        CHECK(page.text(1, "Label_left") == "0");
        CHECK(page.rows() == "0 Button_get\n");
    }
}

TEST_CASE("buying the fashion always asks first, and it stays on offer after a refusal") {
    constexpr const char* fashion = "MS_myszgmPanel";
    Game game;
    game.reach(fashion);
    game.host.answers = true;
    // Collects the words of the question from the rich text parts of the float panel, agrees, and
    // expects the purchase request. It serves both attempts, so the request has to go out even
    // when the gold falls short.
    const auto buy = [&game] {
        game.tap(fashion, "Button_15_0");
        std::string question;
        for (const NodePtr& part : game.host.screen("FloatPanel")->layout().children())
            if (const auto* words = dynamic_cast<RichText*>(part.get())) question += plainText(words->runs());
        CHECK(question == "花费39800元宝购买，确定吗？");
        game.tap("FloatPanel", "Button_QD");
        game.wait(0.5);
        CHECK(game.sent() == functionRequest(FuncProp::buy_fashion));
    };
    // One short of the price of 39800: the purchase fails, so the bought picture stays hidden and
    // the second attempt can tap the same button again.
    setProp(attr_gold, 39799);
    buy();
    CHECK(!game.isShown(fashion, "Image_buy"));
    setProp(attr_gold, 39800);
    buy();
    CHECK(game.isShown(fashion, "Image_buy"));
    CHECK(!game.isShown(fashion, "Button_15_0"));
}

TEST_CASE("the double experience notice covers one day, and is empty on a server without a merge") {
    SUBCASE("merged") {
        MergedGame game;
        Page page(game, "MS_mysbjyPanel");
        CHECK(page.text("Label_27") == "2026年12月27日-2026年12月27日23时59分59秒");
        CHECK(page.text("Label_36") == "0天23小时59分59秒");
    }
    SUBCASE("not merged") {
        Game game;
        // The label is sought directly because Page::text requires one to exist and would fail the
        // test on null.
        CHECK(!game.attach(loadScene("MS_mysbjyPanel"))->seek("Label_36"));
    }
}

TEST_CASE("the treasure notice counts down, and leads to the hunt only from the required level on") {
    constexpr const char* notice = "OS_czxbPanel";
    Game game;
    // Taps the button with the given level as the requirement and joins three values of the
    // ui_open record: the panel's name and two numbers. After a refused tap the result only has to
    // begin with something else.
    const auto go = [&game](int level) {
        const Rows needs("gdFunctionList",
                         "long_zu_bao_zang = { needLevel = " + std::to_string(level) + " }");
        game.tap(notice, "Button_20");
        const Event asked = eventRecord("ui_open");
        return asked.value(1).text() + " " + asked.value(2).text() + " " + asked.value(3).text();
    };
    SUBCASE("on a new server") {
        game.reach(notice);
        CHECK(game.text(notice, "Label_acttime1") == "2026年12月24日-2026年12月30日23时59分59秒");
        const std::string left = game.text(notice, "Label_21");
        game.wait(2);
        CHECK(game.text(notice, "Label_21") != left);
        for (const char* stand : {"Image_5", "Image_3", "Image_6"})
            CHECK(game.widget<Panel>(notice, stand).children().size() == 1);
        // The refused tap comes first, when no earlier tap can have left a record of the hunt.
        // Level 81 is refused and 80 accepted, so the limit itself is included.
        CHECK(!go(81).starts_with("TreasureHuntPanel"));
        CHECK(game.takeNotes() == std::vector<std::string>{"等级不足，81级开启!"});
        CHECK(go(80) == "TreasureHuntPanel 3 5");
    }
    SUBCASE("on a merged one") {
        way::in(Situation::MergedServer)(game.host);
        Page page(game, notice);
        CHECK(go(80) == "TreasureHuntPanel 1 0");
    }
}

TEST_CASE("the next city war's date depends on the server's age, the weekday and the hour") {
    Game game;
    const std::int64_t sunday = storedWorldTime(); // the 27th, at midnight
    struct Case {
        int serverDay, weekday, hour, date; // the server was opened at 10:00
    };
    // A war day counts as the next date at 21:00 but no longer at 22:00. On day 5 the nearest war
    // day can be skipped: Saturday the 2nd gives the 10th, while on day 6 it gives the 3rd.
    const Case cases[] = {
        {1, 0, 12, 30}, {4, 1, 21, 28}, // the first war is on day 4
        {4, 1, 22, 30}, {5, 0, 12, 30}, {5, 3, 12, 6},  {5, 6, 12, 10}, {5, 4, 12, 3}, // the second war
        {6, 0, 21, 27}, {6, 0, 22, 30}, {9, 3, 21, 30}, {9, 3, 22, 3},  {9, 6, 12, 3},
        {2, 1, 0, 30},  {5, 4, 9, 3},   {6, 0, 9, 27},  {6, 6, 9, 3}, // before the hour of the opening
    };
    for (const Case& is : cases) {
        CAPTURE(&is - cases);
        const std::int64_t today = sunday + is.weekday * day;
        // The opening day counts as day 1. For {5, 3, 12, 6}, today is Wednesday the 30th, the
        // opening falls on the 26th at 10:00, and the expected date is 6 January. For {6, 0, 9,
        // 27}, fewer than five full days have passed at 9:00, yet it is day 6, so calendar days
        // are what count.
        gdvorlen::set_data("activity", "world_begin_time", today - (is.serverDay - 1) * day + 10 * hour);
        CHECK(localTime(nextCityWar(today + is.hour * hour)).day == is.date);
    }
    // The last case leaves the opening time on the 28th at 10:00. With a merge at 23:00 on the
    // 26th, the page has to name the 30th although the clock stands on a Sunday.
    setWorldData(WorldProp::prop_world_merge_time, sunday - hour);
    CHECK(Page(game, "OS_gczPanel").text("Label_18") == "2026年12月30日");
}
