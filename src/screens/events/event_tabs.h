#pragma once

#include "screens/events/event_refresh.h"
#include "screens/tab_screen.h"
#include "value/global.h"

#include <optional>

// A column of tabs, one for each event that runs now, and beside it the page of one of them. The game's table
// names the events and their pages; each screen of this kind shows those pages that it knows.

struct EventTab {
    int position; // in the table, from 1: openers ask for a tab by it
    int event;    // its window and its red point go by this
    std::string page;
};

struct EventPage {
    const char* file;
    bool (*isOpen)() = nullptr; // asked besides the window of its event
    bool (*hasTab)() = nullptr; // without a tab it still opens for who asks for it
};

struct EventTabs {
    ScreenInfo screen;
    const GameTable& table;
    std::vector<EventPage> pages;
    bool (*isRunning)(const Value& window); // its row in "activitytime"
    std::optional<bool> (*hasReward)(int event);
    Point (*pageAt)(const EventTab& tab);

    // Functions that claim. When one leaves nothing on the open tab, that tab loses its red point; with
    // `movesOn` the column is built anew, and opens the first tab that has something left.
    std::vector<int> claims;
    bool movesOn = false;
    bool choosesAgain = false; // a column opened on a later tab comes back to the first that has a reward

    std::vector<EventRefresh> refreshes = {};
    bool keepsRedPoints = false; // a refresh only adds some
};

class EventTabsPanel final : public TabScreen {
public:
    EventTabsPanel(const OpenArgs& open, const EventTabs& member);

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    void build();
    void findTabs();
    void chooseFirst();
    float fillColumn();
    void tapped(int position) override;
    void refresh(int position);
    void lookAfterClaim();

    int eventAt(int position) const;
    const EventPage* pageOf(const EventTab& tab) const;
    bool hasReward(int event) const;
    int firstWithReward() const; // 0 for none

    const EventTabs& member;
    ListView& list = find<ListView>("ListView_btn");
    std::vector<EventTab> tabs; // of the events that run
    int asked;
    int first = 0;   // the tab that a build opens; a tap leaves it
    int current = 0; // the tab whose page is open
};
