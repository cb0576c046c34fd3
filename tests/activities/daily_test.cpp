/*
 * Plays the daily content of a sample game through its screens and checks what the player sees,
 * what is sent and which calls reach the host. A case creates a Game, then changes counters,
 * properties, the clock or table rows through free functions, opens a screen, taps its nodes and
 * compares texts, messages and calls. With host.answers on, requests get a reply after a short
 * wait; otherwise a case feeds the reply itself or checks what happens without one. Some cases
 * skip the screens and ask the rules directly for an activity's state, slot or opening time.
 */
#include "game.h"

#include "core/tables.h"
#include "host/sample/changes.h"
#include "logic/activity/active_points.h"
#include "logic/activity/daily_missions.h"
#include "logic/activity/timed_events.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "play.h"
#include "value/text.h"

namespace {

using enum MissionState;

// In seconds, like the second argument of setTimeOfDay and the start and stop times of the tables.
// activityDay and nextOpening take minutes instead.
constexpr int hour = 3600;

// The sample world starts on a Sunday.
void setTimeOfDay(Game& game, int second) {
    // Midnight is taken from the day that is stored now, so 24 * hour means the start of the next
    // day. World and device clock are set together, and step(0) lets the game take over the new
    // time without letting any pass.
    game.host.worldTime = game.host.deviceTime = localMidnight(storedWorldTime()) + second;
    game.host.step(0);
}

// Moves the start of the world nine days back, so that the rules for a new server no longer apply.
// The case table below has rows with and without this, because some states differ between the two.
void ageServer() { gdvorlen::set_data("activity", "world_begin_time", storedWorldTime() - 9 * 24 * hour); }

// Hands out the list's own rows by reference, so a test can keep the result and read it again
// after the screen has rebuilt or reordered its list. The reference is usable only as long as that
// list exists.
const std::vector<NodePtr>& rowsOf(Game& game, const char* screen, const char* list) {
    return game.widget<ListView>(screen, list).items();
}

// The slots run from minute 720 to 750, 990 to 1020 and 1260 to 1290 of the day. The cases on the
// next opening and on the last minute both rely on these limits.
constexpr char threeSlots[] = "gdEventData = { [20009] = { times = 1, starttime = '12:00|16:30|21:00', "
                              "stoptime = '12:30|17:00|21:30' } }";

// Counts exact matches, so the text must contain the arguments as well as the name of the call.
int callsOf(Game& game, const char* call) { return std::ranges::count(game.host.calls, call); }

} // namespace

TEST_CASE("the activity hall lists open activities first, shows the tapped one and leads to its NPC") {
    Game game;
    game.host.answers = true;
    game.reach("RichangPanel");
    const auto& rows = rowsOf(game, "RichangPanel", "ListView_ver");
    CHECK(columnOf(rows, "Label_Title") ==
          Texts{"经验副本", "材料副本", "个人首领", "威望任务", "行会活动", "天下第一", "激情乱斗", "押镖"});
    // The order is checked by state: open activities have an empty label and come first, then
    // those that haven't opened, then the one that is over.
    CHECK(columnOf(rows, "Label_38") == Texts{"", "", "", "", "未开启", "未开启", "未开启", "已结束"});
    CHECK(columnOf(rows, "Label_Cnt")[0] == "1/3");
    CHECK(columnOf(rows, "Label_Cnt")[3] == "0/4"); // the guide's quest doesn't count
    CHECK(columnOf(rows, "Label_count")[0] == "550万");
    // Activities without a limit of tries hide the counter instead of showing a number.
    for (const int unlimited : {1, 4, 6}) CHECK_FALSE(rows[unlimited]->seek("Label_Cnt")->isShown());
    CHECK_FALSE(rows[4]->seek("Button_Get")->isShown());

    // An activity that isn't open can still be selected. Its details then show the required
    // rebirth and level in Label_73_0 in place of the NPC in Label_73, and the mark leaves the
    // first row, which was selected at the start.
    game.tap(*rows[4]->seek("Button_Image"));
    CHECK(game.text("RichangPanel", "Label_73_0") == "1转70");
    CHECK_FALSE(game.isShown("RichangPanel", "Label_73"));
    CHECK_FALSE(game.isShown("RichangPanel", "Image_item3"));
    CHECK_FALSE(rows[0]->seek("Image_sel")->isShown());

    // Going to an open activity must end in its own dialog with the hall closed behind it.
    game.tap(*rows[1]->seek("Button_Get"));
    game.wait(0.3);
    CHECK(game.isOpen("CailiaoPanel"));
    CHECK_FALSE(game.isOpen("ActivityMainPanel"));
}

