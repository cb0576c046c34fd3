#include "screens/events/event_tabs.h"

#include "core/audio_func.h"
#include "core/enums.h"
#include "screens/parts/scroll_hints.h"

namespace {

// What a hub or an "ui_open" asked for; 0 when nobody asked for a tab. Below 0 it is the first one.
int askedTab(const OpenArgs& open) {
    Value tab = open.value(1);
    if (tab.num() == 0 && open.event.value(1).isText("OpenServerPanel")) tab = open.asked(2);
    return tab.num() < 0 ? 1 : static_cast<int>(tab.num());
}

bool holds(bool (*test)()) { return !test || test(); }

} // namespace

EventTabsPanel::EventTabsPanel(const OpenArgs& open, const EventTabs& member)
    : TabScreen(open), member(member), asked(askedTab(open)) {
    // In a hub, the hub's own button closes all of it.
    find<Panel>("Panel_ground").setVisible(open.event.value(1).isText(member.screen.file));
    find<Button>("Button_close").onTap([this] { close(); });
    build();
    if (list.items().size() <= 8) return; // they are all in sight
    auto &up = find<Image>("Image_up"), &down = find<Image>("Image_down");
    showScrollHints(list, up, down);
    up.setVisible(true); // both, until the player scrolls
    down.setVisible(true);
}

void EventTabsPanel::build() {
    findTabs();
    chooseFirst();
    const float place = fillColumn();
    current = 0; // its page is built anew, also when it is the one that was open
    tapped(first);
    current = first;
    for (const EventTab& tab : tabs) refresh(tab.position);
    if (place == 0) return;
    list.scrollTo({0, place * list.range().y});
    if (member.choosesAgain) chooseFirst();
}

void EventTabsPanel::findTabs() {
    tabs.clear();
    const Value pages = member.table["panelstr"], windows = member.table["activitytime"];
    for (int position = 1; position <= static_cast<int>(pages.length()); ++position) {
        const EventTab tab{position, eventAt(position), pages[position].text()};
        const EventPage* page = pageOf(tab);
        const Value window = windows[tab.event];
        if (page && holds(page->isOpen) && !window.isNothing() && member.isRunning(window))
            tabs.push_back(tab);
    }
}

int EventTabsPanel::eventAt(int position) const {
    return static_cast<int>(member.table["sequenceID"][position].num());
}

const EventPage* EventTabsPanel::pageOf(const EventTab& tab) const {
    const auto page = std::ranges::find(member.pages, tab.page, &EventPage::file);
    return page == member.pages.end() ? nullptr : &*page;
}

void EventTabsPanel::chooseFirst() {
    if (const int tab = std::exchange(asked, 0)) {
        first = tab;
    } else if (const int tab = firstWithReward()) {
        first = tab;
    } else if (first == 0 && !tabs.empty()) {
        first = tabs.front().position;
    }
}

int EventTabsPanel::firstWithReward() const {
    const auto tab = std::ranges::find_if(tabs, [this](const EventTab& one) { return hasReward(one.event); });
    return tab == tabs.end() ? 0 : tab->position;
}

bool EventTabsPanel::hasReward(int event) const { return member.hasReward(event).value_or(false); }

// Returns how far down the column the first tab to open stands: 0 for its top, 1 for its end.
float EventTabsPanel::fillColumn() {
    const auto picture = [this](const char* state, const EventTab& tab) {
        return member.table[state][tab.position].text() + ".png";
    };
    forgetTabs();
    list.clear();
    std::size_t place = 0;
    for (const EventTab& tab : tabs) {
        if (!holds(pageOf(tab)->hasTab)) continue;
        addTab(tab.position, list.addItem(), picture("btDataSel", tab), picture("btDataNor", tab));
        if (tab.position == first) place = list.items().size();
    }
    return place < 2 ? 0 : static_cast<float>(place) / static_cast<float>(list.items().size());
}

void EventTabsPanel::tapped(int position) {
    const auto tab = std::ranges::find(tabs, position, &EventTab::position);
    if (position == current || tab == tabs.end()) return;
    current = position;
    light(position);
    showPage(tab->page, {}, member.pageAt(*tab));
    AudioFunc::playSound(SoundEffect::book);
}

void EventTabsPanel::refresh(int position) {
    const bool reward = hasReward(eventAt(position));
    if (reward || !member.keepsRedPoints) showRedPoint(position, reward);
}

void EventTabsPanel::onEvent(const Event& event) {
    for (const EventRefresh& news : member.refreshes) {
        if (!news.isAfter(event)) continue;
        if (news.tab != EventRefresh::AllTabs)
            refresh(news.tab == EventRefresh::OpenTab ? current : news.tab);
        else
            for (const EventTab& tab : tabs) refresh(tab.position);
    }
}

void EventTabsPanel::onAnswer(int function, int) {
    if (std::ranges::find(member.claims, function) == member.claims.end()) return;
    after(0, [this] { lookAfterClaim(); }); // when the page has heard the answer too
}

void EventTabsPanel::lookAfterClaim() {
    if (member.hasReward(eventAt(current)).value_or(true)) return;
    if (member.movesOn)
        build();
    else
        showRedPoint(current, false);
}
