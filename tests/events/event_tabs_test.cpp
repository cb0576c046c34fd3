/*
 * Drives the event windows through a simulated game and compares what the player would see, above
 * all the column of tabs and its red points, with short strings. A test puts small tables in place
 * of the game's, stores which rewards are ready, opens a window and then plays taps, answers or
 * messages. Storing a reward and telling the window about it are separate steps, so a test can
 * tell a real refresh from a mere change of data. The loops build a new Game for each case, so no
 * window, clock or world data carries over.
 */
#include "game.h"

#include "host/sample/changes.h"

#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"

namespace {

using namespace EntityProp;

// The carnival's two windows with three tabs each, of which the second and the third may offer a reward, and
// a tab whose event is over. The picture of a tab is a letter, in upper case while the tab is selected
// (btDataNor, in spite of its name).
struct Tabs : Rows {
    // Rows count from 1, and sequenceID ties each to an event of activitytime, given in seconds: a
    // and d belong to event 6, b and e to 5, c and f to 7, g to 8. Event 6 starts at 259200, the
    // end of day 3, just where event 8 ends. The sample clock must therefore stand between there
    // and 604800, or a and d would be missing and g would appear.
    Tabs()
        : Rows("gdOpenServerTime", R"(
            panelstr = { "OS_gczPanel", "OS_everyonebossPanel", "OS_QmVipPanel",
                         "OS_mylevelPanel", "OS_wingPanel", "OS_herolevelPanel", "OS_tianguanPanel" },
            sequenceID = { 6, 5, 7, 6, 5, 7, 8 },
            btDataSel = { "a", "b", "c", "d", "e", "f", "g" },
            btDataNor = { "A", "B", "C", "D", "E", "F", "G" },
            activitytime = { [5] = { 0, 604800 }, [6] = { 259200, 604800 }, [7] = { 0, 604800 },
                             [8] = { 0, 259200 } })") {}
};

// The values are bits: Both is Second | Third, and offer tests each one separately.
enum Reward { None = 0, Second = 1, Third = 2, Both = 3 };
// Sets everything that is left to claim, so a reward that isn't named is taken away. The 15 makes
// b and e ready, which share an event, and the guild id does the same for c and f. An open window
// doesn't notice this call; the tests rely on that and send the news themselves.
void offer(int rewards) {
    HeroData::setProp(attr_os_fight_boss_canget, rewards & Second ? 15 : 0);
    HeroData::setProp(attr_guild_id, rewards & Third ? 1 : 0);
}

// "aB!c": b is selected and has a red point.
std::string column(Game& game, const char* screen) {
    // A word of its own keeps a closed window apart from an open one without tabs, which gives an
    // empty string.
    if (!game.isOpen(screen)) return "closed";
    std::string tabs;
    for (const NodePtr& item : game.widget<ListView>(screen, "ListView_btn").items()) {
        const std::string picture = static_cast<Image*>(item->seek("Image_name"))->picture();
        // Cuts the file extension. A name without a dot stays whole, since rfind then returns
        // npos.
        tabs += picture.substr(0, picture.rfind('.'));
        if (item->seek("red_point")->isVisible()) tabs += "!";
    }
    return tabs;
}

// Places count from 1 within the column, not within the table. Place 0 wraps around to a huge
// index, so at throws for it just as for a place past the last tab.
void tapTab(Game& game, const char* screen, std::size_t place) {
    game.tap(*game.widget<ListView>(screen, "ListView_btn").items().at(place - 1));
}

// The remaining rewards are stored before the answer goes out, because the answer is what makes
// the window look at them.
void claim(Game& game, int function, int left, int result = Error::Success) {
    offer(left);
    game.host.answer(function, result);
    game.wait(0.1);
}

} // namespace