TEST_CASE("the daily list teleports only once, and a refused teleport doesn't count") {
    Game game;
    game.reach("RichangPanel");
    // Without answers the teleport stays pending and the list stays open, which makes the second
    // tap on the same button possible.
    game.host.answers = false;
    const auto& rows = rowsOf(game, "RichangPanel", "ListView_ver");
    // This row opens a screen rather than teleporting, so it must not use up the single teleport
    // that the list allows.
    game.tap(*rows[2]->seek("Button_Get"));
    game.tap("BossPanel", "Button_Close");
    // During the escort event the teleport is refused with a note. If that attempt counted, the
    // later taps would make no call at all and the final count would be 0 instead of 1.
    setProp(EntityProp::attr_event_in, EID::mnhs);
    game.tap(*rows[0]->seek("Button_Get"));
    CHECK(game.takeNotes() == Texts{"正在押镖中"});
    setProp(EntityProp::attr_event_in, 0);
    game.tap(*rows[0]->seek("Button_Get"));
    game.tap(*rows[0]->seek("Button_Get"));
    CHECK(callsOf(game, "teleportToNpc 11128") == 1);
}

TEST_CASE("the open daily list follows the level and the day, and keeps the chosen activity") {
    const char* page = "RichangPanel";
    Game game;
    // Level 49 without rebirths is too low for the material instance, so its row starts as not
    // open and moves up when the level rises.
    setLevel(49);
    setProp(EntityProp::attr_reborn, 0);
    game.reach(page);
    const auto& rows = rowsOf(game, page, "ListView_ver");
    // Looks the row up by title on each call, because rows change places when states change. A
    // title that isn't listed gives an index equal to the size, and at() then throws.
    const auto rowOf = [&](const char* title) -> const Node& {
        const Texts titles = columnOf(rows, "Label_Title");
        return *rows.at(std::ranges::find(titles, title) - titles.begin());
    };
    const auto state = [&](const char* title) { return textIn(rowOf(title), "Label_38"); };
    // Chosen while it is still closed, so the checks after the level change show that the choice
    // belongs to the activity and not to a place in the list.
    game.tap(*rowOf("材料副本").seek("Button_Image"));
    CHECK(state("材料副本") == "未开启");

    setLevel(60);
    game.wait(2);
    CHECK(columnOf(rows, "Label_Title")[0] == "经验副本");
    for (const char* title : {"经验副本", "材料副本"}) {
        CHECK(rowOf(title).seek("Button_Get")->isShown());
        // The std::string makes this a comparison of characters; two const char pointers would be
        // compared by address.
        CHECK(rowOf(title).seek("Image_sel")->isShown() == (title == std::string("材料副本")));
    }
    CHECK(game.text(page, "Label_73") == "材料副本使者");

    // Half a minute before midnight the activity is over. The next call still counts from the same
    // stored day, so 24 * hour is exactly the following midnight, when the state must be open
    // again without reopening the page.
    setTimeOfDay(game, 24 * hour - 30);
    game.wait(2);
    CHECK(state("材料副本") == "已结束");
    setTimeOfDay(game, 24 * hour);
    game.wait(2);
    CHECK(state("材料副本") == "");
}

TEST_CASE("the activity hall opens on the requested page") {
    Game game;
    // A value of -1 gives the default page, 2 and 3 lead to the same page, and 4 opens neither of
    // the two. The first element is written as std::pair so that the type of the list can be
    // deduced.
    for (const auto& [value, page] :
         {std::pair{-1, "RichangPanel"}, {2, "CailiaoPanel"}, {3, "CailiaoPanel"}, {4, ""}}) {
        game.open("ActivityMainPanel", value);
        for (const std::string shown : {"RichangPanel", "CailiaoPanel"})
            CHECK(game.isOpen(shown) == (shown == page));
        game.tap("ActivityMainPanel", "Button_Close");
        // One Game is used for all the values, so a main interface left hidden by one round would
        // be noticed here.
        CHECK(game.host.interface.isVisible());
    }
}

