/*
 * Plays the steps by which a player gets to a screen. Way and PagesOf objects register steps under
 * screen names; reach looks them up, runs them one by one with game time in between, and throws if
 * the screen is not there at the end. A step made by way::to calls reach again, so ways can build
 * on each other. Taps go through the stage at the widget's centre, so a covered widget fails as it
 * would for a player.
 */
#include "host/desk/way.h"

#include "core/tables.h"
#include "host/desk/moves.h"
#include "host/desk/picture.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/runtime/event.h"
#include "screens/npc/npc_services.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>
#include <regex>

namespace {

constexpr double frame = 1.0 / 30;
// Must stay longer than the delay of the host's answers, which is 0.15 seconds.
constexpr double settleSeconds = 0.4; // time for an answer, and for a window to pop up

// A multimap keeps a second entry for the same screen, so that stepsTo can report it. The static
// is local because Way objects in other files may register before this file's own globals exist.
std::multimap<std::string, std::vector<Step>>& ways() {
    static std::multimap<std::string, std::vector<Step>> byScreen;
    return byScreen;
}

void pass(Host& host, double seconds) {
    // The tolerance absorbs rounding: 0.4 seconds are 12 frames, and a tiny remainder must not add
    // a thirteenth.
    for (; seconds > 1e-6; seconds -= frame) runStep([&host] { host.step(frame); });
}

void collect(const Node& below, std::vector<Widget*>& found) {
    for (const NodePtr& child : below.children()) {
        // Skips everything below a hidden or disabled node as well.
        if (!child->isVisible() || !child->isEnabled()) continue;
        if (auto* widget = dynamic_cast<Widget*>(child.get())) found.push_back(widget);
        collect(*child, found);
    }
}

std::vector<Widget*> widgetsIn(const Node& node) { // from the back to the front
    std::vector<Widget*> found;
    collect(node, found);
    return found;
}

Point centreOf(const Node& node) { return node.toWorld({node.size().w / 2, node.size().h / 2}); }

void scrollIntoSight(const Widget& widget) {
    // Goes from the inner view to the outer ones and measures the centre anew each time, since the
    // inner scroll has moved it.
    for (Node* above = widget.parent(); above; above = above->parent()) {
        auto* view = dynamic_cast<ScrollView*>(above);
        if (!view) continue;
        const Point at = view->fromWorld(centreOf(widget));
        if (view->box().contains(at)) continue;
        // Brings the point to the middle of the view, as far as the range allows. The vertical
        // offset grows downwards while points grow upwards: in a view 300 high at offset 0, a
        // point at -50 needs 0 + 50 + 150 = 200.
        view->scrollTo({std::clamp(view->offset().x + at.x - view->size().w / 2, 0.0f, view->range().x),
                        std::clamp(view->offset().y - at.y + view->size().h / 2, 0.0f, view->range().y)});
    }
}

bool isWithin(const Node* node, const Node& outer) {
    while (node && node != &outer) node = node->parent();
    return node;
}

bool touch(Host& host, Widget& widget) {
    const NodeRef<Widget> stays = widget; // a table may replace its cells when it scrolls
    scrollIntoSight(widget);
    // The widget at this point may also be a part inside the wanted one. Anything else covers it.
    if (!stays || !isWithin(host.stage.widgetAt(centreOf(widget)), widget)) return false;
    runStep([&] { host.stage.tap(centreOf(widget)); });
    return true;
}

bool isCalled(const Widget& widget, const std::string& word) {
    const auto* button = dynamic_cast<const Button*>(&widget);
    return widget.name() == word || (button && button->title() == word);
}

void turnToPage(Host& host, const std::string& hubName, const std::string& page) {
    for (std::size_t i = 0; !host.screen(page); ++i) {
        // Looks the hub up again in each round, because a tap may have replaced it. With three
        // tabs, the fourth round throws unless the third tap has shown the page.
        const auto* hub = dynamic_cast<TabScreen*>(host.screen(hubName));
        if (!hub || i >= hub->tabButtons().size())
            throw std::runtime_error("no tab of " + hubName + " shows " + page);
        touch(host, *hub->tabButtons()[i]);
    }
}

std::vector<Step> stepsTo(const std::string& screen) {
    // A registered way goes first, then an NPC that offers the screen, then the router.
    if (ways().count(screen) > 1) throw std::runtime_error(screen + " has two ways in");
    if (const auto known = ways().find(screen); known != ways().end()) return known->second;
    for (const Key& npc : gdNPC.value().keys())
        if (screenOfNpc(npc.number()) == screen) return {way::npc(static_cast<int>(npc.number()))};
    return {[screen](Host& host) {
        if (!host.screen(screen)) openScreen(screen); // some are on the main screen from the start
    }};
}

} // namespace

