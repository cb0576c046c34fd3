// Enters every activity that a screen offers, and plays it to its end.
#include "whole/every_screen.h"

#include "core/tables.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/activity/instances.h"
#include "logic/runtime/event_observer.h"

#include <algorithm>

namespace {

using namespace EntityProp;

constexpr double frame = 0.25;

// A role that nothing keeps out, with tickets for all activities that take some.
struct Adventurer : Game {
    Adventurer() {
        setProps({{attr_reborn, 3},
                  {attr_gold, 90000000},
                  {attr_money, 900000000},
                  {attr_vip_level, 12},
                  {attr_privilege_boss, 7}});
        for (const NodePtr& bar : host.hud.children()) bars.insert(fileOf(*bar));
        for (const int ticket : {51018, instanceScroll, 51035, 51044, 51047, 51069}) give(ticket, 5);
    }

    // Taps unless something covers the widget, and agrees to any question.
    bool tapIfOnTop(const Widget& widget) {
        if (!tapWhereItStands(*this, widget)) return false;
        wait(0.5, frame);
        if (const Screen* question = host.screen("FloatPanel");
            question && question->seek("Button_QD")->isShown()) {
            tap("FloatPanel", "Button_QD");
            wait(0.5, frame);
        }
        return true;
    }

    // The controls of all windows, and of what is only shown on this map.
    std::vector<Widget*> offered() const {
        std::vector<Widget*> controls = touchables(host.screens);
        for (const NodePtr& shown : host.hud.children())
            if (!bars.contains(fileOf(*shown)))
                std::ranges::copy(touchables(*shown), std::back_inserter(controls));
        return controls;
    }

    const Value map() const { return gdMaps[role.map]; }
    bool isInside() const { return map()["type"] == 2; }

private:
    static std::string fileOf(const Node& screen) {
        const auto* known = dynamic_cast<const Screen*>(&screen);
        return known ? known->info().file : "";
    }

    std::set<std::string> bars; // on the main screen of every map
};

// Whether the server reports anything but the time.
struct Life final : EventObserver {
    bool isNoticed = false;

    void observe(const Event& event) override {
        isNoticed |= event.name == "msg_change" && event.source != "refreshTimeLabel";
    }
    void observe(std::uint32_t) override {}
};

// On open maps, there are others to meet.
bool isSomethingHappening(Adventurer& game) {
    const Life life;
    for (int second = 0; game.isInside() && second < 25 && !life.isNoticed; ++second) game.wait(1, frame);
    return life.isNoticed || game.map()["npcs"].isTable() ||
           (!game.isInside() && game.map()["monsters"].isTable());
}

// Through a gate, or with the buttons of what the activity shows.
bool leadsBack(Adventurer& game) {
    const Value gate = game.map()["portals"][1];
    if (!game.isInside()) return bool(gate);
    game.wait(10, frame); // the window that announces the result covers the gate
    if (gate && game.host.screens.children().empty())
        way::tap("往" + gdMaps[gate["id"].num()]["name"].text())(game.host);
    std::set<std::string> tapped;
    const auto tapNext = [&] {
        game.host.tips.removeChildren();
        for (const Widget* control : game.offered()) {
            const std::string name = control->name();
            if (!tapped.contains(name) && game.tapIfOnTop(*control)) return tapped.insert(name).second;
        }
        return false;
    };
    while (game.isInside())
        if (!tapNext()) return false;
    return true;
}

std::vector<std::string> screensWithEntries() {
    const Game game; // loads the tables
    std::vector<std::string> screens = chosenScreens();
    std::erase_if(screens, [](const std::string& name) { return !offersEntries(name); });
    return screens;
}

} // namespace

TEST_CASE("every entry leads to a place where something happens, and from which a way leads back") {
    for (const std::string& name : screensWithEntries()) {
        CAPTURE(name);
        std::set<int> seen;
        for (std::size_t next = 0, count = 1; next < count;) {
            Adventurer game;
            const NodeRef<Screen> screen = game.reach(name);
            const int before = game.role.map;
            game.host.answers = true;
            // What an earlier tap has opened may cover the next control, which then needs a new game.
            for (bool isNew = true; screen && next < count && game.role.map == before; ++next) {
                const std::vector<Widget*> controls = touchables(*screen);
                count = controls.size();
                if (next >= count) break;
                const bool isTapped = game.tapIfOnTop(*controls[next]);
                if (!isTapped && !isNew) break;
                isNew &= !isTapped;
            }
            game.wait(0.5, frame);
            if (game.role.map == before || !seen.insert(game.role.map).second) continue;
            CAPTURE(game.role.map);
            CHECK(isSomethingHappening(game));
            CHECK(leadsBack(game));
        }
    }
}