TEST_CASE("a daily activity's state depends on the day, the time, the level and the tries left") {
    // One row of input and its expected state: day is the key put into the table's dates, second
    // the time of day, running the stored state of the event, and young keeps the server at its
    // original age. Level and count go into the mission's row.
    struct Case {
        int event, day, second, running;
        bool young;
        MissionState state;
        int level = 1, count = 1;
    };
    // The mission runs from 36000 to 39600, 10:00 to 11:00, on a Sunday that both 7 and 0 match.
    // 11:00:00 is still open and one second later is over. Less than 360 seconds before the start
    // gives DailyMissionFiveOpen, but not on a young server. A running event opens even on another
    // day at 01:00, except for jyfb. For txdy the state 3 wins over a level that is too low, and
    // qsgongxun is open although it isn't running and has no tries.
    const Case cases[] = {
        {900, 7, 10 * hour, 1, false, DailyMissionOpen},
        {900, 0, 11 * hour, 1, false, DailyMissionOpen},
        {900, 7, 11 * hour + 1, 1, false, DailyMissionOver},
        {900, 7, 10 * hour, 0, false, DailyMissionOver},
        {900, 7, 10 * hour - 359, 0, false, DailyMissionFiveOpen},
        {900, 7, 10 * hour - 360, 0, false, DailyMissionNotOpen},
        {900, 7, 10 * hour - 359, 0, true, DailyMissionNotOpen},
        {900, 1, 10 * hour, 0, false, DailyMissionNotDay},
        {900, 1, 10 * hour, 0, true, DailyMissionNotOpen},
        {900, 1, hour, 1, false, DailyMissionOpen},
        {EID::jyfb, 1, 10 * hour, 1, false, DailyMissionNotDay},
        {900, 7, 10 * hour, 1, false, DailyMissionLevel, 99},
        {EID::txdy, 7, 10 * hour, 3, false, DailyMissionOver, 99},
        {900, 7, 10 * hour, 1, false, DailyMissioncnt, 1, 0},
        {EID::qsgongxun, 7, 10 * hour, 0, false, DailyMissionOpen, 1, 0},
    };
    for (const Case& it : cases) {
        // Reports the index of the row, since the rows have no names of their own.
        CAPTURE(&it - cases);
        Game game;
        game.load(
            format("gdEventData = { [%d] = { dates = { [%d] = true } } } gdDailyMission = { { evtid = %d, "
                   "startTime = 36000, stopTime = 39600, lvl = %d, count = %d } }",
                   it.event, it.day, it.event, it.level, it.count));
        if (!it.young) ageServer();
        setTimeOfDay(game, it.second);
        gdvorlen::set_data("activity", format("event_state_%d", it.event), it.running);
        // Table indexes start at 1, so this is the only mission that was loaded.
        CHECK(dailyMissionState(gdDailyMission[1]) == it.state);
    }
}

TEST_CASE("a prestige quest counts as remaining if it is unlocked, not handed in and not the guide's") {
    Game game;
    // Quest 3 is the guide's and is left out. The list of hours holds a 0 and an empty text
    // between two real times, and missionHours must skip both and join the rest with a comma.
    game.load(
        R"(gdSpecialQuest = { [60] = { [5] = { { id = 1 }, { id = 2 }, { id = 3 } } },
                   [80] = { [5] = { { id = 1 } } }, [81] = { [5] = { { id = 4 } } } }
                 gdQuests = { [3] = { isguide = true } } gdQuestWeiwangIdx = { 1, 2, 3, 4 }
                 gdDailyMission = { { evtid = 10100, time = { "10:00", 0, "", "20:00" } } })");
    setProp(EntityProp::attr_reborn, 0);
    // The counter is a set of bits, one for each quest handed in, so 0b10 means a single quest and
    // not two.
    setCounter({EID::qsweiwang}, 0b10);
    CHECK(getRemainCnt(gdDailyMission[1]) == 2);
    CHECK(missionHours(gdDailyMission[1]) == "10:00,20:00");
}

