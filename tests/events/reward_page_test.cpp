/*
 * Checks the pages on which a player claims the rewards of a server's first days, then the
 * count-down label and the question before a purchase. A test fills a Game with Lua tables and
 * player properties, opens a Page and reads its rows back as text, such as "70级 Button_get". What
 * a page needs at its opening is set before the Page is built, and later changes reach it through
 * notifications. Claims go out as messages, and succeed or refuse plays the server's answer, which
 * decides whether items fly.
 */
#include "page.h"

#include "host/sample/changes.h"

#include "logic/companions/user_hero.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "screens/events/event_parts.h"

using namespace EntityProp;

namespace {

constexpr int openServer = FuncProp::OpenServerActivityNew;

// One row for each page. The player meets its requirement.
constexpr const char* oneRowEach = R"(
gdOpenServerTime = { activitytime = { [18] = { 86400, 259200 } } }
gdOpenServerData = {
    mylevel = { { { sid = 40005 }, total = 9999, reqReborn = 1, reqLvl = 90 } },
    herolevel = { { { sid = 40005 }, total = 9999, reqHeroLvl = 2 } },
    wing = { { { sid = 40005 }, total = 0, reqLvl = 2 } },
    tgjj = { { { sid = 40005 }, reqTgLvl = 3 } },
    hhjj = { { reward = { { sid = 40005 } }, level = 0 } },
    gjjj = { { { sid = 40005 }, total = 9999, reqGjLvl = 1 } },
    lxjj = { { { sid = 40005 }, total = 9999, reqLxLvl = 2 } },
    hsjj = { { { sid = 40005 }, total = 9999, reqHsLvl = 60 } },
    ljcz = { { { sid = 40005 }, reqLjczCnt = 500 } },
})";

// Brings the player to what oneRowEach asks for, before the page opens. The expected labels echo
// these numbers, such as reborn 2 in "[2转]80级" and the counter's 3 in "3星".
void reachAll() {
    setCounter({EID::zzzl1, 'y'}, 3);
    // The stone levels 40 and 20 add up to the 60 that hsjj requires. The 700 recharged exceeds
    // the 500 of ljcz, whose row must still read 500/500.
    constexpr int own[][2] = {{attr_reborn, 2},
                              {attr_wing_level, 2},
                              {attr_guild_id, 5},
                              {attr_treasure_lv_guanzhi, 2},
                              {attr_treasure_lv_dragonsoul, 11},
                              {attr_stone_1_equip_1_lv, 40},
                              {attr_stone_1_equip_1_lv + 59, 20},
                              {attr_os_fight_wing_hasget, 0},
                              {attr_os_fight_recharge_cnt, 700},
                              {attr_os_fight_recharge_hasget, 0}};
    for (const auto& [property, value] : own) HeroData::setProp(property, value);
    // The guild's level is kept in the store and not among the player's properties, under a key
    // that ends in the property's number.
    gdvorlen::set_data("guild", "guild_prop_" + std::to_string(GuildProp::guild_level), 2);
}

// The player starts at level 80 without a rebirth: rows 1 and 3 are within reach, row 2 is not,
// and row 4 is reached but has a total of 0. Row 1 holds two items, so its claim makes two fly.
constexpr const char* levels = R"(gdOpenServerData = { mylevel = {
    { { sid = 40005 }, { sid = 51008 }, total = 9999, reqLvl = 60 },
    { { sid = 40005 }, total = 9999, reqReborn = 1 },
    { { sid = 40005 }, total = 9999, reqLvl = 70 },
    { { sid = 40005 }, total = 0, reqLvl = 75 },
} })";

} // namespace

