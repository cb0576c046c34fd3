#pragma once

#include "logic/runtime/requests.h"
#include "screens/events/event_refresh.h"
#include "screens/tabs/tab_screen.h"
#include "value/global.h"

#include <optional>

// A column of tabs, one for each event that is running, and beside it the page of one of them. The game's
// table lists the events and their pages. The column is either a side of a hub or the frame of a festival: a
// window of its own, whose pictures belong to its layout.

struct UnviewedPages;

struct EventTab {
    int position; // in the table, from 1; openers use it to ask for a tab
    int event;    // identifies its time window and its red point
    std::string page;
};

struct EventPage {
    const char* file;
    bool (*isOpen)() = nullptr; // a condition in addition to the event's time window
    // Whether it has a tab. In a hub, an opener can also ask for a page without one.
    bool (*hasTab)() = nullptr;
    bool isAlwaysShown = false; // shown outside its time window, too

    bool UnviewedPages::*unviewed = nullptr; // the flag that is cleared when it opens
    bool clearsRedPoint = false;             // opening it turns off its red point if nothing is left to claim
    bool getsPosition = false;               // the page gets the position of its tab as a value
    const char* builtAs = nullptr;           // another screen that is opened instead
};

// An event that rebuilds the column, and the tab that is opened then.
struct TabRequest {
    const char *name, *source;
    int tab = EventRefresh::OpenTab;
};

// What a column needs to be a window of its own.
struct EventFrame {
    const char *list = "ListView_btn", *tabImage = "image_item";
    const char* pageHolder = "layer_point"; // null: the frame itself
    bool (*hasTab)(const EventTab& tab) = nullptr;
    // Which of the running tabs opens when none has a reward, counted from 1. 0: the first one with a button.
    std::size_t defaultTab = 0;
    // If an "ui_open" passes a value 2, the frame doesn't look for a tab with a reward.
    bool value2KeepsFirst = false;
    bool everyPageClearsRedPoint = false;
    std::optional<TabRequest> request = {};
};

struct EventTabs {
    ScreenInfo screen;
    const GameTable& table;
    std::vector<EventPage> pages;
    bool showsAnyPage = false; // false: only the pages above

    std::vector<const char*> windows = {"activitytime"}; // an event needs a row in each of these lists
    bool (*isRunning)(const Value& window);              // gets the event's row in the first list
    std::function<std::optional<bool>(int event)> hasReward;
    Point (*pageAt)(const EventTab& tab) = nullptr;

    // Functions that claim rewards. When a claim leaves nothing on the open tab, that tab loses its red
    // point. With `opensNextReward`, the column is rebuilt instead, and opens the first tab with a reward.
    std::vector<int> claims;
    bool opensNextReward = false;
    // If the column opened on a later tab, the next rebuild returns to the first tab that had a reward.
    bool choosesAgain = false;

    std::vector<EventRefresh> refreshes = {};
    bool keepsRedPoints = false; // a refresh turns red points on, but not off

    std::optional<EventFrame> frame = {};
};

class EventTabsPanel final : public TabScreen {
public:
    EventTabsPanel(const OpenArgs& open, const EventTabs& member);

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;
    void onNoAnswer(const Message& request) override;

private:
    void openAsFrame(const OpenArgs& open);
    void build();
    void findTabs();
    void chooseFirst();
    float fillColumn();
    void tapped(int position) override;
    void openTab(int position);
    void refresh(int position);
    void clearRedPoint(int position);
    int takeClaimedTab();
    void lookAfterClaim(int position);

    int eventAt(int position) const;
    const EventPage* pageOf(const EventTab& tab) const;
    bool runs(const EventTab& tab) const;
    bool hasButton(const EventTab& tab) const;
    bool canOpen(const EventTab& tab) const;
    bool hasReward(int event) const;
    int firstWithReward() const; // 0 for none
    int fallback() const;

    const EventTabs& member;
    const RequestKind claims;
    ListView& list = find<ListView>(member.frame ? member.frame->list : "ListView_btn");
    std::vector<EventTab> tabs; // of the running events
    int asked;
    bool seeksReward = true;
    int first = 0;   // the tab that build() opens; taps don't change it
    int current = 0; // the tab whose page is open; 0 before the first one
    // The tabs that the player left before their claims were answered: one for each claim, oldest first.
    std::vector<int> claimedTabs;
};