Way::Way(const char* screens, std::vector<Step> steps) {
    for (const std::string& screen : split(screens, ' ')) ways().emplace(screen, steps);
}

PagesOf::PagesOf(const char* hub, const char* pages, std::vector<Step> before) {
    before.push_back(way::to(hub));
    // Each page gets its own copy of the steps. The last step keeps the pointer hub itself, so
    // pass a literal.
    for (const std::string& page : split(pages, ' '))
        ways().emplace(page, before)->second.push_back([=](Host& host) { turnToPage(host, hub, page); });
}

Step way::to(std::string screen) {
    // Looks the way up only when the step runs, so the order of registration does not matter.
    return [=](Host& host) { reach(host, screen); };
}

Step way::open(std::string screen, Value value2, Value value3, Value value4, Value value5) {
    return [=](Host&) { openScreen(screen, value2, value3, value4, value5); };
}

Step way::tap(std::string word) {
    return [=](Host& host) {
        // Collects all matches before the first touch. A failed touch may already have scrolled
        // and replaced the others, so each reference is tested again.
        std::vector<NodeRef<Widget>> called;
        for (Widget* widget : widgetsIn(host.stage.root()))
            if (isCalled(*widget, word)) called.emplace_back(*widget);
        for (const auto& widget : called)
            if (widget && touch(host, *widget)) return;
        throw std::runtime_error(word + (called.empty() ? " is not shown" : " cannot be touched"));
    };
}

Step way::npc(int npc) {
    return [=](Host& host) { host.touchNpc(npc); };
}

Step way::menu(int tag) {
    return [=](Host& host) { host.openMenuWindow(tag); };
}

Step way::use(std::int64_t item) {
    return [=](Host& host) {
        const ItemPtr given = giveItem(item, 1);
        reach(host, "BagMainPanel");
        // Names the one item just given by its iid, with the bag already open.
        runStep([&] { g_dispatcherEvent("item_state_change_event", "", "", {given->iid, 0, 0, 0, 0}); });
    };
}

Step way::wait(double seconds) {
    return [=](Host& host) { pass(host, seconds); };
}

Step way::sample(std::string screen, std::vector<Value> values, std::string over) {
    return [=](Host& host) {
        if (!over.empty()) {
            addScene(reach(host, over), screen, values);
        } else if (ScreenPtr built = loadScene(screen, values)) {
            built->setPosition(windowPlace);
            host.attach(std::move(built));
        }
    };
}

Screen& reach(Host& host, const std::string& screen) {
    for (const Step& step : stepsTo(screen)) {
        runStep([&] { step(host); });
        // Also follows a wait step, so way::wait(1) takes 1.4 seconds here.
        pass(host, settleSeconds);
    }
    if (Screen* reached = host.screen(screen)) return *reached;
    throw std::runtime_error(ways().contains(screen) ? "the way to " + screen + " does not open it"
                                                     : screen + " needs a way in: see host/desk/way.h");
}

Screen& requireOpen(Host& host, const std::string& screen) {
    if (Screen* open = host.screen(screen)) return *open;
    throw std::runtime_error(screen + " is not open");
}

bool isDrawn(Screen& screen) {
    std::vector<Widget*> content = widgetsIn(screen);
    // Panels and scroll views stay visible in both pictures, so a screen made only of them counts
    // as not drawn.
    std::erase_if(content, [](Widget* widget) {
        return dynamic_cast<Panel*>(widget) || dynamic_cast<ScrollView*>(widget);
    });
    const Picture with;
    for (Widget* widget : content) widget->setVisible(false);
    const Picture without;
    // Restores the former state exactly, because widgetsIn returned only visible widgets.
    for (Widget* widget : content) widget->setVisible(true);
    return with != without;
}

std::vector<std::string> screensLike(const std::string& pattern) {
    std::vector<std::string> screens = registeredScreens();
    const std::regex like(pattern);
    // The pattern may match anywhere in the name; use ^ and $ for a whole name.
    std::erase_if(screens, [&like](const std::string& name) { return !std::regex_search(name, like); });
    std::erase(screens, "TradeApplyListPanel"); // it hides itself and closes a moment later
    std::erase(screens, "stopmovetip");         // it only raises a toast
    return screens;
}
