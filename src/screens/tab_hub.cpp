/*
 * Runs a window whose tabs each load another screen as the page. The constructor only notes which
 * tab was asked for; build() then adds a button for each listed tab and opens the first one. Taps
 * and open() both lead to choose(), which lights the button and replaces the page. Events don't
 * change the page, they only refresh the red points.
 */
#include "screens/tab_hub.h"

#include "core/audio_func.h"
#include "core/enums.h"
#include "core/gd_game.h"

#include <algorithm>

// The tab number counts only if the event names this window's own screen. Otherwise `asked` is 0.
TabHub::TabHub(const OpenArgs& open, const Hub& members)
    : Screen(open), hub(members),
      asked(open.event.value(1).text() == hub.screen.file ? static_cast<int>(open.asked(2).num()) : 0) {
    openAsWindow();
    find<Button>(hub.closeButton).onTap([this] { close(); });
}

bool TabHub::isListed(const HubTab& tab) const {
    // An empty key means that the tab depends on no function. The key is read directly, so it must
    // not be null.
    return !*tab.functionKey || gdGame::getFunctionIsOpen(tab.functionKey);
}

void TabHub::build() {
    auto& list = find<ListView>(hub.list);
    for (const HubTab& tab : hub.tabs) {
        if (!isListed(tab)) continue;
        Widget& button = list.addItem();
        const Entry& entry = entries.emplace_back(Entry{&tab, &button});
        // The handler keeps its own copy of the entry, so it stays valid when the vector grows and
        // moves its elements.
        button.onTap([this, entry] { choose(entry); });
        setLit(entry, false);
    }
    open(firstTab(asked));
    refreshRedPoints();
}

void TabHub::open(int number) {
    const auto entry =
        std::ranges::find_if(entries, [number](const Entry& one) { return one.tab->number == number; });
    // A number that isn't among the listed tabs opens nothing.
    if (entry != entries.end()) choose(*entry);
}

void TabHub::choose(const Entry& entry) {
    // Comes before the check below, so a tap on the open tab is reported too.
    tabTapped(*entry.tab);
    if (entry.tab == chosen) return;
    for (const Entry& other : entries) setLit(other, other.tab == entry.tab);
    chosen = entry.tab;
    if (*chosen->title) find<Image>(hub.title).setPicture(std::string(chosen->title) + ".png");
    if (shown) shown->close();
    // Cleared before loading, so a failed load doesn't leave a reference to the closed page.
    shown = {};
    if (ScreenPtr page = loadScene(chosen->page, chosen->arguments)) {
        page->setPosition(hub.pageAt);
        // Noted before the next line gives the page away, after which `page` is empty.
        shown = *page;
        addChild(std::move(page));
    }
    AudioFunc::playSound(SoundEffect::book);
}

void TabHub::setLit(const Entry& entry, bool lit) {
    entry.button->setFocused(lit);
    find<Image>("Image_name", entry.button)
        .setPicture(std::string(entry.tab->word) + (lit ? "_sel.png" : ".png"));
}

void TabHub::refreshRedPoints() {
    // A tab without a hasMore function shows no red point.
    for (const Entry& entry : entries)
        find<Image>("red_point", entry.button).setVisible(entry.tab->hasMore && entry.tab->hasMore());
}

void TabHub::onEvent(const Event& event) {
    const auto holds = [](const auto& list, const auto& one) {
        return std::ranges::find(list, one) != list.end();
    };
    const bool change = event.name == "msg_change" || event.name == "msg_finish";
    const bool answer = event.is("msg_change", "HandleMessageFuncDataOperatorResponse");
    if (answer && holds(hub.functions, event.value(2).num())) refreshRedPoints();
    if (change && holds(hub.sources, event.source)) refreshRedPoints();
}
