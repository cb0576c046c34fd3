/*
 * Runs small pieces of screen code, such as confirmations, item cells, wheels, flying items and
 * scroll hints, in a simulated game, and checks what the player would see or what would be sent. A
 * test starts a Game, puts a part on a panel from board() or opens a real screen, then sends
 * touches to the stage and lets time pass with game.wait() or host.step(). Where touches meet news
 * or answers from the server, the order of touch, wait and news is itself under test and has to be
 * kept.
 */
#include "game.h"

#include "core/anim_element.h"
#include "core/common_func.h"
#include "host/sample/server.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/double_tap.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/middle.h"
#include "screens/parts/player_actions.h"
#include "screens/parts/questions.h"
#include "screens/parts/scroll_hints.h"
#include "screens/parts/wheel.h"
#include "whole/every_screen.h"

namespace {

// The tips layer holds the panel, so the reference is good only while the Game lives and the layer
// keeps the panel.
Panel& board(Game& game, Size size = {200, 200}) {
    auto& panel = game.host.tips.add<Panel>(size);
    panel.setPosition({400, 300});
    return panel;
}

} // namespace

TEST_CASE("a question is skipped only after it was confirmed with its own don't-ask-again box ticked") {
    Game game;
    Screen& opener = *game.open("MainPanel");
    int acted = 0;
    const auto ask = [&](int kind) { askFirst(opener, kind, [&acted] { ++acted; }); };
    // The cancelling button has to come first: a tick that was followed by a cancel must not be
    // remembered, so the second round still finds acted at 0 and a dialog to answer.
    for (const char* answer : {"Button_QX", "Button_QD"}) {
        ask(186);
        CHECK(acted == 0);
        game.tap("FloatPanel", "CheckBox_gouxuan");
        game.tap("FloatPanel", answer);
        game.wait(0.5);
    }
    // Now the action runs at once without a dialog, which makes 2: one from the confirmed second
    // round and one from this call.
    ask(186);
    CHECK(acted == 2);
    CHECK_FALSE(game.isOpen("FloatPanel"));
    // The remembered answer belongs to kind 186, so another kind still asks and leaves acted at 2.
    ask(145);
    CHECK(acted == 2);
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("too little gold leads to the recharge screen") {
    Game game;
    Screen& opener = *game.open("MainPanel");
    HeroData::setProp(EntityProp::attr_gold, 100);
    // The price may use up the gold completely: 100 of 100 is enough, while 101 is refused and
    // opens the recharge screen.
    CHECK(canPayIngots(opener, 100));
    CHECK_FALSE(game.isOpen("FloatPanel"));
    CHECK_FALSE(canPayIngots(opener, 101));
    game.wait(0.1);
    CHECK(dataOfEvent("ui_open", 1).text() == "RechargePanel");
}

TEST_CASE("a double tap is two quick taps on one slot") {
    // A digit is a tap on that slot and a dot is a pause. In "000" the first two taps make the
    // pair and the third counts as a new single tap; in "01" the tap on slot 0 is dropped without
    // a report, because another slot was tapped before its time ran out.
    const std::pair<std::string, std::string> cases[] = {{"0", "once0 "},
                                                         {"00", "twice0 "},
                                                         {"000", "twice0 once0 "},
                                                         {"01", "once1 "},
                                                         {"0.0", "once0 once0 "}};
    Game game;
    DoubleTap taps(board(game));
    for (const auto& [touches, expected] : cases) {
        std::string heard;
        for (const char slot : touches) {
            const auto hears = [&](std::string what) {
                // The callback may run during a later wait, when this round of the loop is over,
                // so it keeps copies of the word and the slot. The text heard outlives it and can
                // be captured by reference.
                return [&heard, what, slot] { heard += what + slot + ' '; };
            };
            if (slot != '.') taps.tap(slot - '0', hears("once"), hears("twice"));
            // Two taps 0.05 s apart still make a pair, while 0.3 s is long enough for a single tap
            // to be reported as such.
            game.wait(slot == '.' ? 0.3 : 0.05);
        }
        // Gives a last single tap the time to be reported before the texts are compared.
        game.wait(0.3);
        CHECK(heard == expected);
    }
}

TEST_CASE("a list whose data changes under the finger is filled again after the tap, and only once") {
    Game game;
    auto& list = game.host.stage.root().add<ListView>(Size{200, 300});
    int taps = 0, redraws = 0;
    const auto change = [&] {
        // With no finger on the list the redraw runs inside this call. Otherwise it waits until
        // the touch is over, and further changes in the meantime don't add another redraw.
        afterTouch(list, [&] {
            ++redraws;
            list.clear();
            list.addItem(std::make_unique<Panel>(Size{200, 50})).onTap([&taps] { ++taps; });
        });
    };
    change();
    CHECK(redraws == 1);
    // Taken before the touch, while the row exists; (100, 25) is the middle of a row of 200 by 50.
    const Point row = list.items().front()->toWorld({100, 25});
    game.host.stage.touch(TouchPhase::Began, row);
    // Both changes arrive under the finger with frames in between, yet the count has to stay at 1
    // until the finger is lifted.
    for (int changes = 0; changes < 2; ++changes) {
        change();
        game.wait(0.1);
    }
    CHECK(redraws == 1);
    game.host.stage.touch(TouchPhase::Ended, row);
    // The tap still reaches the old row, as the list hasn't been cleared yet. Had the redraw run
    // during the touch, the row and its tap handler would be gone.
    CHECK(taps == 1);
    game.wait(0.1);
    CHECK(redraws == 2);
    // A finger elsewhere on the stage doesn't delay the list, so this change is drawn at once.
    game.host.stage.touch(TouchPhase::Began, {900, 600}); // beside the list
    change();
    CHECK(redraws == 3);
}

TEST_CASE("a row under the finger stays while the server's news would change its list") {
    // A row names a screen, a touchable control in its list and a piece of news that makes the
    // screen fill this list again. An empty control name picks a touchable widget that has no
    // name.
    const struct {
        const char *screen, *control;
        std::function<void(Game&)> news;
    } cases[] = {
        {"OT_LianxuChongZhiPanel", "Button_get",
         [](Game&) { setProp(EntityProp::womenday_lxcz_reward_status, 1); }},
        {"OD_rechargesign_main", "Image_icon", [](Game&) { addProp(EntityProp::attr_ljczqd_state_lib); }},
        {"TeamPanel", "Button_58", [](Game&) { setLevel(81); }},
        {"TeamCaptainApply", "Button_Agree", [](Game&) { finish("HandleMessageTeamMakeDecisionResponse"); }},
        {"OffLineHookUpPanel", "Button_use", [](Game& game) { game.give(50125); }},
        {"OnlineRewardPanel", "Button_get", [](Game& game) { game.succeed(FuncProp::OnlineRepay); }},
        {"HeChengBiyuEquipPanel", "Button_33", [](Game& game) { game.give(50125); }},
        {"ResourceBack", "Button_back", [](Game&) { setCounter({10703}, 1); }},
        {"OS_tjhkPanel", "Button_get", [](Game&) { setProp(EntityProp::attr_achievement_medal_level, 9); }},
        {"OS_QmVipPanel", "Image_item1", [](Game&) { setProp(EntityProp::attr_vip_level, 9); }},
        {"OS_ZhuanpanPanel", "Image_30",
         [](Game&) {
             setCounter({EID::ybdzp, 'z'}, 1);
         }},
        {"GuildInfoPanel", "Button_Post",
         [](Game&) { msgChange("HandleMessageSyncGuildMemberOnlineNotify", 2011); }},
        {"GuildAppListPanel", "", [](Game&) { finish("HandleMessageApplicationResultResponse"); }},
        {"Tipsdixia2Panel", "Image_cell", [](Game&) { msgChange("HandleMessageSyncWorldBossNotifyEx"); }},
        {"EveryDayActivePanel", "Button_miao", [](Game&) { setLevel(81); }},
        {"EveryDayActivePanel", "Button_miao",
         [](Game&) {
             // Same screen and control as in the row before, since a counter has to redraw this
             // list just as a new level does.
             setCounter({20005, 'y'}, 1);
         }},
        {"SpiritStonePanel", "Panel_Root", [](Game&) { addProp(EntityProp::attr_stone_value); }},
        {"VipPanel", "Image_ground", [](Game&) { addProp(EntityProp::attr_recharge_money); }},
    };
    for (const auto& [screen, control, news] : cases) {
        CAPTURE(std::string(screen));
        // A new Game for each row keeps the levels, items and counters set by one piece of news
        // out of the next case.
        Game game;
        game.reach(screen);
        game.wait(0.5);
        const std::vector<Widget*> all = touchables(*game.host.screen(screen));
        // The control must be among the touchable widgets, as the result of the search is used
        // directly.
        const Widget& touched = **std::ranges::find(all, control, &Widget::name);
        const Point at = touched.toWorld({touched.size().w / 2, touched.size().h / 2});
        game.host.stage.touch(TouchPhase::Began, at);
        // Makes sure that the finger has really landed on the control and not on something above
        // it; without this the checks below would say nothing about a touched row.
        REQUIRE(game.host.stage.touched() == &touched);
        // Turns false once the widget is destroyed. After the news only this may be asked, because
        // the plain reference may then refer to a widget that no longer exists.
        const NodeRef<const Widget> before = touched;
        news(game);
        game.wait(0.1);
        CHECK(before);
        // Cancelling ends the touch without a tap, so the control's own action can't be what
        // changes the list.
        game.host.stage.touch(TouchPhase::Cancelled, at);
        game.wait(0.1);
        // The old row has to be gone now. This proves that the news did call for a redraw, which
        // was merely held back by the finger.
        CHECK_FALSE(before);
    }
}

TEST_CASE("a double tap on a row claims it once, also if the answer arrives during the second tap") {
    const struct {
        const char *screen, *claim;
    } cases[] = {{"OT_LianxuChongZhiPanel", "Button_get"},
                 {"MingyurRoleachievePanel", "Button_get"},
                 {"OnlineRewardPanel", "Button_get"},
                 {"TeamCaptainApply", "Button_Agree"}};
    for (const auto& [screen, claim] : cases) {
        CAPTURE(std::string(screen));
        Game game;
        game.reach(screen);
        game.wait(0.5);
        const std::vector<Widget*> all = touchables(*game.host.screen(screen));
        const Widget& button = **std::ranges::find(all, std::string(claim), &Widget::name);
        const Point at = button.toWorld({button.size().w / 2, button.size().h / 2});
        game.host.answers = true;
        // Throws away the notes left by opening the screen, so that the check at the end sees
        // those of the two taps.
        game.takeNotes();
        // The finger stays down for 0.1 s and up for 0.1 s, which leaves room for the answer to
        // the first tap to arrive while the second is under way.
        for (int taps = 0; taps < 2; ++taps) {
            game.host.stage.touch(TouchPhase::Began, at);
            game.wait(0.1);
            game.host.stage.touch(TouchPhase::Ended, at);
            game.wait(0.1);
        }
        game.wait(0.5);
        const std::vector<Message> sent = game.allSent();
        REQUIRE(!sent.empty());
        // The last message stands for the claim. Messages are compared by content, so an identical
        // one earlier in the list would mean that the row was claimed twice.
        CHECK(std::ranges::count(sent, sent.back()) == 1);
        // The note asks to choose a role first; it would show that the second tap acted although
        // nothing was chosen any more.
        for (const std::string& note : game.takeNotes()) CHECK(note != "请选择一个角色!");
    }
}

TEST_CASE("a tap between an answer and the next frame meets what the answer has changed") {
    const struct {
        const char *screen, *button;
        // Runs before the screen is opened, so the screen is built with the prepared state.
        void (*prepare)();
    } cases[] = {
        {"TreasureHuntPanel", "Button_one", [] { giveItem(51029); }}, // the last free key
        {"OS_mylevelPanel", "Button_get", [] {}},
        {"OS_tjhkPanel", "Button_get", [] {}},
    };
    for (const auto& [screen, claim, prepare] : cases) {
        CAPTURE(std::string(screen));
        Game game;
        setProp(EntityProp::attr_gold, 100000);
        prepare();
        game.reach(screen);
        game.wait(0.5);
        const std::vector<Widget*> all = touchables(*game.host.screen(screen));
        const Widget& button = **std::ranges::find(all, std::string(claim), &Widget::name);
        const Point at = button.toWorld(middleOf(button));
        game.host.answers = true;
        for (int taps = 0; taps < 2; ++taps) {
            // Began and Ended follow each other without a frame in between, so the second tap
            // comes directly after the step that brought the answer.
            for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended})
                game.host.stage.touch(phase, at);
            game.host.step(0.3); // ends with the answer
        }
        const std::vector<Message> sent = game.allSent(); // may also claim what the next row offers
        // Counts copies of the first message instead of all messages, because a different claim is
        // allowed. If nothing was sent, at() throws and the test fails.
        CHECK(std::ranges::count(sent, sent.at(0)) == 1);
    }
}