TEST_CASE("the daily list counts what the role has done, out of all that it can do today") {
    // Each row changes one thing before the page is built. Level 70 unlocks one prestige quest
    // fewer, which lowers the total to 3; a single bit in the prestige counter counts as one done;
    // and the 'z' counter of the escort must not count as an escort done.
    const struct {
        std::function<void()> change;
        const char *mission, *count;
    } cases[] = {{[] { HeroData::setLevel(70); }, "威望任务", "0/3"},
                 {[] { setCounter({EID::qsweiwang}, 0b1); }, "威望任务", "1/4"},
                 {[] {
                      setCounter({EID::mnhs, 'z'}, 1);
                  },
                  "押镖", "0/4"}};
    for (const auto& [change, mission, count] : cases) {
        Game game;
        setProp(EntityProp::attr_reborn, 0);
        change();
        game.reach("RichangPanel");
        const auto& rows = rowsOf(game, "RichangPanel", "ListView_ver");
        const Texts titles = columnOf(rows, "Label_Title");
        CHECK(columnOf(rows, "Label_Cnt")[std::ranges::find(titles, mission) - titles.begin()] == count);
    }
}

TEST_CASE("an activity's pop-up teleports only while the player can still take part") {
    constexpr int contest = 1, experience = 4;
    // The value 999 stands for no limit and is shown as words. It keeps the button of the
    // experience row usable but not that of the contest row, which needs a real number of tries
    // such as 1.
    for (const auto& [remaining, row, live] : {std::tuple{2, experience, true},
                                               {0, experience, false},
                                               {999, experience, true},
                                               {999, contest, false},
                                               {1, contest, true}}) {
        Game game;
        game.attach(loadScene("AllActivitySmallPanel", {remaining, row}));
        CHECK(game.widget<Button>("AllActivitySmallPanel", "Button_jump").isTouchable() == live);
        CHECK((game.text("AllActivitySmallPanel", "Label_Cnt") == "无限制") == (remaining == 999));
    }
}

TEST_CASE("tapping a glowing chest claims it and marks it as claimed") {
    Game game;
    game.host.answers = true;
    game.reach("ActiveDegreePanel");
    Widget& chest = game.widget<Widget>("ActiveDegreePanel", "Image_baoxiang2");
    CHECK(chest.seek("effect_185"));
    game.tap(chest);
    // Reading the message also removes it, so the check for an empty list at the end covers only
    // the taps that follow.
    CHECK(game.sent() == functionRequest(FuncProp::dailyReward, 2, 1));
    game.wait(0.3);
    CHECK(chest.seek("Image_ylq")->isShown());
    CHECK_FALSE(chest.seek("effect_185"));
    // The second chest is now claimed and the third can't be claimed yet. Both taps must show the
    // contents instead of sending a request. Tapping outside first closes the window left by the
    // tap before, and the text checked below belongs to the third chest.
    for (const char* other : {"Image_baoxiang2", "Image_baoxiang3"}) {
        game.tapOutside();
        game.tap("ActiveDegreePanel", other);
    }
    CHECK(game.text("AwardBgPanel", "Label_3") == "副本卷轴x2");
    CHECK(game.allSent().empty());
}

TEST_CASE("a chest for active points doesn't depend on the score of the task board") {
    Game game;
    // Only the counter of active points is raised. Chest 5 needs exactly 100, so this also checks
    // that reaching the limit is enough.
    setCounter({EID::gfmrhyd}, 100);
    game.reach("ActiveDegreePanel");
    Widget& chest = game.widget<Widget>("ActiveDegreePanel", "Image_baoxiang5");
    CHECK(textIn(chest, "Label_need") == "100活跃");
    play(game, chest);
    CHECK(chest.seek("Image_ylq")->isShown());
}