TEST_CASE("each reward page shows its dates and the player's progress, and sends its own claim") {
    struct Case {
        const char* file;
        const char *datesLabel, *dates;
        const char *ownLabel, *own; // null where the page doesn't show it
        const char *rowLabel, *row;
        Message claim;
    };
    // A claim names the page's number and then the row, so (openServer, 2, 1) is row 1 of mylevel.
    // The guild page has a function of its own and sends just the row. The wing row can be claimed
    // with a total of 0, whereas a mylevel row with 0 shows Image_notget.
    const Case cases[] = {
        {"OS_mylevelPanel", "Label_acttime1", "24日-2026年12月30日", "Label_14_0_0", "[2转]80级",
         "Label_condition", "1转90级", functionRequest(openServer, 2, 1)},
        {"OS_herolevelPanel", "Label_acttime1", "25日-2026年12月30日", "Label_14_0_0_0", "2阶",
         "Label_condition", "2阶", functionRequest(openServer, 3, 1)},
        {"OS_wingPanel", "Label_acttime1", "26日-2026年12月30日", "Label_14_0", "2阶", "Label_condition",
         "青翎\n2阶", functionRequest(openServer, 4, 1)},
        {"OS_tianguanPanel", "Label_22", "24日-2026年12月30日", "Label_14", "3星", "Label_condition", "3星",
         functionRequest(openServer, 10, 1)},
        {"OS_hanghuiPanel", "Label_22", "25日-2026年12月27日", "Label_14", "2级", "Label_condition_0",
         "0级行会", functionRequest(FuncProp::hhjj_get_reward, 1)},
        {"OS_gjjjPanel", "Label_acttime1", "26日-2026年12月28日", nullptr, "", "Label_condition", "1阶",
         functionRequest(openServer, 6, 1)},
        {"OS_lxjjPanel", "Label_acttime1", "27日-2026年12月29日", nullptr, "", "Label_condition", "2阶",
         functionRequest(openServer, 7, 1)},
        {"OS_hsjjPanel", "Label_acttime1", "28日-2026年12月30日", nullptr, "", "Label_condition", "60阶",
         functionRequest(openServer, 8, 1)},
        {"OS_ljczPanel", "Label_acttime1", "24日-2026年12月30日", nullptr, "", "Label_left",
         "500元宝(500/500)", functionRequest(openServer, 9, 1)},
    };
    for (const Case& is : cases) {
        CAPTURE(is.file);
        Game game;
        game.load(oneRowEach);
        reachAll();
        Page page(game, is.file);
        CHECK(game.text(is.file, is.datesLabel) == std::string("2026年12月") + is.dates + "23时59分59秒");
        if (is.ownLabel) CHECK(game.text(is.file, is.ownLabel) == is.own);
        // A line holds the label's text and the name of the state widget that is shown. Comparing
        // the whole string also proves that there is just one row.
        CHECK(page.rows(is.rowLabel) == std::string(is.row) + " Button_get\n");
        page.claim(1);
        CHECK(game.sent() == is.claim);
    }
}

TEST_CASE("what can be claimed comes first, and each other row says why it can't") {
    Game game;
    game.load(levels);
    HeroData::setProp(attr_os_fight_lvl_hasget, 1);
    Page page(game, "OS_mylevelPanel");
    // The table's order is 60, 1转, 70, 75. The page puts the claimable row first, then the one
    // without stock, the one not reached yet and the claimed one.
    CHECK(page.rows() == "70级 Button_get\n"
                         "75级 Image_notget\n"
                         "1转 Image_cantget\n"
                         "60级 Image_hasget\n");
}

TEST_CASE("a level reached while its race is open can be claimed at once") {
    Game game;
    game.load("gdOpenServerData = { mylevel = { { { sid = 40005 }, total = 9999, reqLvl = 81 } },"
              "                     herolevel = { { { sid = 40005 }, total = 9999, reqHeroLvl = 9 } } }");
    // Both pages are open before the levels change, so they must redraw from the change itself and
    // not from a new opening.
    Page own(game, "OS_mylevelPanel"), companions(game, "OS_herolevelPanel");
    CHECK(own.rows() + companions.rows() == "81级 Image_cantget\n9阶 Image_cantget\n");
    // 81 and 9 are exactly the required values, so reaching a requirement has to be enough. The
    // notification after the companion's new level is what tells its page.
    setLevel(81);
    g_set_user_hero_lvl(1, 9);
    msgChange("HandleMessageUpdHeroLvlChangeNotify");
    CHECK(own.rows() + companions.rows() == "81级 Button_get\n9阶 Button_get\n");
    CHECK(own.text("Label_14_0_0") + companions.text("Label_14_0_0_0") == "81级9阶");
}

TEST_CASE("a claimed reward flies to the portrait once, and its row goes to the end") {
    Game game;
    game.load(levels);
    Page page(game, "OS_mylevelPanel");
    game.host.answers = true;
    page.claim(1);
    game.wait(0.5);
    CHECK(page.flying() == 2);
    CHECK(page.rows().ends_with("60级 Image_hasget\n"));
    // A second success finds no claim waiting, so there are still two items and not four.
    game.succeed(openServer);
    CHECK(page.flying() == 2);
    game.wait(3);
    CHECK(page.flying() == 0);
}

TEST_CASE("a reward that is tapped again during its answer doesn't fly again after the next claim") {
    Game game;
    game.load(levels);
    Page page(game, "OS_mylevelPanel");
    page.claim(1);
    const Node& button = *page.row(1).seek("Button_get");
    // Worked out before the answer comes, since a claimed row moves to the end.
    const Point at = button.toWorld({button.size().w / 2, button.size().h / 2});
    // The press begins while the claim is unanswered and ends after the success. Its release must
    // neither send a second claim nor leave one waiting.
    game.host.stage.touch(TouchPhase::Began, at);
    HeroData::setProp(attr_os_fight_lvl_hasget, 1);
    game.succeed(openServer);
    game.host.stage.touch(TouchPhase::Ended, at);
    CHECK(game.allSent().size() == 1);
    game.wait(3);
    // The first two items must have landed, or they would be counted after the next success.
    REQUIRE(page.flying() == 0);
    game.succeed(openServer);
    CHECK(page.flying() == 0);
}

TEST_CASE("closing a page that was opened on its own removes its flying items") {
    Game game;
    game.load(levels);
    Page page(game, "OS_mylevelPanel");
    game.host.answers = true;
    page.claim(1);
    game.wait(0.5);
    REQUIRE(page.flying() == 2);
    g_dispatcherEvent("ui_close", "", "GameUI", {"OS_mylevelPanel", 0, 0, 0, 0});
    CHECK_FALSE(game.isOpen("OS_mylevelPanel"));
    // Searched from the root of the stage, because the page is no longer there to ask.
    CHECK_FALSE(game.host.stage.root().seek("FlyingItem"));
}