TEST_CASE("an event window opens on the requested side and tab, or else on a tab with a reward") {
    struct Case {
        const char* hub;
        int value2, value3, rewards;
        const char* screen;
        const char* tabs;
    };
    // Both values number rows of the whole table: value3 = 6 selects F, the third tab of its
    // window. If both are given, value3 wins, so 3 with 6 opens F and not C. Without a request the
    // first tab with a reward is selected, or the first of all if there is none. A request for row
    // 7 selects nothing, even though b has a reward.
    const Case cases[] = {
        {"OpenServerPanel1", 0, 0, None, "OpenServerPanel", "Abc"},
        {"OpenServerPanel1", 0, 0, Both, "OpenServerPanel", "aB!c!"},
        {"OpenServerPanel1", 3, 0, Second, "OpenServerPanel", "ab!C"},
        {"OpenServerPanel1", 3, 6, Second, "OpenRechargePanel", "de!F"},
        {"OpenServerPanel1", 7, 0, Second, "OpenServerPanel", "ab!c"}, // the requested event is over
        {"OpenServerPanel1", 0, -1, None, "OpenServerPanel", "closed"},
        {"OpenServerCHPanel", 3, 5, None, "OpenRechargePanel", "dEf"},
        {"OpenServerPanel", 3, 0, Second, "OpenServerPanel", "ab!C"},
        {"OpenServerPanel", 0, 0, Second, "OpenServerPanel", "aB!c"},
    };
    for (const Case& each : cases) {
        CAPTURE(each.hub);
        CAPTURE(each.value2);
        CAPTURE(each.value3);
        Game game;
        const Tabs rows;
        offer(each.rewards);
        game.open(each.hub, each.value2, each.value3);
        CHECK(column(game, each.screen) == each.tabs);
    }
}

TEST_CASE("an event window's sides replace each other, and a requested tab is selected only once") {
    Game game;
    const Tabs rows;
    offer(Second);
    game.open("OpenServerPanel1", 3);
    game.tap("OpenServerPanel1", "Button_records4");
    // Second makes e ready along with b, so this side opens at E without any request.
    CHECK(column(game, "OpenRechargePanel") == "dE!f");
    CHECK_FALSE(game.isOpen("OpenServerPanel"));
    game.tap("OpenServerPanel1", "Button_records3");
    // The first opening has used up the request for tab 3. If it still held, this would read
    // "ab!C".
    CHECK(column(game, "OpenServerPanel") == "aB!c");
}

TEST_CASE("after a claim the red points show which rewards are left") {
    Game game;
    const Tabs rows;
    offer(Both);
    game.open("OpenServerPanel1");
    // Only Third is left in the data from here on, so b keeps its mark just because the window
    // ignores this answer.
    claim(game, FuncProp::summer_buy_fashion, Third);
    CHECK(column(game, "OpenServerPanel") == "aB!c!"); // a claim of another event
    claim(game, FuncProp::OpenServerActivityNew, Third);
    // The selection stays on B although only c has a reward left. The races, tested next, move on
    // instead.
    CHECK(column(game, "OpenServerPanel") == "aBc!");
}

TEST_CASE("the races move on to the next reward when a claim leaves nothing on their tab") {
    Game game;
    const Tabs rows;
    offer(Both);
    game.open("OpenServerPanel1", 0, 5);
    CHECK(game.isOpen("OS_wingPanel"));
    // Both still contains Second, so e has something left and the selection must not move yet.
    claim(game, FuncProp::OpenServerActivityNew, Both);
    CHECK(column(game, "OpenRechargePanel") == "dE!f!");
    claim(game, FuncProp::OpenServerActivityNew, Third);
    CHECK(column(game, "OpenRechargePanel") == "deF!");
    CHECK(game.isOpen("OS_herolevelPanel"));
    CHECK_FALSE(game.isOpen("OS_wingPanel"));
    // Moving on happens after a claim only: a tapped tab opens even if it has no reward while f
    // has one.
    tapTab(game, "OpenRechargePanel", 1);
    CHECK(column(game, "OpenRechargePanel") == "Def!");
    CHECK(game.isOpen("OS_mylevelPanel"));
}

TEST_CASE(
    "a tab loses its red point with its last reward, also if another tab was opened before the answer") {
    Game game;
    const Tabs rows;
    offer(Second);
    game.open("OpenServerPanel1", 0, 5);
    // Leaves a request open, so that the tab can change before claim plays the answer.
    sendOnce(FuncProp::OpenServerActivityNew, 1);
    tapTab(game, "OpenRechargePanel", 3);
    CHECK(column(game, "OpenRechargePanel") == "de!F");
    claim(game, FuncProp::OpenServerActivityNew, None);
    CHECK(column(game, "OpenRechargePanel") == "deF"); // and the player stays on the chosen tab
}

