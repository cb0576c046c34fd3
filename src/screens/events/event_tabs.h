#pragma once

#include "screens/events/event_refresh.h"
#include "screens/tabs/tab_screen.h"
#include "value/global.h"

#include <optional>

// A column of tabs, one for each event that runs now, and beside it the page of one of them. The game's table
// names the events and their pages. The column is a side of a hub, or the frame of a festival: a window of
// its own, whose art stands in its layout.

struct UnviewedPages;

struct EventTab {
    int position; // in the table, from 1: openers ask for a tab by it
    int event;    // its window and its red point go by this
    std::string page;
};

struct EventPage {
    const char* file;
    bool (*isOpen)() = nullptr; // asked besides the window of its event
    bool (*hasTab)() = nullptr; // in a hub, a page without a tab still opens for who asks for it
    bool isAlwaysShown = false; // also outside its window

    bool UnviewedPages::*unviewed = nullptr; // cleared as it opens
    bool putsOut = false;                    // opening it puts out a red point that has lost its reason
    bool getsPosition = false;               // of its tab, as its value
    const char* builtAs = nullptr;           // another screen stands in its place
};

// An event after which the column is built anew, and the tab that it opens then.
struct TabRequest {
    const char *name, *source;
    int tab = EventRefresh::OpenTab;
};

// What a column needs to be a window of its own.
struct EventFrame {
    const char *list = "ListView_btn", *tabImage = "image_item";
    const char* pageHolder = "layer_point"; // none: the frame itself
    bool (*hasTab)(const EventTab& tab) = nullptr;
    std::size_t fallsBackOn = 0;   // a place among the tabs that run, from 1; 0: the first with a button
    bool value2KeepsFirst = false; // opened with one, it doesn't go to a red point
    bool everyPagePutsOut = false;
    std::optional<TabRequest> request = {};
};

struct EventTabs {
    ScreenInfo screen;
    const GameTable& table;
    std::vector<EventPage> pages;
    bool showsAnyPage = false; // else only these

    std::vector<const char*> windows = {"activitytime"}; // an event needs a row in each of these lists
    bool (*isRunning)(const Value& window);              // by its row in the first
    std::function<std::optional<bool>(int event)> hasReward;
    Point (*pageAt)(const EventTab& tab) = nullptr;

    // Functions that claim. When one leaves nothing on the open tab, that tab loses its red point; with
    // `movesOn` the column is built anew, and opens the first tab that has something left.
    std::vector<int> claims;
    bool movesOn = false;
    bool choosesAgain = false; // a column opened on a later tab comes back to the first that has a reward

    std::vector<EventRefresh> refreshes = {};
    bool keepsRedPoints = false; // a refresh only adds some

    std::optional<EventFrame> frame = {};
};

class EventTabsPanel final : public TabScreen {
public:
    EventTabsPanel(const OpenArgs& open, const EventTabs& member);

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    void openAsFrame(const OpenArgs& open);
    void build();
    void findTabs();
    void chooseFirst();
    float fillColumn();
    void tapped(int position) override;
    void refresh(int position);
    void putOut(int position);
    void lookAfterClaim();

    int eventAt(int position) const;
    const EventPage* pageOf(const EventTab& tab) const;
    bool runs(const EventTab& tab) const;
    bool hasButton(const EventTab& tab) const;
    bool canOpen(const EventTab& tab) const;
    bool hasReward(int event) const;
    int firstWithReward() const; // 0 for none
    int fallback() const;

    const EventTabs& member;
    ListView& list = find<ListView>(member.frame ? member.frame->list : "ListView_btn");
    std::vector<EventTab> tabs; // of the events that run
    int asked;
    bool seeksReward = true;
    int first = 0;   // the tab that a build opens; a tap leaves it
    int current = 0; // the tab whose page is open
};
