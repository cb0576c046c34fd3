/*
 * Shows a column of event tabs and opens the page of the chosen one. build reads the tabs from the
 * member's table, picks the first one, fills the column, opens the page and sets the red points;
 * it runs again when a frame's request or an answered claim calls for it. Tabs are identified by
 * their position in the table, not by their place in the column, which leaves out those without a
 * button. Claims are matched to the tabs that sent them through claimedTabs, since the player may
 * change tabs before the answer arrives.
 */
#include "screens/events/event_tabs.h"

#include "core/audio_func.h"
#include "core/enums.h"
#include "logic/events/festival_events.h"
#include "screens/parts/scroll_hints.h"

namespace {

// The tab that a hub or an "ui_open" asks for, or 0. Negative values ask for the first tab.
int askedTab(const OpenArgs& open) {
    Value tab = open.value(1);
    if (tab.num() == 0 && open.event.value(1).isText("OpenServerPanel")) tab = open.eventValue(2);
    return tab.num() < 0 ? 1 : static_cast<int>(tab.num());
}

bool holds(bool (*test)()) { return !test || test(); }

RequestKind anyOf(const std::vector<int>& functions) {
    // Every member must list at least one claim, because front is undefined on an empty list.
    RequestKind any{functions.front()};
    for (const int function : functions) any = any | function;
    return any;
}

} // namespace

EventTabsPanel::EventTabsPanel(const OpenArgs& open, const EventTabs& member)
    : TabScreen(open), member(member), claims(anyOf(member.claims)), asked(askedTab(open)) {
    if (member.frame)
        openAsFrame(open);
    else // a hub has its own background and close button
        find<Panel>("Panel_ground").setVisible(open.event.value(1).isText(member.screen.file));
    closeOnTap("Button_close");
    build();
    if (list.items().size() <= 8) return; // all tabs fit without scrolling
    auto &up = find<Image>("Image_up"), &down = find<Image>("Image_down");
    showScrollHints(list, up, down);
    up.setVisible(true); // both are shown until the player scrolls
    down.setVisible(true);
}

void EventTabsPanel::openAsFrame(const OpenArgs& open) {
    const EventFrame& frame = *member.frame;
    backdrop();
    keepMainInterfaceHidden();
    tabImage = frame.tabImage;
    if (frame.pageHolder) pageHolder = &find<Panel>(frame.pageHolder);
    // The search for a reward is skipped only if the frame allows it, the event names this screen
    // and its value 2 isn't 0.
    seeksReward = !frame.value2KeepsFirst || !open.eventValue(1).isText(member.screen.file) ||
                  open.eventValue(2).num() == 0;
}

void EventTabsPanel::build() {
    findTabs();
    chooseFirst();
    const float place = fillColumn();
    openTab(first); // again, if it was open
    current = first;
    for (const EventTab& tab : tabs) refresh(tab.position);
    list.scrollTo({0, place * list.range().y});
    // asked is used up by now, so this can only move first to a tab with a reward. The open page
    // stays; the new choice counts from the next build.
    if (place > 0 && member.choosesAgain) chooseFirst();
}

void EventTabsPanel::findTabs() {
    tabs.clear();
    const Value pages = member.table["panelstr"];
    for (int position = 1; position <= static_cast<int>(pages.length()); ++position) {
        const EventTab tab{position, eventAt(position), pages[position].text()};
        if (runs(tab)) tabs.push_back(tab);
    }
}

bool EventTabsPanel::runs(const EventTab& tab) const {
    const EventPage* page = pageOf(tab);
    if (!page || !holds(page->isOpen)) return false;
    const auto windowIn = [&](const char* rows) { return member.table[rows][tab.event]; };
    // A missing window rules a tab out even if its page is always shown. Of several windows, only
    // the first decides whether the event is running.
    return std::ranges::none_of(member.windows, &Value::isNothing, windowIn) &&
           (page->isAlwaysShown || member.isRunning(windowIn(member.windows.front())));
}

bool EventTabsPanel::hasButton(const EventTab& tab) const {
    if (member.frame && member.frame->hasTab && !member.frame->hasTab(tab)) return false;
    // pageOf can't be null here, because findTabs dropped every tab without a page.
    return holds(pageOf(tab)->hasTab);
}

bool EventTabsPanel::canOpen(const EventTab& tab) const { return !member.frame || hasButton(tab); }

int EventTabsPanel::eventAt(int position) const {
    return static_cast<int>(member.table["sequenceID"][position].num());
}

const EventPage* EventTabsPanel::pageOf(const EventTab& tab) const {
    const auto page = std::ranges::find(member.pages, tab.page, &EventPage::file);
    static constexpr EventPage anyOther{""};
    return page != member.pages.end() ? &*page : member.showsAnyPage ? &anyOther : nullptr;
}

// A requested tab comes first and is used once, then a tab with a reward, then the previous
// choice; fallback serves only while there is none. A requested position isn't checked here, as
// openTab ignores one it can't find.
void EventTabsPanel::chooseFirst() {
    if (const int tab = std::exchange(asked, 0)) {
        first = tab;
    } else if (const int tab = seeksReward ? firstWithReward() : 0) {
        first = tab;
    } else if (first == 0) {
        first = fallback();
    }
}