TEST_CASE("a tab also loses its red point if the window was opened again before the answer") {
    Game game;
    const Tabs rows;
    offer(Second);
    game.open("OpenServerPanel1");
    sendOnce(FuncProp::OpenServerActivityNew, 1);
    // The answer will reach a different window from the one that was open when the request went
    // out.
    game.host.closeScreens();
    game.open("OpenServerPanel1");
    CHECK(column(game, "OpenServerPanel") == "aB!c");
    claim(game, FuncProp::OpenServerActivityNew, None);
    CHECK(column(game, "OpenServerPanel") == "aBc");
}

TEST_CASE("the last reward of a tab still flies to the portrait while the next tab opens") {
    Game game;
    // The host now answers requests by itself, so the tap on Button_get is enough to complete the
    // claim.
    game.host.answers = true;
    game.open("OpenServerPanel1", 0, 4);
    const Screen* races = game.host.screen("OpenRechargePanel");
    // The flying reward is found by counting the children of the races window, since OS_wingPanel
    // is already closed at 0.5 seconds. The count must return to its start, or something stayed
    // behind after the flight.
    const std::size_t parts = races->children().size();
    game.tap("OS_wingPanel", "Button_get");
    game.wait(0.5);
    CHECK_FALSE(game.isOpen("OS_wingPanel"));
    CHECK(races->children().size() > parts);
    game.wait(3);
    CHECK(races->children().size() == parts);
}

TEST_CASE("the daily specials hide what is sold out, and offer the wheel on weekends only") {
    struct Case {
        double daysOn;
        bool soldOut;
        const char* tabs;
    };
    // The sample clock has to stand on the last day of a weekend: the wheel is there on day 0 and
    // gone 86400 seconds later. With packs and fund sold out no name is in upper case, so none of
    // the remaining tabs is selected.
    for (const Case& each : {Case{0, false, "PACKSfundwheelshop"}, Case{1, false, "PACKSfundshop"},
                             Case{0, true, "wheelshop"}}) {
        CAPTURE(each.tabs);
        Game game;
        const Rows rows("gdOpenServerTime", R"(
        panelstr = { "OS_tehuiPanel", "OS_jijinfanliPanel", "OS_xinyunzhuanpanrukouPanel", "OS_smsdPanel" },
        sequenceID = { 1, 1, 1, 1 },
        btDataSel = { "packs", "fund", "wheel", "shop" }, btDataNor = { "PACKS", "FUND", "WHEEL", "SHOP" },
        activitytime = { { 0, 604800 } })");
        const Rows packs("gdOpenServerData", "tehui = { { rewards = { {}, {} } } }");
        game.host.worldTime += each.daysOn * 86400;
        game.wait(1);
        // Counts through the properties by number, so the six must follow one another without a
        // gap.
        for (int pack = attr_os_fight_tehui_hasget1; pack <= attr_os_fight_tehui_hasget6; ++pack)
            HeroData::setProp(pack, each.soldOut ? 0xFFFF : 0);
        for (int part = 11401; part <= 11410; ++part)
            gdvorlen::set_sub_data("activity", "ex_data_list", part, "ex_data_y", int(each.soldOut));
        game.open("OS_meiriPanel");
        CHECK(column(game, "OpenSeverTHPanel") == each.tabs);
    }
}

TEST_CASE("a long column of tabs opens at the selected one, and arrows show that there are more") {
    // Eight tabs just fit into the list and nine don't, so the pair pins down the limit.
    for (const int count : {8, 9}) {
        CAPTURE(count);
        std::string pages, events;
        for (int i = 0; i < count; ++i) pages += "'OS_smsdPanel',", events += "1,";
        Game game;
        const Rows rows("gdOpenServerTime", "panelstr = {" + pages + "}, sequenceID = {" + events + "}");
        // count is also the number of the last row, so the nine tabs must open scrolled far enough
        // to show it.
        game.open("OS_meiriPanel", count);
        const auto& list = game.widget<ListView>("OpenSeverTHPanel", "ListView_btn");
        CHECK(list.items().back()->toWorld({0, 0}).y > list.toWorld({0, 0}).y - 1);
        const auto isShown = [&](const char* arrow) { return game.isShown("OpenSeverTHPanel", arrow); };
        CHECK(isShown("Image_up") == (count == 9));
        CHECK(isShown("Image_down") == (count == 9));
        // The drag from y 200 to y 400 pushes the column to its end, where nine tabs keep only the
        // upper arrow. Eight show no arrow before or after.
        game.host.stage.touch(TouchPhase::Began, {150, 200});
        game.host.stage.touch(TouchPhase::Moved, {150, 400});
        game.host.stage.touch(TouchPhase::Ended, {150, 400});
        CHECK(isShown("Image_up") == (count == 9));
        CHECK_FALSE(isShown("Image_down"));
    }
}