TEST_CASE("between its time slots, an activity shows when the next one opens") {
    Game game;
    constexpr int brawl = 20009;
    game.load(threeSlots);
    struct Case {
        int minute;
        ActivityDay day;
        const char* opens;
    };
    // Minute 750 is the stop time of the first slot: the activity isn't running any more, but no
    // next opening is given until minute 751. After the start of the last slot's stop minute,
    // 1290, the day is over for this activity.
    for (const Case& it : {Case{0, ActivityDay::Later, "12:00"},
                           {720, ActivityDay::Running, ""},
                           {750, ActivityDay::Later, ""},
                           {751, ActivityDay::Later, "16:30"},
                           {1080, ActivityDay::Later, "21:00"},
                           {1290, ActivityDay::Passed, ""}}) {
        CAPTURE(it.minute);
        CHECK(activityDay(brawl, it.minute) == it.day);
        CHECK(nextOpening(brawl, it.minute).value_or("") == it.opens);
    }
}

TEST_CASE("the half-hourly refresh rebuilds the activities at once, even while the list is still filling") {
    Game game;
    game.load("gdEventTotalActivity = { 20001, 20016, 20009 }");
    setCounter({20016}, 7000);
    setTimeOfDay(game, 21 * hour - 1);
    // Opened without waiting, so the list is still adding its rows when the clock jumps and the
    // refresh arrives.
    game.open("ActiveDegreePanel");
    setTimeOfDay(game, 21 * hour + 90); // the player was in another app
    msgChange("refreshTimeLabel");
    const auto& rows = rowsOf(game, "ActiveDegreePanel", "ListView_left");
    // Checked before any time passes: the refresh must fill the list in one go, and the
    // interrupted filling must not add rows later, which the texts after the wait confirm.
    CHECK(rows.size() == 2);
    game.wait(0.5);
    // Progress stops at its total, so 7000 is shown as 5000/5000. The finished activity comes last
    // and hides its Panel_t.
    CHECK(columnOf(rows, "Label_title") == Texts{"0/1", "5000/5000"});
    CHECK_FALSE(rows[1]->seek("Panel_t")->isShown());
    game.tap(*rows[0]->seek("Button_4"));
    CHECK(game.called("teleportToNpc 2004"));
    CHECK_FALSE(game.isOpen("ActiveDegreePanel"));
}

TEST_CASE("the active points and the progress of the activities follow the day") {
    const char* page = "ActiveDegreePanel";
    const auto setPoints = [](Game&) { setCounter({EID::gfmrhyd}, 100); };
    const auto newDay = [](Game&) { setCounter({20001}, 0); };
    // A row holds the screen, the node, the value before, the change and the value after. The
    // second argument prepares the Game, here with a table that has one activity, so Label_title
    // can only mean that one.
    checkFollows(
        {{page, "AtlasLabel_num", "45", setPoints, "100"}, {page, "Label_title", "1/1", newDay, "0/1"}},
        [](Game& game) { game.load("gdEventTotalActivity = { 20001 }"); });
}

TEST_CASE("an activity can't be joined any more when its last minute is over") {
    const char* page = "ActiveDegreePanel";
    // Returns a function instead of setting the time, so that the change can be handed over and
    // run later. The minute is captured by value because the returned function outlives this call.
    const auto at = [](int minute) {
        return [=](Game& game) { setTimeOfDay(game, 12 * hour + minute * 60); };
    };
    // At 12:30, the stop time itself, the button still works; at 12:31 it must be hidden.
    checkFollows({{page, "Button_4", "usable", at(31), "hidden"}}, [&](Game& game) {
        game.load("gdEventTotalActivity = { 20009 }");
        game.load(threeSlots);
        at(30)(game);
    });
}

