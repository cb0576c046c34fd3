#include "whole/every_screen.h"

#include "host/desk/way.h"
#include "logic/runtime/requests.h"

namespace {

// Taps everything that a player could tap, one after the other, as long as the screen is open.
void tapEverything(Game& game, const std::string& name, NodeRef<Screen> screen) {
    for (std::size_t i = 0; screen && i < touchables(*screen).size(); ++i) {
        Widget& widget = *touchables(*screen)[i];
        const Size size = widget.size();
        game.host.stage.tap(widget.toWorld({size.w / 2, size.h / 2}));
        game.wait(0.1);
    }
    CHECK_MESSAGE((!isEntering() || offersEntries(name)), "add it to the screens that offer entries");
}

// The core can open these at any time. They are drawn above the screen, so they must get the touch first.
void interrupt(Game& game) {
    constexpr int guildCalls = 48;
    for (const char* answer : {"Button_QX", "Button_QD"}) {
        openScreen("FloatPanel", guildCalls);
        game.tap("FloatPanel", answer);
        game.wait(0.3);
    }
    for (const char* revive : {"Button_11", "Button_11_0"}) {
        game.host.die("狼");
        if (const auto& button = game.widget<Button>("DeadPanel", revive);
            button.isShown() && button.isTouchable())
            game.tap("DeadPanel", revive);
        game.host.tips.removeChildren(); // without an item, the second button offers to buy one
        game.host.revive();
    }
}

void refuseAll(Game& game) {
    for (const Message& request : game.allSent())
        if (request.id == Network::MsgFuncDataOperatorRequest)
            game.refuse(static_cast<int>(request.fields[0].value.num()), Error::NotEnoughGold);
}

void play(const std::string& name) {
    Game game;
    const bool isOpenAtStart = game.isOpen(name);
    NodeRef<Screen> screen = game.reach(name);
    CHECK_MESSAGE(isDrawn(*screen), "the screen draws nothing");
    game.wait(1.1);
    if (name != "ArtifactTopDetail") interrupt(game); // for three seconds it is above all windows
    if (!screen) screen = game.reach(name);           // it may have closed when the role died, or by itself
    raiseCommonEvents(game);
    game.allSent();
    tapEverything(game, name, screen);
    refuseAll(game);
    game.host.closeScreens();
    if (screen && !isOpenAtStart) screen->close(); // it lives on the main screen
    game.wait(0.5);
    CHECK(game.host.screens.children().empty());
    CHECK(game.host.interface.isVisible());
    if (!isOpenAtStart) CHECK_FALSE(vlscene::listener(name));
}

} // namespace

TEST_CASE("every screen can be reached, handles events and taps, and leaves nothing behind") {
    for (const std::string& name : chosenScreens()) {
        CAPTURE(name);
        CHECK_NOTHROW(play(name));
    }
}