int EventTabsPanel::firstWithReward() const {
    const auto tab = std::ranges::find_if(
        tabs, [this](const EventTab& one) { return canOpen(one) && hasReward(one.event); });
    return tab == tabs.end() ? 0 : tab->position;
}

int EventTabsPanel::fallback() const {
    const std::size_t place = member.frame ? member.frame->defaultTab : 0;
    // defaultTab is a place among the running tabs, counted from 1: with positions 2, 5 and 7, a
    // defaultTab of 2 means position 5.
    if (place > 0 && place <= tabs.size()) return tabs[place - 1].position;
    const auto tab = std::ranges::find_if(tabs, [this](const EventTab& one) { return canOpen(one); });
    return tab == tabs.end() ? 0 : tab->position;
}

bool EventTabsPanel::hasReward(int event) const { return member.hasReward(event).value_or(false); }

// Returns where in the column the first tab to open is, from 0 for the top to 1 for the end.
float EventTabsPanel::fillColumn() {
    const auto picture = [this](const char* state, const EventTab& tab) {
        return member.table[state][tab.position].text() + ".png";
    };
    forgetTabs();
    list.clear();
    std::size_t place = 0;
    for (const EventTab& tab : tabs) {
        if (!hasButton(tab)) continue;
        addTab(tab.position, list.addItem(), picture("btDataSel", tab), picture("btDataNor", tab));
        if (tab.position == first) place = list.items().size();
    }
    // The third of twelve buttons gives 0.25. The first one, or a tab without a button, gives 0,
    // which also keeps build from choosing again.
    return place < 2 ? 0 : static_cast<float>(place) / static_cast<float>(list.items().size());
}

void EventTabsPanel::tapped(int position) {
    if (position != current) openTab(position);
}

void EventTabsPanel::openTab(int position) {
    const auto tab = std::ranges::find(tabs, position, &EventTab::position);
    if (tab == tabs.end() || !canOpen(*tab)) return;
    // Pending claims without an entry came from the tab being left: with one entry and three
    // pending, two entries for current are added. This must happen before current changes.
    if (current) claimedTabs.resize(countPending(claims), current);
    current = position;
    light(position);
    if (tab->page.empty()) return;
    const EventPage& rules = *pageOf(*tab);
    std::vector<Value> values;
    if (rules.getsPosition) values.emplace_back(position);
    showPage(rules.builtAs ? rules.builtAs : tab->page, std::move(values),
             member.pageAt ? member.pageAt(*tab) : Point{});
    AudioFunc::playSound(SoundEffect::book);
    // Cleared before the red point is looked at, since hasReward may depend on this flag.
    if (rules.unviewed) *unviewedPages.*rules.unviewed = false;
    if (rules.unviewed || rules.clearsRedPoint || (member.frame && member.frame->everyPageClearsRedPoint))
        clearRedPoint(position);
}

void EventTabsPanel::clearRedPoint(int position) {
    if (!hasReward(eventAt(position))) showRedPoint(position, false);
}

void EventTabsPanel::refresh(int position) {
    const bool reward = hasReward(eventAt(position));
    // With keepsRedPoints, a refresh can turn a red point on but not off.
    if (reward || !member.keepsRedPoints) showRedPoint(position, reward);
}

void EventTabsPanel::onEvent(const Event& event) {
    const auto named = [this](int tab) { return tab == EventRefresh::OpenTab ? current : tab; };
    if (const auto request = member.frame ? member.frame->request : std::nullopt;
        request && event.is(request->name, request->source)) {
        asked = named(request->tab);
        return build();
    }
    for (const EventRefresh& news : member.refreshes) {
        if (!news.isAfter(event)) continue;
        if (news.onlyClearsRedPoint)
            clearRedPoint(named(news.tab));
        else if (news.tab != EventRefresh::AllTabs)
            refresh(named(news.tab));
        else
            for (const EventTab& tab : tabs) refresh(tab.position);
    }
}

void EventTabsPanel::onAnswer(int function, int) {
    if (std::ranges::find(member.claims, function) == member.claims.end()) return;
    const int tab = answeredRequest() ? takeClaimedTab() : current;
    after(0, [this, tab] { lookAfterClaim(tab); }); // when the page has handled the answer, too
}

void EventTabsPanel::onNoAnswer(const Message& request) {
    // A claim that gets no answer must give up its entry too, or later answers would be credited
    // to the wrong tab.
    if (claims.covers(request)) takeClaimedTab();
}

// Returns the tab for which the oldest claim was sent, because answers come in the order of the requests.
int EventTabsPanel::takeClaimedTab() {
    // Entries are made only on a change of tab, so without one the claim came from the tab still
    // open.
    if (claimedTabs.empty()) return current;
    const int tab = claimedTabs.front();
    claimedTabs.erase(claimedTabs.begin());
    return tab;
}

void EventTabsPanel::lookAfterClaim(int position) {
    // An unknown state counts as a reward that remains, so nothing changes. A rebuild happens only
    // while the claim's tab is still open, so the player isn't pulled away from another one.
    if (member.hasReward(eventAt(position)).value_or(true)) return;
    if (member.opensNextReward && position == current)
        build();
    else
        showRedPoint(position, false);
}