TEST_CASE("a wheel's slices are numbered clockwise from the top, and a tap on a border picks none") {
    Game game;
    Panel& wheel = board(game);
    std::string picked;
    onSliceTap(wheel, [&](int slice) { picked += std::to_string(slice); });
    // Offsets from the wheel's position in units of 20, with y pointing up. The first eight lie
    // inside the slices, from (1, 2) just right of the top round to (-1, 2) just left of it. The
    // other five are the centre and points on borders, at multiples of 45 degrees, and must add
    // nothing to the text.
    const Point taps[] = {{1, 2},  {2, 1}, {2, -1}, {1, -2}, {-1, -2}, {-2, -1}, {-2, 1},
                          {-1, 2}, {0, 0}, {0, 2},  {-2, 0}, {2, 2},   {2, -2}};
    for (const Point at : taps) game.host.stage.tap(wheel.position() + at * 20);
    CHECK(picked == "12345678");
}

TEST_CASE("an item cell has one glow for its quality, and opens the kind of tip that it was given") {
    Game game;
    const Rows items("gdItems",
                     "[71] = { name = '甲', item_color = 3 }, [72] = { name = '乙', item_color = 5 }");
    Panel& cell = board(game, {76, 76});
    const ItemCell look{.tip = TipsType::TAG_Tips, .glows = true};
    showItem(cell, {71, 1}, look);
    // Showing the same item again has to replace what the first call added: the cell keeps two
    // children instead of collecting more.
    showItem(cell, {71, 1}, look);
    CHECK(cell.children().size() == 2);
    showItem(cell, {72, 1, true}, look);
    CHECK(cell.children().size() == 1);
    game.tap(cell);
    // The tip belongs to item 72, which was shown last, so nothing of item 71 may be left in the
    // tap handler.
    CHECK(game.called("showItemTips 72 bound 1"));
}

