#include "game.h"

#include "host/desk/way.h"

#include <cstdio>
#include <cstdlib>

namespace {

std::vector<Widget*> touchables(const Node& below) {
    std::vector<Widget*> found;
    for (const NodePtr& child : below.children()) {
        auto* widget = dynamic_cast<Widget*>(child.get());
        if (widget && widget->isTouchable() && widget->isShown()) found.push_back(widget);
        for (Widget* inner : touchables(*child)) found.push_back(inner);
    }
    return found;
}

void raiseCommonEvents(Game& game) {
    game.refuse(1, Error::NotEnoughGold);
    game.succeed(1);
    for (const char* event :
         {"ui_msg", "ui_change", "ui_notify", "msg_change", "item_state_change_event", "lgc_timer"})
        g_dispatcherEvent(event, "", "", {0, 0, 0, 0, 0});
}

// Taps whatever a player could, one after the other, as long as the screen stays.
void tapEverything(Game& game, NodeRef<Screen> screen) {
    for (std::size_t i = 0; screen && i < touchables(*screen).size(); ++i) {
        Widget& widget = *touchables(*screen)[i];
        const Size size = widget.size();
        game.host.stage.tap(widget.toWorld({size.w / 2, size.h / 2}));
        game.wait(0.1);
    }
}

void refuseAll(Game& game) {
    for (const Message& request : game.allSent())
        if (request.id == Network::MsgFuncDataOperatorRequest)
            game.refuse(static_cast<int>(request.fields[0].value.num()), Error::NotEnoughGold);
}

// $SCREENS chooses some by a regular expression; $SCREENS_SHARE, such as "2/8", is this process's part of
// them.
std::vector<std::string> chosenScreens() {
    const char *pattern = std::getenv("SCREENS"), *share = std::getenv("SCREENS_SHARE");
    const std::vector<std::string> all = screensLike(pattern ? pattern : "");
    REQUIRE_MESSAGE(!all.empty(), "no screen has such a name");
    std::size_t own = 1, shares = 1;
    if (share) REQUIRE(std::sscanf(share, "%zu/%zu", &own, &shares) == 2);
    std::vector<std::string> chosen;
    for (std::size_t i = own - 1; i < all.size(); i += shares) chosen.push_back(all[i]);
    return chosen;
}

void play(const std::string& name) {
    Game game;
    const bool standsFromTheStart = game.isOpen(name);
    const NodeRef<Screen> screen = game.reach(name);
    CHECK_MESSAGE(isDrawn(*screen), "nothing of it is drawn");
    game.wait(1.1);
    raiseCommonEvents(game);
    game.allSent();
    tapEverything(game, screen);
    refuseAll(game);
    game.host.closeScreens();
    if (screen && !standsFromTheStart) screen->close(); // one that lives on the main screen
    game.wait(0.5);
    CHECK(game.host.screens.children().empty());
    CHECK(game.host.interface.isVisible());
    if (!standsFromTheStart) CHECK_FALSE(vlscene::listener(name));
}

} // namespace

TEST_CASE("every screen is seen at the end of its way, hears events, takes taps and leaves nothing behind") {
    for (const std::string& name : chosenScreens()) {
        CAPTURE(name);
        CHECK_NOTHROW(play(name));
    }
}