TEST_CASE("no reward flies after a refusal or another page's claim, and the button still works") {
    Game game;
    game.load(levels);
    Page page(game, "OS_mylevelPanel");
    page.claim(1);
    game.allSent();
    // The refusal drops the waiting claim, so a later success for the same function must not start
    // a flight. Nor may a success for the guild page's function.
    game.refuse(openServer, Error::NotEnoughLevel);
    game.succeed(openServer);
    game.succeed(FuncProp::hhjj_get_reward);
    CHECK(page.flying() == 0);
    page.claim(1);
    CHECK(game.sent() == functionRequest(openServer, 2, 1));
    HeroData::setProp(attr_os_fight_lvl_hasget, 1);
    game.succeed(openServer);
    CHECK(page.flying() == 2);
}

TEST_CASE("milestones keep their order, and show the remaining stock as soon as the server sends it") {
    Game game;
    game.load("gdOpenServerData = { gjjj = { { total = 5, reqGjLvl = 1 }, { total = 9, reqGjLvl = 1 } } }");
    HeroData::setProp(attr_os_fight_gjjj_hasget, 1);
    Page page(game, "OS_gjjjPanel");
    const int first = WorldProp::prop_ns_fight_gjjj_1;
    // Each table row has a world property of its own, counted up from the first, so two rows ask
    // for first and first + 1.
    CHECK(game.called("syncWorldDataRequire " + std::to_string(first) + " " + std::to_string(first + 1)));
    // The claimed row stays in front here, while the level page would move it to the end.
    CHECK(page.rows() == "1阶 Image_hasget\n1阶 Button_get\n");
    // No count has come yet, so the label stays empty instead of showing the full 9.
    CHECK(page.text(2, "Label_left").empty());
    setWorldData(first + 1, 9);
    g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0, 0, 0, 0});
    CHECK(page.text(2, "Label_left") == "0");
    page.claim(2);
    game.refuse(openServer, Error::NotEnoughLevel);
    CHECK(page.rows() == "1阶 Image_hasget\n1阶 Image_cantget\n");

    // The table has grown.
    game.load("gdOpenServerData = { gjjj = { { total = 5 }, { total = 12 }, { total = 7 } } }");
    g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "", {0, 0, 0, 0, 0});
    // 12 - 9 = 3: the total comes from the table as it is now. The page was opened with two
    // entries and has to cope with three.
    CHECK(page.text(2, "Label_left") == "3");
}

TEST_CASE("a count-down runs to an event's end or to midnight, and stops at 0") {
    struct Case {
        const char* about;
        SecondsLeft left;
        std::string opening, twoTicksLater;
    };
    Game game;
    const std::int64_t now = static_cast<std::int64_t>(game.host.worldTime); // a local midnight
    // whileOpen gives 0 until its window begins. Once 2 seconds have passed, the window up to 62
    // is open, and 62 - 2 = 60 shows as one minute.
    const Case cases[] = {
        {"to the end", untilEnd(now + 86400 + 3), "1天0小时0分3秒", "1天0小时0分0秒"},
        {"past the end", untilEnd(now - 5), "0天0小时0分0秒", "0天0小时0分0秒"},
        {"a window that ends", whileOpen(now, now + 1), "0天0小时0分1秒", "0天0小时0分0秒"},
        {"a window to come", whileOpen(now + 2, now + 62), "0天0小时0分0秒", "0天0小时1分0秒"},
        {"to midnight", untilMidnight(), "0天23小时59分59秒", "0天23小时59分57秒"},
    };
    for (const Case& is : cases) {
        CAPTURE(is.about);
        // Set again for each case, because waiting moves the clock on.
        game.host.worldTime = static_cast<double>(now) + 0.5;
        auto& label = game.host.screens.add<Label>();
        countDown(label, is.left);
        CHECK(label.text() == is.opening);
        // Long enough for two one-second ticks and too short for a third.
        game.wait(2.5);
        CHECK(label.text() == is.twoTicksLater);
        label.remove();
    }
}

TEST_CASE("a purchase is sent only if the player can pay and agrees") {
    Game game;
    int bought = 0;
    const auto buy = [&] { askToBuy(game.host.screens, 100, [&bought] { ++bought; }); };
    // 99 is one short of the price, so a note appears and no question opens. 100 is just enough.
    HeroData::setProp(attr_gold, 99);
    buy();
    CHECK_FALSE(game.isOpen("FloatPanel"));
    CHECK(game.takeNotes() == std::vector<std::string>{"你的元宝不足"});
    HeroData::setProp(attr_gold, 100);
    buy();
    game.tap("FloatPanel", "Button_QX");
    game.wait(0.3);
    CHECK(bought == 0);
    buy();
    game.tap("FloatPanel", "Button_QD");
    CHECK(bought == 1);
}