TEST_CASE("a large count is cut short on an icon, and never rounded up") {
    Game game;
    // 万 stands for 10,000. One decimal is kept and the rest cut off, so 19999 is 1.9万 and not 2万;
    // from the hundreds on the decimal goes too, so 3,219,999 is 321万. Below 10,000 the number is
    // written in full.
    for (const auto& [count, shown] : {std::pair{9999, "9999"},
                                       {10000, "1万"},
                                       {15000, "1.5万"},
                                       {19999, "1.9万"},
                                       {999'999, "99.9万"},
                                       {3'219'999, "321万"}}) {
        const NodePtr icon = CommonFunc::getItemIcon(ItemProp::Things_money, count);
        // The count is expected as the icon's last child; the cast throws if something other than
        // a label is there.
        CHECK(dynamic_cast<Label&>(*icon->children().back()).text() == shown);
    }
}

TEST_CASE("the visible item slots stay centred, however often they change") {
    Game game;
    Panel& row = board(game);
    // The slots start at x = 50, 100 and 150, so their common middle is 100.
    for (const int slot : {1, 2, 3}) {
        auto& cell = row.add<Panel>(Size{40, 40});
        cell.setName("slot" + std::to_string(slot));
        cell.setPosition({50.f * static_cast<float>(slot), 20});
    }
    const auto placesOf = [&row](std::vector<Reward> items) {
        // Items come first, because they decide which slots are visible and centring works on the
        // visible ones.
        showItems(row, "slot%d", items);
        centreSlots(row, "slot%d");
        std::vector<float> places;
        for (const NodePtr& cell : row.children())
            if (cell->isVisible()) places.push_back(cell->position().x);
        return places;
    };
    using Places = std::vector<float>;
    CHECK(placesOf({{1, 1}, {1, 1}}) == Places{75, 125});
    // The same two items again must give 75 and 125 again: centring may not build on the shift
    // made by the previous call.
    CHECK(placesOf({{1, 1}, {1, 1}}) == Places{75, 125});
    CHECK(placesOf({{1, 1}, {1, 1}, {1, 1}}) == Places{50, 100, 150});
    CHECK(placesOf({{1, 1}}) == Places{100});
}

TEST_CASE("flying items start and end at their page's places, and finish even if that page closes") {
    Game game;
    Panel& window = board(game);
    Node& page = window.add<Node>();
    page.setPosition({30, 40});
    // Item 0 gets no icon but still uses up its place. The second item therefore starts one step
    // further on: 30 + 10 + 92 = 132 across and 40 + 10 = 50 up.
    flyItems(page, {{0, 1}, {100003, 1}}, {.from = {10, 10}, .to = {500, 0}, .step = 92, .owner = &window});
    // The icon hangs on the owner, not on the page, so it outlives the page. From here on the page
    // reference must not be used.
    page.remove();
    REQUIRE(window.children().size() == 1);
    const Node& icon = *window.children().front();
    CHECK(icon.position() == Point{132, 50});
    game.wait(2.2);
    // The target is measured from the page's old place: 30 + 500 = 530.
    CHECK(icon.position().x == doctest::Approx(530));
    game.wait(0.8);
    CHECK(window.children().empty());
}

TEST_CASE("a horizontal list shows on which sides it can be scrolled further") {
    Game game;
    Panel& window = board(game);
    auto& list = window.add<ScrollView>(Size{200, 80}, Direction::Horizontal);
    list.setInnerSize({300, 80});
    auto &left = window.add<Image>(), &right = window.add<Image>();
    left.setX(-110);
    right.setX(110);
    const Callback follow = showScrollHints(list, left, right);
    // The content is 100 wider than the view and starts at its left end, so there is more on the
    // right alone. The extra brackets are needed because doctest can't take apart an expression
    // with && in it.
    CHECK((!left.isVisible() && right.isVisible()));
    const Point finger = window.toWorld({80, 0});
    game.host.stage.touch(TouchPhase::Began, finger);
    // The second move pulls much further than the 100 that can be scrolled, so the list ends up at
    // its right edge.
    for (const float by : {30.0f, 200.0f}) game.host.stage.touch(TouchPhase::Moved, finger - Point{by, 0});
    CHECK((left.isVisible() && !right.isVisible()));
    list.scrollTo({50, 0});
    // After scrollTo() the test calls the returned callback to bring both hints in line with the
    // new position, here halfway.
    follow();
    CHECK((left.isVisible() && right.isVisible()));
    game.wait(0.3);
    // Whatever the hint does in these 0.3 s, it has to stay at its height.
    CHECK(left.position().y == 0);
}

TEST_CASE("a rebirth outweighs any level, unless both are required") {
    Game game;
    HeroData::setProp(EntityProp::attr_reborn, 1);
    HeroData::setLevel(10);
    // The role has one rebirth and level 10. One rebirth is more than the 0 required, so level 80
    // isn't asked for; with equal rebirths the level decides, and 10 passes where 11 fails.
    CHECK(roleHasReached(0, 80));
    CHECK(roleHasReached(1, 10));
    CHECK_FALSE(roleHasReached(1, 11));
    CHECK_FALSE(roleHasReached(2, 1));
    // Here both numbers have to be met on their own, and level 10 is below 80 in spite of the
    // rebirth.
    CHECK_FALSE(roleHasBoth(0, 80));
    CHECK(roleHasBoth(1, 10));
}

TEST_CASE("the buttons 1 to 5 act on the chosen player, and do nothing without one") {
    Game game;
    game.host.calls.clear();
    // Player 0 means that nobody is chosen. Its five calls come first and must leave no trace in
    // the list below.
    for (const int player : {0, 7})
        for (int button = 1; button <= 5; ++button) actTowards(PlayerAction{button}, player, "张三");
    // Calls that begin with "play" are left out of the comparison.
    std::erase_if(game.host.calls, [](const std::string& call) { return call.starts_with("play"); });
    CHECK(game.host.calls == std::vector<std::string>{"privatechat 7 张三", "inviteteam 7", "inviteguild 7",
                                                      "addenemy 7", "addfriend 7"});
}

TEST_CASE("a model's skill effects and speech bubble disappear by themselves") {
    Game game;
    auto& model =
        static_cast<AnimElement&>(board(game).addChild(createAnimElementEx(1, AnimElement::Monster)));
    showSkillEffectDirection(model, "e_341");
    showSkillEffectNoDirection(model, "e_935");
    model.showSpeakText("一", 9);
    // The second text replaces the first, so there are three children: two effects and one bubble.
    // Its 2 seconds count as well; if the first text's 9 were still in force, the bubble would
    // outlast the wait below.
    model.showSpeakText("二", 2);
    CHECK(model.children().size() == 3);
    // Made while the model carries its effects and bubble, to show that the shadow doesn't take
    // them over.
    CHECK(CommonFunc::createSkillShadow(model)->children().empty());
    game.wait(2.2);
    CHECK(model.children().empty());
}
