/*
 * Plays the boss window, the ways into instances, the sweeps, the sky pass and the gathering bars
 * in a simulated game, and checks what is shown, noted and requested. The cases prepare counters,
 * properties, items or whole tables, and then tap through the screens as a player would. Those
 * that run through a table of cases build a new Game for each row, so nothing carries over. The
 * order of steps matters: tables are loaded before the window that reads them opens, and old
 * messages or notes are emptied before the step whose outcome is counted.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/sample/changes.h"
#include "logic/activity/boss_lists.h"
#include "logic/activity/instances.h"
#include "logic/activity/sky_pass.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "play.h"
#include "screens/parts/needs.h"
#include "value/text.h"

namespace {

constexpr const char *pane = "BossInnerPanel", *cards = "ExtremePrivilegePanel", *floors = "TianGuanPanel",
                     *boxBar = "Actcbgprogresspanel";

// Reads the rows from top to bottom, so a comparison checks their order as well as their names.
// Casting to a reference throws if the node isn't a label, which fails the test.
Texts bossNames(Game& game) {
    Texts names;
    for (const NodePtr& row : game.widget<ListView>(pane, "ListView_Button").items())
        names.push_back(dynamic_cast<Label&>(*row->seek("Label_46")).text());
    return names;
}

// Takes away all the role has of the item before giving `count`, so the sample's own stock doesn't
// matter. With 0 nothing is given. It also throws away all notes so far, so call it before the
// step whose notes are checked.
void hold(Game& game, int item, int count) {
    game.take(item, CommonFunc::getItemCount(item));
    if (count) game.give(item, count);
    game.takeNotes();
}

// `floor` counts from 0 and must be less than the number of pages.
Node& floorPage(Game& game, int floor) {
    return *game.widget<PageView>(floors, "PageView_Items").inner().children()[floor];
}

// Goes by the flag's picture alone and doesn't ask whether the flag is visible.
bool showsClaimed(Node& page, const char* reward) {
    return dynamic_cast<Image&>(*page.seek(reward)->seek("Image_Flag")).picture().ends_with("yilingqu.png");
}

} // namespace

TEST_CASE("each tab of the boss window lists its own bosses") {
    Game game;
    game.reach("BossPanel");
    // The last tab joins the bosses of four others: three from `Button_Field` and one each from
    // `Button_Lingxiao`, `Button_weizhiandian` and `Button_lingxiaota`, six in all. It has to stay
    // last, because the checks after the loop read the details of the tab that is left open.
    const std::pair<const char*, Texts> kinds[] = {
        {"Button_Personal", {"赤角蛮牛", "幽冥鬼将", "九幽噬魂魔君", "白银守卫", "黄金守卫", "至尊守卫"}},
        {"Button_Field", {"碎岩巨人", "影洞女王", "焰心魔龙"}},
        {"Button_Secret", {"轮回尊者"}},
        {"Button_Elite", {"精英岩甲兽", "精英影蝠", "持灯幽魂"}},
        {"Button_Lingxiao", {"青龙星君"}},
        {"Button_weizhiandian", {"暗殿之主"}},
        {"Button_lingxiaota", {"凌霄天将"}},
        {"Button_Refresh", {"碎岩巨人", "影洞女王", "焰心魔龙", "青龙星君", "暗殿之主", "凌霄天将"}}};
    for (const auto& [button, names] : kinds) {
        game.tap("BossPanel", button);
        CHECK(bossNames(game) == names);
        CHECK_FALSE(game.widget<Button>("BossPanel", button).isFocused());
    }
    CHECK(game.text(pane, "Label_Map2") == "青溪村"); // the dead one between them is left out
    CHECK_FALSE(game.isShown(pane, "Label_Map3"));
    // With the dead one left out, the buttons must move up together with the labels: the second
    // button belongs to the place in the second label.
    game.tap(pane, "Button_Teleport2");
    CHECK(game.called("teleportToMap 1"));
}

TEST_CASE("the list of living bosses follows their deaths and keeps the chosen one") {
    // Marks the bosses of these events as dead in the store, as a message from the server would,
    // and gives the open window a little over a second to follow.
    const auto kill = [](Game& game, std::initializer_list<int> events) {
        for (const int event : events)
            gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_state", 0);
        game.wait(1.1);
    };
    Game game;
    game.open("BossPanel", 1);
    game.tap(*game.widget<ListView>(pane, "ListView_Button").items()[1]); // 影洞女王
    REQUIRE(game.text(pane, "Label_Map1") == "幽影洞二层");
    // These deaths remove 碎岩巨人, the first row, so 影洞女王 moves from row 1 to row 0. The choice must
    // move with the boss; if it stayed at row 1, the details would change to 焰心魔龙.
    kill(game, {302, 303, 304});
    CHECK(bossNames(game) == Texts{"影洞女王", "焰心魔龙", "青龙星君", "暗殿之主", "凌霄天将"});
    CHECK(game.text(pane, "Label_Map1") == "幽影洞二层");
    // Now the chosen boss itself disappears, and the choice passes to one that is still alive.
    kill(game, {306});
    CHECK(game.text(pane, "Label_Map1") == "焰心谷");
    // With no living boss left there is nothing to choose, so the details have to be hidden.
    kill(game, {301, 308, 309, 310});
    CHECK_FALSE(game.isShown(pane, "Panel_Details"));
}

TEST_CASE("a tap on a boss's teleport button leads to its map, even if the boss dies under the finger") {
    Game game;
    game.open("BossPanel", 1);
    const auto& go = game.widget<Button>(pane, "Button_Teleport1");
    const Point at = go.toWorld(middleOf(go));
    // The touch is sent in two phases so that the boss can die between them. The button must keep
    // its target while the finger is down: releasing it leads to map 3, where the boss was, and
    // only then do the details move on to the next place.
    game.host.stage.touch(TouchPhase::Began, at);
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", 302, "world_boss_state", 0);
    game.wait(1.1);
    game.host.stage.touch(TouchPhase::Ended, at);
    CHECK(game.called("teleportToMap 3"));
    game.wait(0.1);
    CHECK(game.text(pane, "Label_Map1") == "青溪村");
}

TEST_CASE("a personal boss's level is no longer red once the player has reached it") {
    Game game;
    setProp(EntityProp::attr_reborn, 0);
    setLevel(49);
    game.open("BossPanel", 2);
    // Looks the label up anew at each call, so it reads the colour after the level has changed.
    const auto colour = [&] { return game.widget<Label>(pane, "Label_ReqLvl").colour(); };
    CHECK(colour() == needColour(49, 50));
    // `needColour` takes what the player has and what is needed. 50 of 50 counts as enough, and
    // the open window must show this without being opened again.
    setLevel(50);
    CHECK(colour() == needColour(50, 50));
}

TEST_CASE("without a chosen boss, the boss window stays open when the player gains a level") {
    Game game;
    // The only group in this table is empty, so the tab has no row that could be chosen. The
    // change of level then makes the window refresh without a boss.
    game.load("gdBossChallenge = { {} }");
    game.open("BossPanel", 2);
    setLevel(HeroData::getLevel() + 1);
    game.wait(0.1);
    CHECK(bossNames(game).empty());
}

TEST_CASE("an elite map counts down to the first respawn of its monsters") {
    Game game;
    game.open("BossPanel", 5);
    const auto time = [&](int row) {
        return dynamic_cast<Label&>(
                   *game.widget<ListView>(pane, "ListView_Button").items()[row]->seek("map_type"))
            .text();
    };
    CHECK(time(0) == "可消灭");
    game.wait(2.1);
    // 00:04:58 is 298 seconds, which fits a respawn 300 seconds after opening, with two whole
    // seconds gone.
    CHECK(time(2) == "00:04:58");
}

TEST_CASE("a personal boss is entered, killed and left") {
    Game game;
    game.host.answers = true;
    game.open("BossPanel", 2);
    game.tap(pane, "Button_TeleportMap");
    CHECK(game.sent() ==
          Message(Network::MsgInstanceFunctionRequest).int32(1191).int32(1).int64(0).int64(0).int64(0));
    // The role has to arrive and the display has to open first. 00:09:58 is then ten minutes less
    // two seconds.
    game.wait(2.3);
    const char* display = "PersonBossPanel";
    CHECK(game.text(display, "bz_time") == "00:09:58");
    CHECK(game.text(display, "Label_boss") == "击杀赤角蛮牛");
    CHECK(game.text(display, "Label_count") == "（0/1）");
    game.wait(7);
    CHECK(game.text(display, "Label_count") == "（1/1）");
    game.tap(display, "Button_back");
    CHECK(shows(game, "FloatPanel", "|确定离开吗？|")); // nothing is given up after the victory
    // The first tap may only ask; the role leaves after the answer.
    CHECK_FALSE(game.called("backToNormalMap"));
    game.tap("FloatPanel", "Button_QD");
    game.wait(0.5);
    CHECK(game.role.map == 2);
    CHECK_FALSE(game.isOpen(display));
}

TEST_CASE("after a request to enter an instance, no other is sent until the role has entered a map") {
    Game game;
    game.open("BossPanel", 2);
    game.tap(pane, "Button_TeleportMap");
    CHECK(game.sent() == instanceRequest(1191));
    // The first round only closes the screens, which must not lift the block, so no message is
    // expected. In the second round the role enters a map, which lifts it. `hasArrived` serves as
    // the expected count, 0 or 1.
    for (const bool hasArrived : {false, true}) {
        game.host.closeScreens();
        if (hasArrived) game.host.enterMap(3);
        game.attach(loadScene("TipsTortoiseIslandPanel"));
        // Empties the messages, so that only those caused by the tap are counted.
        game.allSent();
        game.tap("TipsTortoiseIslandPanel", "Button_go");
        CHECK(game.allSent().size() == hasArrived);
    }
}

TEST_CASE("the sample server charges nothing when a role that is already inside asks to enter again") {
    for (const int event : {1191, 1037, 1040, EID::ctg, EID::jyfb, EID::pdlg}) {
        CAPTURE(event);
        Game game;
        game.host.answers = true;
        // What an entry costs: the scrolls left and the entries counted for the event. Both must
        // be the same after the second request.
        const auto spent = [event] {
            return std::pair{CommonFunc::getItemCount(instanceScroll), eventCounter(event).x};
        };
        const Message request = instanceRequest(event, event == EID::ctg ? 1221 : 0);
        // Sent without a screen, so no check in a window can hold the request back and the server
        // has to decide.
        Networks::SendMessage(request);
        game.wait(0.2);
        const auto once = spent();
        Networks::SendMessage(request);
        game.wait(0.2);
        CHECK(wasTold(game, "无法从当前地图进入！"));
        CHECK(spent() == once);
    }
}

TEST_CASE("a personal boss can be entered when its count-down has ended") {
    Game game;
    // The counter's `y` is the time at which the count-down ends, not its length. Moving the
    // world's clock on by the same 25 hours therefore ends it without a change to the counter.
    setCounter({1192, 'y'}, CommonFunc::getWorldTime() + 25 * 3600);
    game.open("BossPanel", 2, 2);
    CHECK(game.text(pane, "Label_bossT_0") == "重生时间:01:00:00");
    CHECK_FALSE(game.isShown(pane, "Button_TeleportMap"));
    game.host.worldTime += 25 * 3600;
    game.wait(1.1);
    CHECK(game.isShown(pane, "Button_TeleportMap"));
    CHECK_FALSE(game.isShown(pane, "Label_bossT_0"));
}

TEST_CASE("the player learns what is missing to enter a personal boss's instance") {
    struct Case {
        int row, scrolls, event, privileges, level;
        const char *note, *opens;
    };
    // Boss 1 without a scroll leads to the shop at level 80, but at level 49 the request goes out.
    // Boss 4 needs no scroll but the privilege with the value 4. The privileges are bits, so 3 (1
    // + 2) doesn't contain it and leads to the cards, while 4 does. At level 59 even the right
    // privilege is refused, because it starts at 60.
    const Case cases[] = {{1, 0, 0, 0, 80, "", "ShopPanel"},
                          {1, 0, 0, 0, 49, "", ""},
                          {1, 1, 7, 0, 80, "活动中，无法传送", ""},
                          {4, 0, 0, 4, 59, "特权功能60级开启", ""},
                          {4, 0, 0, 3, 80, "尚未开通该特权", "ExtremePrivilegePanel"},
                          {4, 0, 0, 4, 80, "", ""}};
    for (const Case& it : cases) {
        CAPTURE(&it - cases);
        Game game;
        HeroData::setProp(EntityProp::attr_event_in, it.event);
        HeroData::setProp(EntityProp::attr_privilege_boss, it.privileges);
        HeroData::setLevel(it.level);
        hold(game, instanceScroll, 0);
        game.open("BossPanel", 2, it.row);
        hold(game, instanceScroll, it.scrolls); // the open pane follows it
        game.allSent();
        game.tap(pane, "Button_TeleportMap");
        // An empty `note` stands for no note at all, not for a note without text.
        CHECK(game.takeNotes() == (*it.note ? Texts{it.note} : Texts{}));
        // If nothing else should open, the boss window must still be the last one asked for.
        CHECK(askedFor(*it.opens ? it.opens : "BossPanel"));
        const bool asked =
            std::ranges::count(game.allSent(), Network::MsgInstanceFunctionRequest, &Message::id);
        // A request may go out only if the player was neither told nor shown what is missing.
        CHECK(asked == (!*it.note && !*it.opens));
    }
}

TEST_CASE("a personal boss with a ticket of its own can be entered as soon as that ticket arrives") {
    constexpr int ticket = 50017;
    Game game;
    // Replaces the table by a single boss that asks for one item 50017 and no scroll. The number
    // is filled in from `ticket`, so the table and the checks below use the same item.
    game.load(format(
        "gdBossChallenge = { { { bossid = 4301, eventid = { 1191 }, reqitemsid = %d, reqitemcnt = 1 } } }",
        ticket));
    hold(game, ticket, 0);
    game.open("BossPanel", 2);
    CHECK(game.text(pane, "Rich_Scrolls").ends_with("(拥有:0)"));
    // The pane stays open, so both the number it shows and its check on entry have to follow the
    // new item.
    game.give(ticket);
    CHECK(game.text(pane, "Rich_Scrolls").ends_with("(拥有:1)"));
    game.tap(pane, "Button_TeleportMap");
    CHECK(game.sent() == instanceRequest(1191));
}

TEST_CASE("a player who is refused by a privilege boss buys the card, and then gets in") {
    struct Case {
        int row;
        const char* buy;
        int map;
    };
    // The cards run against the rows: row 4 needs the third card, row 6 the first. Naming the type
    // in the first element is enough for the compiler to deduce the list.
    for (const Case& it :
         {Case{4, "Button_buy3", 1204}, {5, "Button_buy2", 1205}, {6, "Button_buy1", 1206}}) {
        CAPTURE(it.row);
        Game game;
        game.open("BossPanel", 2, it.row);
        // This first attempt is refused and leads to the cards. The same tap after the purchase
        // must get in, so the boss pane has to notice the new privilege.
        play(game, pane, "Button_TeleportMap");
        play(game, cards, it.buy);
        if (game.isOpen("FloatPanel")) confirm(game); // only ingots are spent after a question
        play(game, cards, "Button_exit");
        play(game, pane, "Button_TeleportMap");
        CHECK(game.role.map == it.map);
    }
}

TEST_CASE("a boss's drops are today's for the player's class, up to the first unknown item") {
    Game game;
    // In group 1, `zm` wins over `z` for the sample role and `zw` is ignored, which gives 50018
    // and 40005. The third entry has only `f`, which names nothing for this class, so the list
    // ends there and 40008 is never reached. For boss 2 the entry in `gdMonsterShowDynamic` takes
    // the place of 50017.
    game.load("gdLootsToShow = { boss = { [1] = { { z = 50017, zm = 50018 }, { z = 40005, zw = 40008 }, { f "
              "= 40005 },"
              "{ z = 40008 } }, [2] = { { z = 50017 } } } }"
              "gdMonsterShowDynamic = { boss = { [2] = { { [3] = { { z = 51008 } } } } } }");
    CHECK(bossDrops(1) == std::vector<std::int64_t>{50018, 40005});
    CHECK(bossDrops(2) == std::vector<std::int64_t>{51008});
}

TEST_CASE("a sweep costs a scroll, tokens and one entry, and is refused without tokens") {
    Game game;
    game.host.answers = true;
    hold(game, instanceScroll, 2);
    hold(game, sweepToken, 20);
    game.reach("CopyCost");
    // The second tap comes before the reply and must not cost anything: 2 - 1 = 1 scroll and 20 -
    // 15 = 5 tokens are left.
    game.tap("CopyCost", "Button_dblq");
    game.tap("CopyCost", "Button_dblq");
    CHECK(game.sent() == functionRequest(FuncProp::OneKeySaoDang, 1, 1037));
    game.wait(0.3);
    CHECK(CommonFunc::getItemCount(instanceScroll) == 1);
    CHECK(CommonFunc::getItemCount(sweepToken) == 5);
    CHECK(game.text("CailiaoPanel", "Label_RemainCnt") == "2/3");
    game.takeNotes();
    game.tap("CopyCost", "Button_dblq");
    CHECK(game.takeNotes() == Texts{"扫荡令不足！"});
    CHECK(game.allSent().empty());
    // Exactly the 15 tokens of one sweep must be enough.
    hold(game, sweepToken, 15);
    game.tap("CopyCost", "Button_dblq");
    CHECK(game.sent() == functionRequest(FuncProp::OneKeySaoDang, 1, 1037));
    game.tap("CopyCost", "Button_Close");
    game.tap("CailiaoPanel", "Button_Close");
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("every sweep needs a scroll, and the larger ones also need ingots") {
    Game game;
    game.host.answers = true;
    hold(game, sweepToken, 15);
    setProp(EntityProp::attr_gold, 300);
    game.reach("CopyCost");
    // 300 ingots aren't enough for this sweep, so a question appears and nothing is sent.
    // Answering no must not lead to the recharge window.
    game.tap("CopyCost", "Button_sanblq");
    CHECK(game.allSent().empty());
    CHECK(game.called("showFloatPanelWithShopErrorTip 20"));
    game.tap("FloatPanel", "Button_QX");
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("RechargePanel"));
    hold(game, instanceScroll, 1);
    // This sweep costs 198 ingots, 300 - 198 = 102, and also uses up the only scroll. The smallest
    // sweep below then leads to the shop.
    game.tap("CopyCost", "Button_sblq");
    game.wait(0.3);
    CHECK(HeroData::getProp(EntityProp::attr_gold) == 102);
    game.tap("CopyCost", "Button_dblq");
    CHECK(askedFor("ShopPanel"));
}

TEST_CASE("the material list opens at the first instance with entries left, and disables closed ones") {
    Game game;
    game.host.answers = true;
    // The counter holds the entries used. Three is the limit, as the "2/3" after one sweep shows
    // above, so these instances have none left.
    for (const int event : {1037, 1141, 1142}) setCounter({event}, 3);
    game.reach("CailiaoPanel");
    ListView& list = game.widget<ListView>("CailiaoPanel", "ListView_Items");
    CHECK(list.offset().x == doctest::Approx(list.range().x * 0.6));
    CHECK(game.isShown("CailiaoPanel", "Image_Left"));
    for (const auto& [row, live] : {std::pair{2, false}, {3, true}, {4, false}})
        CHECK(dynamic_cast<Widget&>(*list.items()[row]->seek("Button_Get")).isTouchable() == live);
    game.tap(*list.items()[3]->seek("Button_Get"));
    game.wait(0.3);
    CHECK(game.role.map == 1140);
}

TEST_CASE("the sky pass turns from floor to floor, and marks a claimed reward on the floor it belongs to") {
    Game game;
    game.host.answers = true;
    game.reach(floors);
    Node &first = floorPage(game, 0), &second = floorPage(game, 1);
    CHECK(first.seek("Image_Shenjiang")->isShown());
    CHECK(game.text(floors, "Label_Record") == "挑战记录:41秒");
    CHECK_FALSE(game.isShown(floors, "Button_Left"));
    CHECK_FALSE(showsClaimed(first, "Button_Reward3"));

    // Without answers, both claims are still open when the page has been turned.
    game.host.answers = false;
    game.tap(*first.seek("Button_Get"));
    game.tap(floors, "Button_Right");
    game.wait(1);
    CHECK(second.seek("Image_Boss")->isShown());
    // The claim that is still open belongs to the first floor and must not mark the same button on
    // the second.
    CHECK_FALSE(second.seek("Button_Reward3")->seek("Image_Flag")->isShown());
    game.tap(*second.seek("Button_Get"));
    game.host.answers = true;
    // Both replies come while the second floor is on the screen. The first one therefore has to
    // find its floor from the claim; going by the open page would mark the wrong one.
    for (const Message& claim : game.allSent()) game.host.receive(claim);
    game.wait(0.3);
    CHECK(showsClaimed(first, "Button_Reward3"));
    CHECK(showsClaimed(second, "Button_Reward2"));

    game.tap(*second.seek("Button_Go"));
    game.wait(0.3);
    CHECK(game.role.map == 1224);
}

TEST_CASE("the sky pass can be entered again on the next day") {
    const auto newDay = [](Game&) { setCounter({EID::ctg}, 0); };
    // The counter holds the entries used, the label those left: 5 used shows 0/5, and the new
    // day's 0 shows 5/5. The last argument uses them up beforehand.
    checkFollows({{floors, "Label_Num", "0/5", newDay, "5/5"}}, [](Game&) { setCounter({EID::ctg}, 5); });
}

TEST_CASE("ratings from floor 50 on are read from the second set of properties") {
    Game game;
    // Each property holds one bit per floor. Bit 49 is floor 49, the last of the first set, and
    // floor 50 is bit 50 - 50 = 0 of the second, hence the 1. SS counts as 2, SSS as 3, and a
    // floor without a bit as 0. The shift needs a 64-bit 1, because an int is too narrow for 49
    // places.
    HeroData::setProp(EntityProp::attr_tg_evalution1_SS, std::int64_t{1} << 49);
    HeroData::setProp(EntityProp::attr_tg_evalution2_SSS, 1);
    CHECK(bestRating(49) == 2);
    CHECK(bestRating(50) == 3);
    CHECK(bestRating(51) == 0);
}

TEST_CASE("a treasure box's progress bar opens the reward after five seconds") {
    Game game;
    game.open(boxBar, 2601);
    // 4.9 and 4.9 + 0.3 = 5.2 seconds lie closely around the five seconds, so a bar that is too
    // fast or too slow fails.
    game.wait(4.9);
    CHECK(game.isOpen(boxBar));
    game.wait(0.3);
    CHECK_FALSE(game.isOpen(boxBar));
    CHECK(askedFor("CangqiongdaoTreasureReward"));
    // The reward has to learn which box was opened, so the box's number is passed on to it.
    CHECK(dataOfEvent("ui_open", 2) == 2601);
    CHECK(game.called("SetRoleIDLE"));
}

TEST_CASE("only moving, being hit, a refusal or the ore's arrival closes a gathering bar") {
    struct Case {
        int box;
        const char *name, *source;
        int value1, value2, value3;
        bool ends;
    };
    // The rows come in pairs that differ in little. A change of health closes the bar only with a
    // 1 in the third value, and a reply only with an error, here 22. A new item closes only the
    // mining bar, box 0, and only if it is the ore 51007.
    const Case cases[] = {{2601, "msg_change", "HandleMessagePlayerMoveNotify", 0, 0, 0, true},
                          {2601, "msg_change", "HandleMessageEntityHpChangeDelayMyNotify", 0, 0, 1, true},
                          {2601, "msg_change", "HandleMessageEntityHpChangeDelayMyNotify", 0, 0, 0, false},
                          {2601, "msg_change", "HandleMessageItemAddNotifyEx", 0, 51003, 0, false},
                          {0, "msg_change", "HandleMessageItemAddNotifyEx", 0, 51007, 0, true},
                          {0, "msg_change", "HandleMessageItemAddNotifyEx", 0, 51008, 0, false},
                          {0, "msg_finish", "HandleMsgPlayerMineonEntityResponse", 0, 0, 0, false},
                          {0, "msg_finish", "HandleMsgPlayerMineonEntityResponse", 22, 0, 0, true}};
    for (const Case& it : cases) {
        CAPTURE(&it - cases);
        Game game;
        game.open(boxBar, it.box);
        // A full mining bar stays open until its ore arrives.
        game.wait(it.box ? 1 : 11);
        g_dispatcherEvent(it.name, it.source, "", {it.value1, it.value2, it.value3, 0, 0});
        CHECK(game.isOpen(boxBar) != it.ends);
        // The next window may follow only when the ore has arrived, not when the bar is broken
        // off.
        CHECK(askedFor("Actstdbprogresspanel") == (it.value2 == 51007));
    }
}
