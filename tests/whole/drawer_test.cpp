#include "whole/every_screen.h"

#include "host/desk/way.h"
#include "play.h"

namespace {

std::map<std::string, Texts> rowsByArea() { // each as "area/caption"
    Game game;
    way::tap("drawer")(game.host);
    std::map<std::string, Texts> areas;
    for (const Widget* widget : touchables(game.host.tips))
        if (const std::size_t end = widget->name().find('/'); end != std::string::npos)
            areas[widget->name().substr(0, end)].push_back(widget->name());
    return areas;
}

bool canTapDrawer(const Host& host) {
    const Node* drawer = host.interface.seek("drawer");
    return drawer && host.stage.widgetAt(drawer->toWorld(middleOf(*drawer))) == drawer;
}

// The names of a widget and of everything around it. Empty for the main screen, because its buttons can take
// the role to another map, which closes all windows.
std::string pathInFront(const Host& host, const Widget& widget) {
    std::string path;
    for (const Node* node = &widget; node; node = node->parent()) {
        if (node == &host.world || node == &host.interface || node == &host.hud) return "";
        path += node->name() + "/";
    }
    return path;
}

// What a finger can reach in front of the main screen, with a point where it does.
std::map<std::string, Point> placesToTap(const Host& host) {
    std::map<std::string, Point> places;
    const Widget* last = nullptr;
    constexpr float step = 40; // finds every button that closes a window
    for (float y = step / 2; y < canvasSize.h; y += step)
        for (float x = step / 2; x < canvasSize.w; x += step) {
            const Widget* widget = host.stage.widgetAt({x, y});
            if (!widget || widget == std::exchange(last, widget)) continue;
            if (const std::string path = pathInFront(host, *widget); !path.empty())
                places.try_emplace(path, Point{x, y});
        }
    return places;
}

// Taps everything that covers the drawer, one thing after another.
bool getsBackToDrawer(Game& game) {
    std::map<std::string, int> taps;
    for (int tap = 0; tap < 100 && !canTapDrawer(game.host); ++tap) {
        const std::map<std::string, Point> places = placesToTap(game.host);
        const auto next =
            std::ranges::min_element(places, {}, [&taps](const auto& place) { return taps[place.first]; });
        if (next != places.end()) {
            ++taps[next->first];
            for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended})
                game.host.stage.touch(phase, next->second);
        }
        game.wait(0.5, 0.25);
    }
    return canTapDrawer(game.host);
}

} // namespace

TEST_CASE("whatever a row of the drawer opens, taps lead back to the drawer") {
    for (const auto& [area, rows] : rowsByArea()) {
        Game game;
        game.host.answers = true;
        for (const std::string& row : rows) {
            CAPTURE(row);
            way::tap("drawer")(game.host);
            way::tap(row)(game.host);
            game.wait(1, 0.5);
            const bool isBack = getsBackToDrawer(game);
            CHECK(isBack);
            if (!isBack) break;
        }
    }
}