TEST_CASE("joining an activity that has its own screen opens that screen") {
    Game game;
    game.load("gdEventTotalActivity = { 20004 }");
    game.reach("ActiveDegreePanel");
    game.tap("ActiveDegreePanel", "Button_4");
    CHECK(game.isShown("BossInnerPanel", "Panel_Condition"));
    game.tap("BossPanel", "Button_Close");
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("after joining, the main interface stays hidden until the last window has closed") {
    for (const std::string joined : {"RankPanel", "RecyclePanel", "BossPanel"})
        for (const bool isOverWindow : {false, true}) {
            CAPTURE(joined);
            CAPTURE(isOverWindow);
            Game game;
            game.load("gdEventTotalActivity = { 20004 }");
            // The name of the joined screen comes from the activity's row, so one activity can
            // lead to all three screens.
            Rows activity("gdEventData", "[20004] = { times = 1, openpanel = '" + joined + "' }");
            Screen* below = isOverWindow ? game.open("ShopPanel") : nullptr;
            game.open("ActiveDegreePanel");
            game.wait(0.2);
            game.tap("ActiveDegreePanel", "Button_4");
            // A screen that refuses to open must not disturb the bookkeeping of open windows, or
            // the interface would come back too early or not at all.
            openScreen("VIPExperienceCardPanel"); // it refuses to open
            game.wait(0.2);
            REQUIRE(game.isOpen(joined));
            CHECK_FALSE(game.host.interface.isVisible());
            game.host.screen(joined)->close();
            // With the shop underneath, the interface returns as soon as the shop closes. Without
            // it, a short wait is needed after the joined screen has closed.
            if (below)
                below->close();
            else
                game.wait(0.1);
            CHECK(game.host.interface.isVisible());
        }
}

TEST_CASE("a daily task finished for ingots moves behind the open ones and fills the bar") {
    Game game;
    game.host.answers = true;
    const char* board = "EveryDayActivePanel";
    setProp(EntityProp::attr_reborn, 0);
    setProp(EntityProp::attr_gold, 50);
    game.open(board);
    // The board asks for its data when it is opened for the first time. The end of this case
    // checks that opening it again sends nothing.
    CHECK(game.sent() == functionRequest(14, 0, 3));
    game.wait(1);
    const auto& rows = rowsOf(game, board, "ListView_activetask");
    REQUIRE(rows.size() == 24);
    CHECK(game.text(board, "Label_killbossnum") == "(1/3)");
    // The first tap only brings up the question; the request goes out after the confirmation.
    game.tap(board, "Button_miao");
    CHECK(game.allSent().empty());
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.sent() == functionRequest(14, 20007));
    game.wait(1);
    // The finished task has moved from the first place to index 22 of 24, where one row still
    // follows it. The bar shows 65 of 800, which is 8.125 percent and appears as 8.
    CHECK(rows[22]->tag() == 20007);
    CHECK(columnOf(rows, "Label_killbossnum")[22] == "(3/3)");
    CHECK(game.text(board, "Label_activebarnum") == "65/800");
    CHECK(game.widget<ProgressBar>(board, "ProgressBar_active").percent() == 8);

    // The button now belongs to another task. Of the 50 ingots 10 are left, so even a confirmed
    // question must not send a request.
    game.tap(board, "Button_miao");
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.allSent().empty()); // ten ingots are left
    game.wait(0.5);
    game.tap(board, "Button_top4");
    game.wait(1);
    CHECK(columnOf(rows, "Label_taskname") == Texts{"装备回收", "行会捐献", "捕捉金猪", "材料副本"});
    game.tap(board, "Button_close");
    game.open(board);
    CHECK(game.allSent().empty());
}

TEST_CASE("the task board offers finished tasks again when a new day begins") {
    const char* board = "EveryDayActivePanel";
    Game game;
    setProp(EntityProp::attr_reborn, 0);
    for (const int task : {20007, 20021}) setCounter({task, 'y'}, 1);
    game.reach(board);
    game.wait(1);
    const auto& rows = rowsOf(game, board, "ListView_activetask");
    // With two tasks finished instead of one, 20007 stands at index 21, one place earlier than in
    // the case above.
    REQUIRE(rows[21]->tag() == 20007);
    // The day change is represented by the counters going back to 0, while the board stays open.
    for (const int task : {20007, 20021}) setCounter({task, 'y'}, 0);
    game.wait(1);
    CHECK(rows[0]->tag() == 20007);
    CHECK(rows[1]->tag() == 20021);
}

