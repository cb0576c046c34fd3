/*
 * Drives the main screen's bars, menu and pop-ups through the real event dispatcher and checks
 * which entries are shown, where they stand, when they shine and what they open. The state behind
 * them is shared: server age, closed functions, role properties, event counters and bag. A test
 * changes that state, lets the game notice it by refresh() or by waiting, and then looks at the
 * widgets. Skipping the middle step would show the bars as they were before the change.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/http_post.h"
#include "core/tables.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/companions/user_hero.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/items/forge_scan.h"
#include "logic/main/function_menu.h"
#include "logic/main/main_entry.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "screens/main/shine.h"
#include "value/text.h"

#include <algorithm>

using namespace EntityProp;
using namespace WorldProp;

namespace {

constexpr const char *top = "ActivityTopPanel", *left = "LeftMenuPanel", *promote = "PromoteBtnPanel";
constexpr std::int64_t day = 86400;
constexpr double shineCycle = 5;

struct MainScreen : Game {
    Button& icon(int slot) { return widget<Button>(top, format("Button_Activity%d", slot)); }
    Button& entry(int number) { return widget<Button>(left, format("Button_%d", number)); }
    Node& control(const std::string& name) { return *host.interface.seek(name); }

    void refresh() { g_dispatcherEvent("lgc_timer", "TimeManager", ""); }
    // The age is set by moving the server's opening back, not the clock forward, so the time that
    // other events depend on stays the same.
    void setAge(std::int64_t seconds) {
        gdvorlen::set_data("activity", "world_begin_time", CommonFunc::getWorldTime() - seconds);
        refresh();
    }
    // Refreshes first, so callers may change the state and ask directly. The icons come in slot
    // order, which is also the order of their places; slot 21 has no screen and is passed over.
    std::vector<Button*> placedIcons() {
        refresh();
        std::vector<Button*> placed;
        for (int slot = 1; slot <= 31; ++slot)
            if (slot != 21 && icon(slot).isShown()) placed.push_back(&icon(slot));
        return placed;
    }
    std::vector<int> packedEntries() {
        refresh();
        std::vector<int> shown;
        for (int number = 1; number <= 6; ++number) {
            if (!entry(number).isShown()) continue;
            // The number of entries found so far gives the place, so a gap left by a hidden entry
            // fails here: the third one shown must stand at 40 + 2 * 77 = 194, whatever its
            // number.
            CHECK(entry(number).position() == Point{40 + 77.0f * shown.size(), -1});
            shown.push_back(number);
        }
        return shown;
    }
    // The returned list belongs to the pop-up, so it is valid only while that pop-up exists.
    const std::vector<NodePtr>& promoted() {
        tap(control("promote"));
        return widget<ListView>(promote, "ListView_2").items();
    }
    // One icon from the top bar and one entry from the left bar stand for their bars. Tests that
    // use this must leave both of them available.
    bool isBack() { return host.interface.isVisible() && icon(9).isShown() && entry(3).isShown(); }
};

// Reads the request to open a window, not the window, so it tells where a tap leads even if
// another window ends up on show.
std::string lastOpened() { return dataOfEvent("ui_open", 1).text(); }

} // namespace

TEST_CASE("the top bar arranges its icons in rows without gaps, whichever functions are open") {
    struct Case {
        std::set<std::string, std::less<>> closed;
        Point first, second, ninth, seventeenth;
    };
    // A row holds eight icons, so the ninth and seventeenth begin new rows. Icons are 77 apart and
    // rows 71: in the second case 945 - 77 = 868, and 682 - 71 = 611. A closed function at the
    // front moves the whole arrangement, which is why the first places differ.
    const Case cases[] = {{{}, {950, 648}, {868, 682}, {870, 611}, {793, 540}},
                          {{"dominate_road"}, {945, 682}, {868, 682}, {945, 611}, {868, 540}},
                          {{"boss_challenge"}, {1020, 682}, {943, 682}, {1020, 611}, {943, 540}}};
    MainScreen game;
    setWorldData(prop_world_summer, CommonFunc::getWorldTime(), 1); // the last second of the event
    for (const Case& each : cases) {
        game.role.closed = each.closed;
        const auto icons = game.placedIcons();
        // Index 16 is read below, so fewer icons must end the test here.
        REQUIRE(icons.size() >= 17);
        CHECK(icons[0]->position() == each.first);
        CHECK(icons[1]->position() == each.second);
        CHECK(icons[8]->position() == each.ninth);
        CHECK(icons[16]->position() == each.seventeenth);
    }
    uiMessage("topActivitySetOpacityForty");
    // Checks both edges of the faded block: places 5 and 8 drop to 40%, 255 * 0.4 = 102, while
    // their neighbours 4 and 9 keep full opacity.
    for (const int place : {4, 5, 8, 9})
        CHECK(game.placedIcons()[place - 1]->opacity() == (place == 5 || place == 8 ? 102 : 255));
}

TEST_CASE("icons appear and disappear with the server's age, and a cross server shows only two") {
    MainScreen game;
    struct Case {
        int slot;
        std::int64_t changesAt;
        bool before;
    };
    // Each change is checked one second before it and at the second itself. Slots 8 and 13
    // disappear then, slot 26 appears.
    for (const Case& each : {Case{8, 5 * day, true}, Case{13, 3 * day + 1, true}, Case{26, 7 * day, false}}) {
        CAPTURE(each.slot);
        game.setAge(each.changesAt - 1);
        CHECK(game.icon(each.slot).isShown() == each.before);
        game.setAge(each.changesAt);
        CHECK(game.icon(each.slot).isShown() != each.before);
    }
    game.enterCrossServer();
    CHECK(game.placedIcons() == std::vector{&game.icon(9), &game.icon(26)});
    CHECK(game.icon(26).position() == Point{943, 682});
    CHECK(sharedState->isHideQuickItem);
    CHECK_FALSE(game.entry(3).isShown());
}

TEST_CASE("the daily recharge icon stays until every tier of today's rewards is claimed") {
    MainScreen game;
    // Day two has a single tier and later days have two. With 30 paid and only the first tier
    // claimed (bit 0 of 'y'), day two is finished, but a later day still has its second tier open.
    game.load("gdMRCZ = { { reqdays = 2, rewards = { { req = 6 } } }, { reqdays = 3, rewards = { { req = 6 "
              "}, { req = 30 } } } }");
    setCounter({EID::gfmrsc, 'x'}, 30);
    setCounter({EID::gfmrsc, 'y'}, 1);
    game.setAge(day);
    CHECK_FALSE(game.icon(12).isShown());
    game.setAge(9 * day);
    CHECK(game.icon(12).isShown());
}

TEST_CASE("an icon shines while something waits there; a festival's icon shines until it is tapped") {
    MainScreen game;
    constexpr int treasureMap = 51029, hunt = 10, wheel = 15, signIn = 25;
    const Rows map("gdItems", "[51029] = { name = '藏宝图', cate = 3 }");
    setCounter({EID::czzp}, 8); // no spins are left
    game.give(treasureMap);
    // Shining is brought up to date at intervals, so a full cycle must pass after each change
    // before it can be judged.
    game.wait(shineCycle);
    for (const int slot : {hunt, wheel, signIn}) CHECK(isShining(game.icon(slot)));
    CHECK_FALSE(isShining(game.icon(9)));

    game.take(treasureMap, CommonFunc::getItemCount(treasureMap));
    *g_firstRedPoint_rechargeSign = false;
    HeroData::setProp(attr_ljczqd_days, 0);
    REQUIRE_FALSE(g_get_rechargeSign_state());
    game.wait(shineCycle);
    CHECK_FALSE(isShining(game.icon(hunt)));
    for (const int slot : {wheel, signIn}) {
        CHECK(isShining(game.icon(slot)));
        game.tap(game.icon(slot));
        // Slots count from 1, the entries from 0.
        CHECK(lastOpened() == topBarEntries()[slot - 1].screen);
        CHECK_FALSE(game.isBack());
        game.host.closeScreens();
        game.wait(shineCycle);
        CHECK(game.isBack());
        CHECK_FALSE(isShining(game.icon(slot)));
    }
}

TEST_CASE("an event's icon shines only when the player can do something there") {
    const struct {
        int slot;
        std::vector<std::pair<Counter, int>> counters;
        bool shines;
    } cases[] = {
        {4, {{{EID::gfmrhyd}, 39}, {{EID::gfmrhyd, 'y'}, 0b01}}, false},
        {4, {{{EID::gfmrhyd}, 40}}, true},
        {6, {{{EID::yaoqianshumf}, 3}, {{EID::yaoqianshubymf}, 2}}, true},
        {6, {{{EID::yaoqianshubymf}, 3}}, false},
        {14, {{{EID::rxjz, 'y'}, 0}}, false}, // the role can't reach the first level yet
        {14, {{{EID::rxjz, 'y'}, 1}}, true},  // the buff has ended
        {15, {{{EID::czzp}, 1}, {{EID::xydzp, 'z'}, 49}}, false},
        {15, {{{EID::xydzp, 'z'}, 50}}, true},
        {15, {{{EID::czzp}, 8}}, false},
    };
    Game game;
    // Small tables make the limits readable: rewards at 20 and 40 points, spins for 10 and then
    // 50, and a ring level that needs 99 rebirths, out of the role's reach.
    game.load("gdEventDailyReward = { { actdegree = 20 }, { actdegree = 40 } } gdCircleCost = { 10, 50 }"
              "gdArdentRing = { { reqreborn = 99, reqlvl = 1 } }");
    // All cases share one game, so counters carry over and the order of the rows matters. The
    // second row still has the first reward claimed from the row before, and therefore depends on
    // reaching 40. Likewise the wheel's second row keeps its one used spin, so the next spin costs
    // 50 and 49 isn't enough.
    for (const auto& each : cases) {
        // The distance from the start of the array is the index of the case, which a failure then
        // reports.
        CAPTURE(&each - cases);
        for (const auto& [counter, value] : each.counters) setCounter(counter, value);
        CHECK(topBarEntries()[each.slot - 1].isMarked() == each.shines);
    }
}

TEST_CASE("a tap on the icon without a screen changes nothing") {
    MainScreen game;
    game.icon(21).setPosition({500, 300});
    game.tap(game.icon(21));
    CHECK(game.isBack());
}

TEST_CASE("the gift code's state is requested with a signed form, if the deployment has a key") {
    // Sixty bytes are chosen because MD5 appends at least nine more, which no longer fit into one
    // 64-byte block. A short text would leave the second block untested.
    CHECK(HttpPostFunc::getMD5Encryption(std::string(60, 'a')) == "cc7ed669cf88f201c3297c6a91e1d18d");
    const auto posts = [](const Game& game) {
        return std::ranges::count_if(game.host.calls,
                                     [](auto& call) { return call.starts_with("sendHttpPostForm"); });
    };
    setenv("VORLEN_CODE_STATE_URL", "https://codes.example/state", 1);
    // With an address but no key, nothing may be sent. The request belongs to the start of a game,
    // so the environment has to be complete before each game is constructed.
    CHECK(posts(Game()) == 0);
    setenv("VORLEN_FORM_KEY", "key", 1);
    MainScreen game;
    // Cleared at once, before a check can fail, so that later tests in this process don't post as
    // well.
    unsetenv("VORLEN_FORM_KEY");
    unsetenv("VORLEN_CODE_STATE_URL");
    // The signature covers the parameters in alphabetical order, with the key attached directly to
    // the last value. The form itself is sent in another order, so the two lists must not be made
    // alike.
    const auto sign =
        HttpPostFunc::getMD5Encryption("channelid=3&pid=100860017&serverid=17&time=1798300800key");
    CHECK(game.called("sendHttpPostForm pid|serverid|channelid|time|sign 100860017|17|3|1798300800|" + sign +
                      " 4104 https://codes.example/state"));

    // The shop is closed without a refresh, so its icon in slot 9 shows whether an answer made the
    // bar rearrange itself. Neither an answer to another request nor a body whose first field
    // isn't 1 may do so.
    game.role.closed.insert("shop");
    msgChange("MSGHttpPostFormRet", 4105, 0, "1");
    for (const char* body : {"", "0|1", "yes"}) msgChange("MSGHttpPostFormRet", 4104, 0, body);
    CHECK(game.icon(9).isShown());
    msgChange("MSGHttpPostFormRet", 4104, 0, "1|x");
    CHECK_FALSE(game.icon(9).isShown());
}

TEST_CASE("the left menu lists only the events that fit the server's age, without gaps") {
    MainScreen game;
    // The carnival ends at the seventh midnight, as its pages do, whatever the time of the opening. The daily
    // deal, to which only the fourth entry leads, ends a full week after the opening.
    const std::int64_t today = CommonFunc::getWorldTime() - localMidnight(CommonFunc::getWorldTime());
    const std::int64_t late = today + 3600; // the age of a server that opened an hour before midnight
    // An age of `today` plus six days means an opening exactly at midnight, so the seventh
    // calendar day is still running. A server opened at 23:00 reaches its eighth calendar day
    // after six days and one hour, so the second entry goes earlier, while the fourth stays until
    // the last second of the seventh full day.
    for (const auto& [age, entries] : {std::pair{today + 6 * day, std::vector{1, 2, 3, 4}},
                                       {late + 5 * day, {1, 2, 3, 4}},
                                       {late + 6 * day, {1, 3, 4}},
                                       {7 * day - 1, {1, 3, 4}},
                                       {7 * day, {1, 3}}}) {
        game.setAge(age);
        CHECK(game.packedEntries() == entries);
    }

    // A merge brings the second entry back, now leading to another window, and adds the fifth. A
    // merge count of 2 removes the second again but not the fifth.
    way::in(Situation::MergedServer)(game.host);
    CHECK(game.packedEntries() == std::vector{1, 2, 3, 5});
    CHECK(isShining(game.entry(5)));
    game.tap(game.entry(2));
    CHECK(game.isOpen("OpenServerkhPanel"));
    game.host.closeScreens();
    setWorldData(prop_world_merge_cnt, 2);
    CHECK(game.packedEntries() == std::vector{1, 3, 5});

    // The events of a merge last for seven full days, not only until midnight.
    for (const int second : {-1, 0}) {
        // Minus one puts the merge one second short of seven days ago, when its entry must still
        // be listed; zero makes it exactly seven days, when it must be gone.
        setWorldData(prop_world_merge_time, CommonFunc::getWorldTime() - 7 * day - second);
        CHECK(game.packedEntries() == (second < 0 ? std::vector{1, 3, 5} : std::vector{1, 3}));
    }
}

TEST_CASE("both bars hide behind a hub and survive a map change, and the left one stays folded") {
    MainScreen game;
    game.tap(game.entry(2));
    game.wait(1.1);
    CHECK(game.isOpen("OpenServerPanel1"));
    CHECK_FALSE(game.icon(9).isShown());
    CHECK_FALSE(game.entry(3).isShown());
    game.tapOutside();
    CHECK(game.isBack());

    // This button folds the bar away, and Button_close brings it back. While the bar is still
    // moving, the second one must not accept a touch.
    game.tap(left, "Button_open");
    CHECK_FALSE(game.widget<Button>(left, "Button_close").isTouchable());
    game.host.enterMap(game.role.map);
    game.wait(1.1);
    // Even a point 100 to the right of the entry's origin lies off the screen, so the bar is
    // folded and not just slightly displaced.
    CHECK(game.entry(4).toWorld({100, 0}).x < 0);
    game.tap(left, "Button_close");
    game.tap(game.entry(4));
    CHECK(game.isOpen("OS_yiyuanPanel"));
}

TEST_CASE("the function menu shows red points and opens its windows") {
    MainScreen game;
    game.wait(1);
    for (const int tag : {9, 12, 19})
        CHECK(game.control(format("function%d", tag)).seek("red_point")->isShown() == (tag != 19));
    for (const auto& [button, screen] :
         {std::pair{"function12", "MainPanel"}, {"function19", "BagMainPanel"}}) {
        game.tap(game.control(button));
        CHECK(game.isOpen(screen));
        game.host.closeScreens();
    }
}

TEST_CASE("a locked function is refused, but the war soul's window opens for a player who has one") {
    MainScreen game;
    game.role.closed = {"bei_bao", "warsoul"};
    setProps({{attr_achievement_medal_level, 0}, {attr_achievement_medal_star, 0}});
    // Makes sure that there is a reason for a red point; otherwise its absence on a locked
    // function would prove nothing.
    REQUIRE(g_function_xunzhang_jihuo_shengji());
    for (const int tag : {19, 15}) {
        CHECK_FALSE(g_get_function_show_redpoint(tag));
        g_top_button_call_back(tag);
        // takeNotes() also empties the list, so each round counts its own refusal.
        CHECK(game.takeNotes().size() == 1);
        CHECK(game.isBack());
    }
    // The function is still locked here, but the role has a companion, and that opens the window.
    // Below it is the other way round: unlocked but without a companion, the tap leads to the
    // window that offers one.
    g_top_button_call_back(20);
    CHECK(lastOpened() == "ZhanhunMainPanel");

    game.role.closed = {};
    g_user_hero_clear();
    g_top_button_call_back(20);
    CHECK(lastOpened() == "HeroloadingPanel");
}

TEST_CASE("the icons of the goals, tree, hunt and ring open windows that a touch outside closes again") {
    for (const auto& [slot, window] : {std::pair{8, "QiRiMuBiaoPanel"},
                                       {6, "MoneyTreePanel"},
                                       {10, "TreasureRecordPanel"},
                                       {14, "MagicalRingPanel"}}) {
        INFO(window);
        MainScreen game;
        game.tap(game.icon(slot));
        game.wait(1);
        REQUIRE(game.isOpen(window));
        game.tapOutside();
        game.wait(1);
        CHECK(game.isBack());
    }
}

TEST_CASE("the honours entry of the promote pop-up opens the page on which something is waiting") {
    MainScreen game;
    // Kept in a variable because `honours` refers to an element of it.
    const auto entries = promoteEntries();
    const PromoteEntry& honours = *std::ranges::find(entries, 8, &PromoteEntry::number);
    // Asks for the first mark anew each time and opens the tabs that it names, so each step below
    // must settle the earlier pages for the next one to come first.
    const auto leadsTo = [&](const char* page) {
        const EntryMark* mark = honours.firstMark();
        REQUIRE(mark);
        game.host.closeScreens();
        game.open(honours.screen, mark->tab, mark->innerTab);
        return game.isOpen(page);
    };
    CHECK(leadsTo("MingyurRoleachievePanel"));
    // Setting all eight low bits marks the gifts of each row as claimed, which leaves nothing
    // waiting on the first page.
    for (const Value& row : gdAchievementGift.value().list())
        setCounter({static_cast<int>(row["eid"].num()), 'y'}, 0xff);
    CHECK(leadsTo("MingyurMedalachievePanel"));
    setProps({{attr_achievement_medal_star, 10}, {attr_treasure_lv_cape, 1}});
    CHECK(leadsTo("CapePanel"));
}

TEST_CASE("the promote pop-up lists at most four things to improve, and opens their tabs") {
    MainScreen game;
    HeroData::setProp(attr_guild_contribution, 100000);
    game.give(51001, 99);
    // The forge's red points are worked out from the bag, so this comes after the gift of items.
    g_refresh_ForgeButton_Redpoint_all();
    g_user_hero_clear();
    const auto& cells = game.promoted();
    // The texts are copied before the tap, since the tap closes the pop-up that owns the cells.
    std::vector<std::string> listed;
    for (const NodePtr& cell : cells) listed.push_back(static_cast<Label*>(cell->seek("Label_5"))->text());
    CHECK(listed.size() == 4);
    CHECK(listed[0] == "角色");
    CHECK(listed[1] == "锻造");
    game.tap(*cells[0]);
    CHECK(game.isOpen("MainPanel"));
    CHECK(dataOfEvent("ui_open", 2).num() == 2);
    CHECK_FALSE(game.isOpen(promote));

    game.host.closeScreens();
    game.promoted();
    game.tapOutside();
    CHECK_FALSE(game.isOpen(promote));
}

TEST_CASE("without a companion, the war soul's entry offers one and the promote pop-up stays open") {
    MainScreen game;
    // With these functions closed, the war soul's entry moves up to second place, which at(1)
    // relies on.
    game.role.closed = {"duan_zao", "equip_upgrade", "bao_wu"};
    g_user_hero_clear();
    game.tap(*game.promoted().at(1));
    CHECK(lastOpened() == "HeroloadingPanel");
    CHECK(game.isOpen(promote));
}

TEST_CASE("the top bar hides and shows with the minimap, and requests the friends only once") {
    MainScreen game;
    g_dispatcherEvent("ui_close", "MiniMapLayer", "");
    // The bar is pushed past the right edge rather than hidden, so its position tells the state,
    // not its visibility.
    CHECK(game.icon(9).toWorld({}).x > canvasSize.w);
    g_dispatcherEvent("ui_open", "MiniMapLayerNoEaseBackOut", "");
    CHECK(game.icon(9).toWorld({}).x < canvasSize.w);

    // The sync message can arrive repeatedly; the second one must not cause another request.
    for (int sync = 0; sync < 2; ++sync)
        g_dispatcherEvent("msg_finish", "HandleMessageSyncWorldDataListNotify", "");
    CHECK(std::ranges::count(game.host.calls, "RequestSocialdata 0") == 1);
}

TEST_CASE("a boss missing from the tables gets the default portrait") {
    Game game;
    const Rows boss("gdMonsters", "[77] = { anim = 'long' }");
    CHECK(g_get_boss_head_icon(77) == "data-a/ui/unplist/boss_long.png");
    CHECK(g_get_boss_head_icon(-1) == "data-a/ui/unplist/boss_touxiang.png");
}