TEST_CASE("the races of a merged server are available after the first merge only") {
    for (const int merges : {1, 2}) {
        Game game;
        // With 1 the window opens on MergeServerPanel and offers Button_records3. With 2 it opens
        // on MergeRechargePanel and hides that button.
        setWorldData(WorldProp::prop_world_merge_cnt, merges);
        game.open("PoolingServerPanel");
        CHECK(game.isOpen("MergeServerPanel") == (merges == 1));
        CHECK(game.isOpen("MergeRechargePanel") == (merges == 2));
        CHECK(game.isShown("PoolingServerPanel", "Button_records3") == (merges == 1));
    }
}

TEST_CASE("an event window hides the main interface until its button, a tap outside or an event closes it") {
    for (const char* way : {"button", "outside", "event"}) {
        CAPTURE(way);
        Game game;
        game.open("OS_meiriPanel");
        CHECK_FALSE(game.host.interface.isVisible());
        CHECK(sharedState->g_b_isOpenMRTHPanel);
        if (way[0] == 'b') game.tap("OS_meiriPanel", "Button_close");
        if (way[0] == 'o') game.host.stage.tap({1133, 300}); // the backdrop covers the far edge, too
        if (way[0] == 'e') g_dispatcherEvent("ui_close", "", "", {"OS_meiriPanel"});
        CHECK_FALSE(game.isOpen("OS_meiriPanel"));
        CHECK(game.host.interface.isVisible());
    }
}

TEST_CASE("the last boss of a group lights the red points that lead to the group's reward") {
    Game game;
    const Tabs rows;
    // With this table empty, its entries can't light the button, and the red point has to come
    // from the boss property.
    const Rows nothingElse("gdOpenServerData", "");
    offer(None);
    game.open("OpenServerPanel1");
    // Unlike HeroData::setProp in offer, this call reaches the open window without a further
    // message. The value is the same 15 that offer stores. The selection stays on A, as a new
    // reward marks its tab but doesn't move the player.
    setProp(attr_os_fight_boss_canget, 0b1111);
    CHECK(column(game, "OpenServerPanel") == "Ab!c");
    CHECK(game.widget<Button>("OpenServerPanel1", "Button_records3").seek("red_point")->isVisible());
}

TEST_CASE("an event window refreshes its red points only after updates that concern it") {
    struct Case {
        const char* source;
        int about;
        bool refreshes;
    };
    const Case cases[] = {
        {"HandleMessageFuncDataOperatorResponse", FuncProp::OpenServerActivityNew, true},
        {"HandleMessageFuncDataOperatorResponse", FuncProp::gift_reward, false},
        {"HandleMessageSyncWorldDataExNotify", WorldProp::prop_world_vip_cnt, true},
        {"HandleMessageUpdPlayerPropsDataNotify", attr_os_fight_recharge_cnt, true},
        {"HandleMessageUpdPlayerPropsDataNotify", attr_money, false},
        {"HandleMessageSyncPlayerEventDataNotify", EID::ljxf, true},
    };
    for (const Case& news : cases) {
        CAPTURE(news.about);
        Game game;
        const Tabs tabs;
        const Rows nothingElse("gdOpenServerData", "");
        offer(None);
        game.open("OpenServerPanel1");
        const Node& mark = *game.widget<Button>("OpenServerPanel1", "Button_records3").seek("red_point");
        REQUIRE_FALSE(mark.isVisible());
        offer(Second);
        // The second number says what the update is about. The reward is already stored, so a mark
        // that stays dark proves that the window ignored the message, not that there was nothing
        // to show.
        g_dispatcherEvent("msg_change", news.source, "", {0, news.about, 0, 0, 0});
        CHECK(mark.isVisible() == news.refreshes);
    }
}