TEST_CASE("the task board leads to the dominate road, and hides the button of tasks that lead nowhere") {
    Game game;
    const char* board = "EveryDayActivePanel";
    setProp(EntityProp::attr_reborn, 0);
    game.open(board);
    game.wait(1);
    const auto& tasks = game.widget<ListView>(board, "ListView_activetask");
    Texts openTasks, offered;
    for (const NodePtr& row : tasks.items()) {
        if (row->seek("Button_miao")->isShown()) openTasks.push_back(textIn(*row, "Label_taskname"));
        if (row->seek("Button_get")->isShown()) offered.push_back(textIn(*row, "Label_taskname"));
    }
    // These two tasks are open but have no place to go. Removing each exactly once must leave the
    // same names in the same order as the rows that show Button_get.
    for (const char* name : {"在线奖励", "杀敌"}) CHECK(std::erase(openTasks, name) == 1);
    CHECK(offered == openTasks);

    // Rows carry the task's number as their tag, which finds the row wherever it is sorted.
    Node& road = *tasks.inner().childByTag(20017);
    // Scrolls the row into view, since a tap has to hit the button on the screen. The list is
    // fetched again because tasks is const.
    game.widget<ListView>(board, "ListView_activetask").scrollTo({0, tasks.range().y - road.size().h});
    // While the feature is closed for the role the button does nothing, and it must work again
    // without rebuilding the board.
    game.role.closed.insert("dominate_road");
    game.tap(*road.seek("Button_get"));
    CHECK_FALSE(game.isOpen("DominateRoadPanel"));
    game.role.closed.clear();
    game.tap(*road.seek("Button_get"));
    CHECK(game.isOpen("DominateRoadPanel"));
}

TEST_CASE("the task board's daily chests and total chests can be claimed") {
    Game game;
    game.host.answers = true;
    const char* board = "EveryDayActivePanel";
    game.reach(board);
    const auto &daily = rowsOf(game, board, "ListView_reward"),
               &total = rowsOf(game, board, "ListView_TotalReward");
    CHECK_FALSE(dynamic_cast<Widget&>(*daily[2]->seek("Button_get")).isTouchable());
    // The row at index 1 asks for chest 2, because requests count from 1. The last number tells
    // the lists apart: 1 for the daily chests, 2 for the total ones.
    game.tap(*daily[1]->seek("Button_get"));
    CHECK(game.sent() == functionRequest(14, 2, 1));
    game.wait(0.5);
    CHECK(daily[1]->seek("Image_hasget")->isShown());
    game.tap(board, "Button_Total");
    game.tap(*total[0]->seek("Button_get"));
    // Both requests are sent, but only the first chest may end up marked as claimed.
    game.tap(*total[1]->seek("Button_get"));
    CHECK(game.allSent() == std::vector{functionRequest(14, 1, 2), functionRequest(14, 2, 2)});
    game.wait(0.3);
    CHECK(total[0]->seek("Image_hasget")->isShown());
    CHECK_FALSE(total[1]->seek("Image_hasget")->isShown());
}

