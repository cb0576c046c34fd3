#pragma once

#include "screens/tabs/tab_screen.h"

// A window with a list of tabs, each of which shows another screen as its page. A member gives its tabs as a
// table and overrides what it does in its own way. Where the tabs are buttons of the layout, or the window
// stands in another one, a TabScreen does.
struct HubTab {
    int number; // what an opening asks for
    const char* page;
    const char* functionKey = "";      // listed while this function is open; "" always
    const char* word = "";             // its pictures: word.png, and word_sel.png while it is chosen
    const char* title = "";            // the window's title picture, where it changes with the tab
    bool (*hasMore)() = nullptr;       // something can be done there: it carries a red point
    std::vector<Value> arguments = {}; // for the page
};

struct Hub {
    ScreenInfo screen;
    std::vector<HubTab> tabs;
    // The widgets of its layout. The list's model is a button with the image "Image_name" in it.
    const char* list = "ListView_btn";
    const char* closeButton = "Button_close";
    const char* title = "";
    Point pageAt = {0, 0};
    // When the red points are looked at again.
    std::vector<int> functions = {};       // after an answer to one of these
    std::vector<const char*> sources = {}; // after a "msg_change" or "msg_finish" from one of these
    bool isSilent = false;                 // turning to a tab makes no sound
    void (*scan)() = nullptr;              // first makes the answers of the tabs exact
    const char* alsoOpenedAs = nullptr;    // another name that the router leads here
    bool reloadsFirstTab = false;          // a tap on the tab that it opened with loads that page anew
    bool litIsPlain = false;               // word.png is the chosen look, word_sel.png that of the others
    bool reloadsOpenTab = false;           // a tap on it loads its page anew
    bool asksEverySecond = false;          // for the red points
    bool opensClosedTabs = false;          // the first page may be that of a tab which is not listed
};

class TabHub : public TabScreen {
public:
    TabHub(const OpenArgs& open, const Hub& hub);

    void onEvent(const Event& event) override;

protected:
    virtual bool isListed(const HubTab& tab) const;
    virtual int firstTab(int asked) const = 0; // asked: 0 when nobody asked for one
    virtual void tabTapped(const HubTab&) {}   // also the one that is open, before anything changes
    virtual void leave() { close(); }          // by its close button or a touch outside

    void build(); // a member's constructor calls it when its own things are ready; again to list anew
    void open(int number);
    void refreshRedPoints();

    const HubTab* tab() const { return chosen; }

private:
    void tapped(int number) override;

    const Hub& hub;
    const int asked;
    std::vector<const HubTab*> listed;
    const HubTab* chosen = nullptr;
    bool wasTapped = false;
};
