/*
 * Checks how screens, events and messages work together: who receives an event, what happens when
 * a receiver fails, and when the main interface is hidden or shown. A small Listener screen writes
 * what it hears into one shared list, whose order shows the path of each event. The later tests
 * open real screens and look at the interface's visibility after each step.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/text.h"

#include <stdexcept>

namespace {

// Shared by all listeners and not cleared by Game, so each test that reads it empties it first.
std::vector<std::string> heard;

// Logs the events that it hears, and can fail or close while it handles one.
class Listener final : public Screen {
public:
    // The second opening value is the name that this listener puts in front of its entries, so two
    // screens of the same kind can be told apart.
    explicit Listener(const OpenArgs& open) : Screen(open), id(open.value(1).text()) {
        onMessage(Network::MsgGetGiftResponse, [this](MessageReader& in) {
            const std::int64_t count = in.int16();
            for (std::int64_t i = 0; i < count; ++i)
                heard.push_back(id + " gift " + std::to_string(in.int32()));
        });
    }
    // Writes the entry before it fails or raises anything, so even a failing call leaves its
    // trace. "again" raises "inner", which raises nothing more, so the nesting ends after one
    // step.
    void onEvent(const Event& event) override {
        if (event.name != "test") return;
        heard.push_back(id + " " + event.value(1).text());
        if (event.value(1).text() == "fail") throw std::runtime_error("as asked");
        if (event.value(1).text() == "close all") vlscene::listener(info().name)->close();
        if (event.value(1).text() == "again") g_dispatcherEvent("test", "", "", {"inner"});
    }
    void onAnswer(int function, int result) override {
        heard.push_back(id + " answer " + std::to_string(function) + " " + std::to_string(result));
    }

private:
    const std::string id;
};

// The two screen kinds are set up on the first call and stay for the whole run, so they exist
// before loadScene looks for the file name.
ScreenPtr listener(const char* file, const char* id) {
    static const ScreenOf<Listener> one{{"ListenerOne", "Listener", ""}};
    static const ScreenOf<Listener> two{{"ListenerTwo", nullptr, ""}};
    return loadScene(file, {id});
}

void raise(const char* what) { g_dispatcherEvent("test", "", "", {what}); }

} // namespace

TEST_CASE("only the newest screen of a name receives events, and after it closes the older one does") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "below"));
    Screen* above = game.attach(listener("ListenerOne", "above"));
    raise("1");
    above->close();
    raise("2");
    CHECK(heard == std::vector<std::string>{"above 1", "below 2"});
}

TEST_CASE("a listener's failure is logged, and the other listeners still receive the event") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "a"));
    game.attach(listener("ListenerTwo", "b"));
    raise("fail");
    CHECK(heard == std::vector<std::string>{"a fail", "b fail"});
    CHECK(game.takeErrors().size() == 2);
}

TEST_CASE("every listener receives the original event, even if one raises the same event again") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "a"));
    game.attach(listener("ListenerTwo", "b"));
    raise("again");
    // Listener a raises "inner" while "again" is still on its way, so both hear "inner" before b
    // hears "again". The outer event must keep its own values, or b would get "inner" here.
    CHECK(heard ==
          std::vector<std::string>{"a again", "a inner", "b inner", "b again", "a inner", "b inner"});
}

TEST_CASE("a function's answer reaches the screens once, with its result") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "a"));
    game.refuse(77, Error::NotEnoughGold);
    CHECK(heard == std::vector<std::string>{"a answer 77 " + std::to_string(Error::NotEnoughGold)});
}

TEST_CASE("a wrong count in a message never makes a loop read past the message's end") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "a"));
    game.attach(listener("ListenerTwo", "b"));
    // The message announces 32000 gifts but holds one. Each listener reads it from the start, gets
    // the 5 and then stops with an error, hence two errors.
    game.host.deliver(Message(Network::MsgGetGiftResponse).int16(32000).int32(5));
    CHECK(heard == std::vector<std::string>{"a gift 5", "b gift 5"});
    CHECK(game.takeErrors().size() == 2);
}

TEST_CASE("a screen can be opened again only after it has closed") {
    Game game;
    REQUIRE(game.open("DeadPanel"));
    game.role.dead = true;
    openScreen("DeadPanel");
    CHECK(game.host.screens.children().size() == 1);
    game.host.screen("DeadPanel")->close();
    CHECK(game.open("DeadPanel"));
}

TEST_CASE("closing one screen by name leaves the others open") {
    Game game;
    game.attach(listener("ListenerOne", "a"));
    game.attach(listener("ListenerTwo", "b"));
    g_dispatcherEvent("ui_close", "", "GameUI", {"ListenerOne"});
    CHECK_FALSE(game.isOpen("ListenerOne"));
    CHECK(game.isOpen("ListenerTwo"));
}

TEST_CASE("closing a screen removes the modal layers that it added") {
    Game game;
    // Dropping the screen has to take its layers away too, just as close() does below.
    loadScene("DeadPanel"); // the caller drops the returned screen
    CHECK(g_get_doublepanel().num() == 0);
    game.role.dead = true;
    game.open("DeadPanel");
    CHECK(g_get_doublepanel().num() == 2);
    game.host.screen("DeadPanel")->close();
    CHECK(g_get_doublepanel().num() == 0);
}

TEST_CASE("the main interface comes back when the last full screen has gone") {
    Game game;
    game.open("MainPanel");
    game.host.die("赤焰兽");
    game.host.screen("MainPanel")->close();
    // The request to show the interface must be refused as long as the player is dead, even though
    // the full screen has closed.
    uiMessage("Back_UI_Show"); // as if a tip above them had closed
    CHECK_FALSE(game.host.interface.isVisible());
    game.host.revive();
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("the main interface returns one frame after a screen has declined to open") {
    // The counter is at 3 of 3, so the screen has no try left and declines to open.
    Game game;
    game.host.answers = true;
    Rows threeADay("gdEventData", format("[%d] = { datax = 3 }", EID::pjylz));
    gdvorlen::set_data("activity", "world_begin_time", gdvorlen::get_data("activity", "world_time"));
    setCounter({EID::pjylz}, 3);
    game.reach("ActivityTopPanel");
    SUBCASE("its opener hid it before") { game.tap("ActivityTopPanel", "Button_Activity13"); }
    SUBCASE("its opener hides it afterwards") {
        openScreen("ExpRefinePanel");
        uiMessage("Back_UI_Hide");
    }
    REQUIRE_FALSE(game.isOpen("ExpRefinePanel"));
    REQUIRE_FALSE(game.host.interface.isVisible());
    // One short step is enough; until then the interface stays hidden, as checked just before.
    game.host.step(0.02);
    CHECK(game.host.interface.isVisible());
    CHECK(game.host.screen("ActivityTopPanel")->isShown());
}

TEST_CASE("a screen that declines to open doesn't show the main interface behind a window or a story") {
    for (const std::string window : {"RankPanel", "DressUpPanel", "CangQiongDaoPanel", "StoryPanel"}) {
        CAPTURE(window);
        Game game;
        Screen& open = window == "StoryPanel" ? game.reach(window) : *game.open(window);
        uiMessage("Back_UI_Hide");
        openScreen("VIPExperienceCardPanel");
        game.wait(0.2);
        // After 0.2 seconds the delayed return from a declined screen would have happened, so the
        // interface is hidden because of the open window.
        CHECK_FALSE(game.host.interface.isVisible());
        if (window == "StoryPanel")
            uiNotify("closeStoryPanel", "", 0);
        else
            open.close();
        game.wait(0.2);
        CHECK(game.host.interface.isVisible());
    }
}

TEST_CASE("closing a pop-up over a full window keeps the main interface hidden") {
    const struct {
        std::string screen, button;
    } popups[] = {{"ArtifactTopDetail", "Button_4"}, {"YaBiaoTipsPanel", "Button_26"}, {"downloadpanel", ""}};
    for (const auto& popup : popups) {
        CAPTURE(popup.screen);
        Game game;
        Screen* window = game.open("ShopPanel");
        game.open(popup.screen);
        // A pop-up without a button in the list is closed by a tap beside it.
        if (popup.button.empty())
            game.tapOutside();
        else
            game.tap(popup.screen, popup.button);
        REQUIRE_FALSE(game.isOpen(popup.screen));
        CHECK_FALSE(game.host.interface.isVisible());
        window->close();
        CHECK(game.host.interface.isVisible());
    }
}

TEST_CASE("once the core has cleared the store, events reach nobody until a reload") {
    Game game;
    heard.clear();
    game.attach(listener("ListenerOne", "a"));
    gdvorlen::clear_all();
    raise("1");
    // The screen stayed open all the time; the reload connects it to events again, and the event
    // raised in between is lost.
    reload_client_data();
    raise("2");
    CHECK(heard == std::vector<std::string>{"a 2"});
}

TEST_CASE("a window that is open while the core clears the store doesn't hide the main interface for good") {
    Game game;
    // Removes the old bar first, so the newly opened one shows whether the interface counts as
    // hidden at this moment.
    const auto barIsVisible = [&game] {
        game.host.hud.removeChildren();
        return game.open("ActivityTopPanel")->isVisible();
    };
    Screen* window = game.open("ShopPanel");
    gdvorlen::clear_all();
    SUBCASE("and closes before the reload") {
        window->close();
        reload_client_data();
    }
    SUBCASE("and closes after it") {
        reload_client_data();
        // The window is still open, so the reload alone must not bring the bar back.
        CHECK_FALSE(barIsVisible());
        window->close();
    }
    CHECK(barIsVisible());
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a screen opened without a value doesn't get the previous opening's value") {
    Game game;
    openScreen("MainPanel", 3);
    openScreen("ShopPanel");
    CHECK(dataOfEvent("ui_open", 2) == Value(0));
}