TEST_CASE("a task finished for ingots can't be paid for again before its own counter arrives") {
    Game game;
    const char* board = "EveryDayActivePanel";
    setProps({{EntityProp::attr_reborn, 0}, {EntityProp::attr_gold, 900}});
    game.open(board);
    game.wait(1);
    press(game, board, "Button_miao");
    press(game, "FloatPanel", "Button_QD");
    // The success reply arrives alone, and the task's counter still has its old value. Until the
    // counter follows, another press must not bring up the question.
    game.succeed(14);
    press(game, board, "Button_miao");
    REQUIRE_FALSE(game.isOpen("FloatPanel"));
    setCounter({20007, 'y'}, 1);
    game.wait(1);
    // The finished task has moved back by now, so this press reaches the next open task, which may
    // be paid for.
    press(game, board, "Button_miao");
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("an activity's notice shows the time slot that can be entered, or else the first one") {
    Game game;
    game.load("gdEventTime = { { id = 7, starttime = 36000, stoptime = 37800 },"
              "{ id = 7, starttime = 72000, stoptime = 73800, closetime = 72900 } }");
    // The second slot closes for entry at 72900, 20:15, and that minute counts to its end:
    // 20:15:59 still shows it, 20:16:00 falls back to the first slot. The text ends with closetime
    // where there is one and with stoptime otherwise. An event without slots gives zeros.
    for (const auto& [second, text] : {std::pair{72959, "20:00-20:15"}, {72960, "10:00-10:30"}}) {
        setTimeOfDay(game, second);
        CHECK(currentSlotText(7) == text);
    }
    CHECK(currentSlotText(8) == "00:00-00:00");
}

TEST_CASE("an activity's notice takes the player there, or says why it can't") {
    struct Case {
        const char* screen;
        int event, takesPartIn;
        const char *call, *note;
    };
    // Function type 1 goes to an NPC and type 2 to a point on a map. In HdOpenTips the escort
    // blocks the NPC but not the map, and gcz does nothing; ActivityOpenDescPanel teleports in
    // both situations. The event yzlxc has its own NPC and needs no loaded row.
    const Case cases[] = {{"HdOpenTips", 7, 0, "teleportToNpc 5", ""},
                          {"HdOpenTips", 7, 7, "", "您已在该场景"},
                          {"HdOpenTips", 7, EID::mnhs, "", "正在押镖中"},
                          {"HdOpenTips", 8, EID::mnhs, "teleportToMap 3 4 5", ""},
                          {"HdOpenTips", EID::yzlxc, 0, "teleportToNpc 12126", ""},
                          {"HdOpenTips", EID::gcz, 0, "", ""},
                          {"ActivityOpenDescPanel", 7, EID::mnhs, "teleportToNpc 5", ""},
                          {"ActivityOpenDescPanel", EID::gcz, 0, "teleportToNpc 6", ""}};
    for (const Case& it : cases) {
        CAPTURE(&it - cases);
        Game game;
        game.load("gdEventData = { [7] = { functype = 1, npc = 5 }, [15] = { functype = 1, npc = 6 },"
                  "[8] = { functype = 2, mapid = 3, posx = 4, posy = 5 } }");
        HeroData::setProp(EntityProp::attr_event_in, it.takesPartIn);
        game.attach(loadScene(it.screen, {it.event}));
        game.tap(it.screen, "Button_cs");
        const auto call =
            std::ranges::find_if(game.host.calls, [](auto& made) { return made.starts_with("teleport"); });
        CHECK((call == game.host.calls.end() ? "" : *call) == it.call);
        // An empty note text means that no note at all may appear.
        CHECK(game.takeNotes() == (*it.note ? Texts{it.note} : Texts{}));
        // HdOpenTips stays open after the tap, whatever came of it; the other screen closes.
        CHECK(game.isOpen(it.screen) == (it.screen == std::string("HdOpenTips")));
    }
}

TEST_CASE("past time slots are listed last, and going to an activity closes the activity hall") {
    Game game;
    // At 03:00 the slot from 01:00 to 02:00 is over and moves behind the one at 21:00, although it
    // stands first in the table. The selected slot lasts 81000 - 75600 = 5400 seconds, and can be
    // entered for 76500 - 75600 = 900.
    game.load("gdEventTime = { { id = 116, starttime = 3600, stoptime = 7200 },"
              "{ id = 115, starttime = 75600, stoptime = 81000, closetime = 76500 } }");
    setTimeOfDay(game, 3 * hour);
    game.reach("HuodongPanel");
    CHECK(columnOf(rowsOf(game, "HuodongPanel", "ListView_activity"), "Label_Time") ==
          Texts{"21:00-22:30", "01:00-02:00"});
    CHECK(game.text("HuodongPanel", "Label_Duration") == "1小时30分钟");
    CHECK(game.text("HuodongPanel", "Label_EntranceTime") == "15分钟");
    game.tap("HuodongPanel", "Button_Go");
    CHECK(game.called("teleportToNpc 2004"));
    CHECK_FALSE(game.isOpen("ActivityMainPanel"));
}

TEST_CASE("a red packet that is announced twice in a row opens once") {
    Game game;
    game.reach("ActivityPaodianPanel");
    // Only a repeat of the packet announced last is ignored: packet 1 opens again once packet 2
    // has come in between.
    for (const auto& [packet, opens] : {std::pair{1, true}, {1, false}, {2, true}, {1, true}}) {
        // Overwrites the data of the last ui_open event, so that an earlier opening can't be
        // mistaken for a new one.
        openScreen("");
        notifyFunction(FuncProp::pd_red_begin, 9, packet, 88, "张三");
        CHECK((dataOfEvent("ui_open", 1) == "PaodianRedBagPanel") == opens);
        CHECK(dataOfEvent("ui_open", 2) == (opens ? packet : 0));
    }
}
