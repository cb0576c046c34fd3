/*
 * Opens each registered screen in a fresh Game, sends it common events, taps what can be tapped
 * and closes it, then checks that no child screen or listener remains. A second test prints the
 * routed names that have no registered screen. The tapping must cope with a screen that disappears
 * or changes under it.
 */
#include "game.h"

#include "logic/router.h"

#include <algorithm>
#include <iostream>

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
    // The list is collected again before each tap, because the previous one may have removed
    // widgets, and the reference turns null once the screen is gone.
    for (std::size_t i = 0; screen && i < touchables(*screen).size(); ++i) {
        Widget& widget = *touchables(*screen)[i];
        const Size size = widget.size();
        game.host.stage.tap(widget.toWorld({size.w / 2, size.h / 2}));
        game.wait(0.1);
    }
}

} // namespace

TEST_CASE("every screen opens, hears events, takes taps and leaves nothing behind") {
    for (const std::string& name : registeredScreens()) {
        CAPTURE(name);
        Game game;
        const std::size_t before = game.host.screens.children().size();
        Screen* screen = game.open(name);
        // A screen that open doesn't return is attached from its bare scene, so that it gets the
        // same treatment.
        if (!screen) screen = game.attach(loadScene(name));
        const NodeRef<Screen> opened = *screen;
        game.wait(1.5);
        raiseCommonEvents(game);
        tapEverything(game, opened);
        game.refuse(1, Error::NotEnoughGold);
        game.host.closeScreens();
        game.wait(0.5);
        CHECK(game.host.screens.children().size() == before);
        CHECK(game.host.interface.isVisible());
        CHECK_FALSE(vlscene::listener(name));
    }
}

TEST_CASE("the routes that lead nowhere yet") {
    const std::vector<std::string> built = registeredScreens();
    std::string missing;
    // The binary search relies on registeredScreens returning its names in sorted order.
    for (const std::string& name : routedNames())
        if (!std::binary_search(built.begin(), built.end(), name)) missing += " " + name;
    std::cout << "named and not built yet:" << missing << "\n";
}
