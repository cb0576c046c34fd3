/*
 * Checks how screens are built, opened, stacked, given events and closed, often with two screens
 * of its own. The function probe stores code in Probe::build and calls loadScene, whose new screen
 * runs that code in its constructor, so the code has to be stored first. The function show also
 * attaches the screen to the game. Hearer writes what it receives into heard, and the tests
 * compare these lines together with their order.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/enums.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "screens/parts/questions.h"
#include "value/run.h"

namespace {

using Lines = std::vector<std::string>;
Run<Lines> heard;

const char* const talker = "[77] = { nFunction = { { ntype = 9, nfunc = 38 } } }";
const char* const town = "[2] = { id = 2, npcs = { { id = 77 } } }";

// A screen whose constructor runs code of the test.
class Probe : public Screen {
public:
    using Build = std::function<void(Probe&, const OpenArgs&)>;
    // loadScene creates the screen and passes on only values, so code for the constructor has to
    // wait here.
    static inline Run<Build> build;

    // Values are counted from 1: the first is the id that Hearer logs, the second names another
    // layout or is empty.
    explicit Probe(const OpenArgs& open) : Screen(open, open.value(2).text()), id(open.value(1).text()) {
        // The stored code is taken out before it runs, so a Probe that is built by this code
        // doesn't run it again.
        if (const Build code = std::exchange(*build, {})) code(*this, open);
    }
    using Screen::backdrop, Screen::closeOnTouchOutside, Screen::alwaysReceiveEvents,
        Screen::keepMainInterfaceHidden, Screen::onItemUse, Screen::onMessage;

    // The panel is far larger than the canvas and can be touched, so a search for the widget at a
    // point finds it before anything that lies below.
    Widget& coverAll() {
        auto& panel = add<Panel>(Size{9000, 9000});
        panel.setTouchable(true);
        return panel;
    }

    const std::string id;
};

class Hearer final : public Probe {
public:
    using Probe::Probe;
    void onEvent(const Event& event) override {
        if (event.name == "test") heard->push_back(id);
        if (event.name == "ui_open") heard->push_back(event.source + "/" + event.value(1).text());
        // Empty in all tests but one. It runs while the opening event is still being delivered.
        if (talked && event.is("ui_open", "NPCTalkPanel")) talked();
    }
    void onNotification(int function, const Event& event) override {
        heard->push_back(std::to_string(function) + " " + event.value(2).text());
    }

    Callback talked;
};

// Returns nothing if the code closes the screen during its construction. Therefore show, which
// uses the result without asking, isn't meant for such code.
ScreenPtr probe(const char* file, Probe::Build build = {}, std::vector<Value> values = {}) {
    static const ScreenOf<Probe> deaf{{"Deaf", "Probe"}};
    static const ScreenOf<Hearer> hearer{{"Hearer", "Probe"}};
    *Probe::build = std::move(build);
    return loadScene(file, std::move(values));
}

Probe& show(Game& game, const char* file, const char* id = "", Probe::Build build = {}) {
    return static_cast<Probe&>(*game.attach(probe(file, std::move(build), {id})));
}

// Climbs from the node to its parents. A node counts as inside itself, and one whose parents end
// without a match doesn't.
bool isInside(const Node* node, const Node* around) {
    while (node && node != around) node = node->parent();
    return node;
}

} // namespace

TEST_CASE("listeners receive a screen's opening event, even if building the screen opened another one") {
    Game game;
    Rows npc("gdNPC", talker);
    Rows map("gdMaps", town);
    show(game, "Hearer");
    game.host.touchNpc(77);
    // Both openings are heard, each as its source and first value. The second event has no source,
    // hence the leading slash.
    CHECK(*heard == Lines{"NPCTalkPanel/77", "/NpcMainPanel"});
}

TEST_CASE("a page that is built after a nested opening still gets its own values") {
    Game game;
    openScreen("ChatPanel", 7);
    // As long as this object exists, the opening of ChatPanel counts as being delivered, so the
    // one of TaskPanel is nested in it. A page that took the values of the latest opening would
    // get 8.
    const Delivery delivery("ui_open");
    openScreen("TaskPanel", 8);
    std::int64_t asked = 0;
    probe("Deaf", [&asked](Probe&, const OpenArgs& open) { asked = open.eventValue(2).num(); });
    CHECK(asked == 7);
}

TEST_CASE("a screen that is requested again while it is being built is built only once") {
    Game game;
    Rows npc("gdNPC", talker);
    Rows map("gdMaps", town);
    int builds = 0;
    static_cast<Hearer&>(show(game, "Hearer")).talked = [&builds] {
        // A second build would raise the event again and run this once more. It is counted first
        // and then stopped, so the test fails instead of running without end.
        if (++builds > 1) return;
        openScreen("ChatPanel");
        openScreen("NpcMainPanel", 77);
    };
    game.host.touchNpc(77);
    CHECK(builds == 1);
}

TEST_CASE("opening another screen unblocks the last one") {
    Game game;
    game.open("MainPanel");
    CHECK_FALSE(getGameUIShowPanelByName("MainPanel"));
    openScreen("ChatPanel");
    CHECK(getGameUIShowPanelByName("MainPanel"));
}

TEST_CASE("a screen can choose its layout, and one that declines to open leaves nothing behind") {
    Game game;
    CHECK(probe("Deaf", {}, {"", "FloatPanel"})->seek("Button_QD"));
    // The screen takes a backdrop and hides the main interface before it closes itself. Both have
    // to be given back although it was never attached.
    CHECK_FALSE(probe("Deaf", [](Probe& self, auto&) {
        self.backdrop();
        self.keepMainInterfaceHidden();
        self.close();
    }));
    CHECK(g_get_doublepanel().num() == 0);
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a screen that declined to open can be requested again at once") {
    Game game;
    // A request that stayed marked as under way after the refusal would block the next call as
    // well.
    CHECK_FALSE(game.open("VIPExperienceCardPanel", 0));
    CHECK(game.open("VIPExperienceCardPanel", 51009));
}

TEST_CASE("reading a message field with the wrong width is logged as an error") {
    Game game;
    // The handler reads 32 bits, so the first message fits and the second, written with 16, must
    // be logged.
    show(game, "Deaf").onMessage(Network::MsgGetGiftResponse, [](MessageReader& in) { in.int32(); });
    game.host.deliver(Message(Network::MsgGetGiftResponse).int32(1));
    CHECK(game.takeErrors().empty());
    game.host.deliver(Message(Network::MsgGetGiftResponse).int16(1));
    CHECK(game.takeErrors().size() == 1);
}

TEST_CASE("a pop-up is above its window, below the next window, and closes with its opener") {
    Game game;
    Probe& window = show(game, "Deaf");
    window.setPosition({200, 100});
    window.setScale(0.5f);
    auto& clip = window.add<Panel>(Size{10, 10});
    clip.setClipping(true);
    // The opener is a page within a small clipping panel of a window that is moved and scaled by
    // half. None of this may affect the pop-up.
    Node& page = clip.addChild(probe("Deaf", [](Probe& self, auto&) { openFloatPanel(self, 122); }));
    // Covers the window after the pop-up has opened, so the centre belongs to the pop-up only if
    // that lies above the whole window.
    window.coverAll();
    const Screen* question = game.host.screen("FloatPanel");
    CHECK(question->toWorld({10, 10}) == windowPlace + Point{10, 10});
    CHECK(isInside(game.host.stage.widgetAt(canvasCentre), question));

    Probe& next = show(game, "Deaf");
    const Widget& cover = next.coverAll();
    CHECK(game.host.stage.widgetAt(canvasCentre) == &cover);
    // Only the page goes, while its window stays open, so the pop-up has to be tied to the page
    // itself.
    page.remove();
    CHECK_FALSE(game.isOpen("FloatPanel"));
}

TEST_CASE("among screens of one name, the newest listener and those that always listen get the events") {
    Game game;
    show(game, "Hearer", "always").alwaysReceiveEvents();
    show(game, "Hearer", "silenced");
    show(game, "Hearer", "newest");
    show(game, "Hearer", "on top").alwaysReceiveEvents();
    // Has another name, so it takes nothing from the Hearers below it. Among those, "newest"
    // replaces "silenced", while "on top" always listens and so doesn't replace "newest".
    show(game, "Deaf");
    g_dispatcherEvent("test");
    CHECK(*heard == Lines{"always", "newest", "on top"});
}

TEST_CASE("using an item reaches the newest screen that handles items, even if another screen is above it") {
    Game game;
    for (const char* id : {"older", "newer"})
        show(game, "Hearer").onItemUse([id](std::int64_t) { heard->push_back(id); });
    // This one has no handler for items, so the use has to pass it and stop at "newer".
    show(game, "Hearer");
    game.use(gdUserItem.at(ItemProp::ItemPosition_Equip_Weapon));
    CHECK(*heard == Lines{"newer"});
}

TEST_CASE("what a screen hides or covers after its opening is restored when it closes") {
    Game game;
    Probe& screen = show(game, "Deaf");
    screen.setPosition({300, 200});
    screen.keepMainInterfaceHidden();
    // The second call must not count separately, since closing the screen once has to bring the
    // main interface back.
    screen.keepMainInterfaceHidden();
    screen.closeOnTouchOutside();
    // Closing on a touch outside works without a backdrop, so none may be counted yet.
    CHECK(g_get_doublepanel().num() == 0);
    screen.backdrop();
    CHECK(g_get_doublepanel().num() == 1);
    CHECK_FALSE(game.host.interface.isVisible());
    game.tapOutside();
    CHECK_FALSE(game.isOpen("Deaf"));
    CHECK(g_get_doublepanel().num() == 0);
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a function notification carries its function's number, and other changes aren't taken for one") {
    Game game;
    show(game, "Hearer");
    notifyFunction(9001, 5);
    // The 6 is in the same place as the 5 above, but this change isn't a function notification and
    // must leave no line.
    msgChange("HandleMessagePlayerUpdGeneNotify", 0, 6);
    CHECK(*heard == Lines{"9001 5"});
}

TEST_CASE("a change event without values doesn't repeat the last toast") {
    Game game;
    msgChange("", Opcode::Op_Item, 2, 100);
    CHECK(game.takeNotes().size() == 1);
    // If the values of the previous event were still in place, the toast for the item would appear
    // a second time.
    msgChange("HandleMessagePlayerUpdGeneNotify");
    CHECK(game.takeNotes().empty());
}

TEST_CASE("a state variable lasts until the restart, a reload or the role's release, as it declares") {
    static Run<int> run{1}, loaded{Until::Reload, 1}, role{Until::RoleReleased, 1};
    const auto all = [] { return std::array{*run, *loaded, *role}; };
    Game game;
    *run = *loaded = *role = 2;
    reload_client_data();
    // The reload resets only the second variable. That one is set to 2 again, so that the next
    // check shows that the role's release leaves it alone.
    CHECK(all() == std::array{2, 1, 2});
    *loaded = 2;
    g_release_game_data();
    CHECK(all() == std::array{2, 2, 1});
}

TEST_CASE("the NPC's window closes together with its last screen") {
    Game game;
    Rows npc("gdNPC", talker);
    game.host.touchNpc(77);
    game.tap("TianxiadiyiPanel", "Image_icon1");
    CHECK(game.called("showItemTips 50261 bound 1"));
    // Removes the tips that the last tap has opened, so that the next tap reaches the panel.
    game.host.tips.removeChildren();
    game.tap("TianxiadiyiPanel", "Button_close");
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("screens work even if the core can't create all widgets yet") {
    for (const char* screen :
         {"BagMainPanel", "MagicMainPanel", "SettingFastPanel", "CustomerServicePanel"}) {
        CAPTURE(screen);
        Game game;
        // Must be set before the screen is built, since the widgets are missing from the start
        // then.
        game.host.makesWidgets = false;
        game.reach(screen);
    }
    Game game;
    game.host.makesWidgets = false;
    CHECK(game.attach(loadScene("CharacterPanel", {RolePanelTab::Skill})));
    game.reach("SettingFastPanel");
    game.tap("SettingFastPanel", "Button_Bag");
    game.reach("CustomerServicePanel");
    game.tap("CustomerServicePanel", "Button_Submit");
    // Nothing is compared after this: the test passes if the answer to the form is handled without
    // the missing widgets.
    msgChange("MSGHttpPostFormRet");
}
