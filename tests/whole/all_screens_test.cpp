#include "game.h"

#include "logic/runtime/router.h"

#include <algorithm>
#include <iostream>
#include <set>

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

// Routes, tabs and buttons name screens that are still to come.
class Missing {
public:
    Missing() {
        const std::vector<std::string> built = registeredScreens();
        for (const std::string& name : routedNames())
            if (!std::binary_search(built.begin(), built.end(), name)) names.insert(name);
    }
    void add(const Game& game) {
        constexpr std::string_view start = "not built yet: screen ";
        for (const std::string& line : game.host.infos)
            if (line.starts_with(start)) names.insert(line.substr(start.size()));
    }
    ~Missing() {
        std::cout << names.size() << " screens are named and not built yet:";
        for (const std::string& name : names) std::cout << " " << name;
        std::cout << "\n";
    }

private:
    std::set<std::string> names;
};

} // namespace

TEST_CASE("every screen opens, hears events, takes taps and leaves nothing behind") {
    Missing missing;
    for (const std::string& name : registeredScreens()) {
        CAPTURE(name);
        Game game;
        const std::size_t before = game.host.screens.children().size();
        Screen* screen = game.open(name);
        if (!screen) screen = game.attach(loadScene(name));
        const NodeRef<Screen> opened = *screen;
        game.wait(1.5);
        raiseCommonEvents(game);
        game.allSent();
        tapEverything(game, opened);
        refuseAll(game);
        game.host.closeScreens();
        game.wait(0.5);
        CHECK(game.host.screens.children().size() == before);
        CHECK(game.host.interface.isVisible());
        CHECK_FALSE(vlscene::listener(name));
        missing.add(game);
    }
}
