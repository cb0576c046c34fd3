/*
 * Decides which tabs are listed and which one is open, and leaves the drawing of tabs and pages to
 * TabScreen. build() can run repeatedly, as it first drops the old page, tabs and choice. A tap
 * arrives in tapped() and goes on to open(), which build() also uses for the first tab. The
 * options in the Hub change single steps on this path.
 */
#include "screens/tabs/tab_hub.h"

#include "core/audio_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "screens/parts/news.h"

#include <algorithm>

namespace {

bool isAskedFor(const Hub& hub, const std::string& name) {
    // The second name may be null, so it is tested before the comparison.
    return name == hub.screen.file || (hub.alsoOpenedAs && name == hub.alsoOpenedAs);
}

} // namespace

TabHub::TabHub(const OpenArgs& open, const Hub& members)
    : TabScreen(open), hub(members),
      asked(isAskedFor(hub, open.event.value(1).text()) ? static_cast<int>(open.eventValue(2).num()) : 0) {
    // leave() is called when the touch happens, so a member's override applies.
    openAsWindow([this] { leave(); });
    find<Button>(hub.closeButton).onTap([this] { leave(); });
    every(1, [this] { refreshRedPoints(); });
}

bool TabHub::isListed(const HubTab& tab) const {
    return !*tab.functionKey || gdGame::getFunctionIsOpen(tab.functionKey);
}

void TabHub::build() {
    auto& list = find<ListView>(hub.list);
    // The page and the tabs are dropped before the list destroys its buttons.
    closePage();
    forgetTabs();
    list.clear();
    listed.clear();
    // Without this, open() would take the tab that was open before for the current one and load no
    // page.
    chosen = nullptr;
    for (const HubTab& tab : hub.tabs) {
        if (!isListed(tab)) continue;
        // A pointer into hub.tabs, which open() compares by address. The table must therefore stay
        // in place while the window lives.
        listed.push_back(&tab);
        std::string plain = std::string(tab.word) + ".png", lit = std::string(tab.word) + "_sel.png";
        if (hub.swapsTabPictures) plain.swap(lit);
        addTab(tab.number, list.addItem(), plain, lit);
    }
    open(firstTab(asked));
    refreshRedPoints();
}

void TabHub::tapped(int number) {
    // Forgetting the choice gets the first tap past the check for the open tab. `wasTapped` is set
    // by that tap and build() doesn't reset it, so this happens once per window.
    if (hub.reloadsFirstTab && !std::exchange(wasTapped, true)) chosen = nullptr;
    open(number);
}

void TabHub::open(int number) {
    const auto found = std::ranges::find_if(hub.tabs, [&](const HubTab& tab) {
        // A number in the table opens nothing while its tab is unlisted, unless opensClosedTabs
        // allows it.
        return tab.number == number && (hub.opensClosedTabs || std::ranges::count(listed, &tab));
    });
    if (found == hub.tabs.end()) return;
    const HubTab& tab = *found;
    tabTapped(tab);
    if (&tab == chosen && !hub.reloadsOpenTab) return;
    // Set before the page is shown, so tab() already gives the new tab while the page loads.
    chosen = &tab;
    light(number);
    if (*tab.title) find<Image>(hub.title).setPicture(std::string(tab.title) + ".png");
    showPage(tab.page, tab.arguments, hub.pageAt);
    if (!hub.isSilent) AudioFunc::playSound(SoundEffect::book);
}

void TabHub::refreshRedPoints() {
    if (hub.scan) hub.scan();
    // Only listed tabs are asked. One without a hasRedPoint function shows none.
    for (const HubTab* tab : listed) showRedPoint(tab->number, tab->hasRedPoint && tab->hasRedPoint());
}

void TabHub::onEvent(const Event& event) {
    const auto holds = [](const auto& list, const auto& one) {
        return std::ranges::find(list, one) != list.end();
    };
    const bool change = event.name == "msg_change" || event.name == "msg_finish";
    const bool answer = event.is("msg_change", functionAnswered);
    if (answer && holds(hub.functions, event.value(2).num())) refreshRedPoints();
    if (change && holds(hub.sources, event.source)) refreshRedPoints();
}
