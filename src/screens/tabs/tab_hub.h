#pragma once

#include "screens/tabs/tab_screen.h"

// A window with a list of tabs, each of which shows another screen as its page. A member lists its tabs in a
// table and overrides what it does differently. For tabs that are buttons of the layout, or a window inside
// another one, derive from TabScreen instead.
struct HubTab {
    int number; // an opener asks for the tab by this number
    const char* page;
    const char* functionKey = "";      // listed only while this function is open; "": always
    const char* word = "";             // its pictures: word.png, or word_sel.png while chosen
    const char* title = "";            // the window's title picture, where it changes with the tab
    bool (*hasRedPoint)() = nullptr;   // whether the tab has a red point
    std::vector<Value> arguments = {}; // passed to the page
};

struct Hub {
    ScreenInfo screen;
    std::vector<HubTab> tabs;
    // The names of the layout's widgets. The list's model is a button with the image "Image_name" in it.
    const char* list = "ListView_btn";
    const char* closeButton = "Button_close";
    const char* title = "";
    Point pageAt = {0, 0};
    // The red points are refreshed every second, and at once after these events.
    std::vector<int> functions = {};       // an answer to one of these functions
    std::vector<const char*> sources = {}; // a "msg_change" or "msg_finish" from one of these
    bool isSilent = false;                 // changing tabs makes no sound
    void (*scan)() = nullptr;              // runs before each refresh of the red points
    const char* alsoOpenedAs = nullptr;    // another screen name for which the router opens this
    bool reloadsFirstTab = false;          // the first tap loads its page even if that is open
    bool swapsTabPictures = false;         // word.png is for the chosen tab, word_sel.png for the others
    bool reloadsOpenTab = false;           // a tap on the open tab reloads its page
    bool opensClosedTabs = false;          // an opener can also ask for a tab that isn't listed
};

class TabHub : public TabScreen {
public:
    TabHub(const OpenArgs& open, const Hub& hub);

    void onEvent(const Event& event) override;

protected:
    virtual bool isListed(const HubTab& tab) const;
    virtual int firstTab(int asked) const = 0; // asked: 0 if the opener chose none
    virtual void tabTapped(const HubTab&) {}   // called before the tab opens, even if it is open already
    virtual void leave() { close(); }          // called by the close button and a touch outside

    // Lists the tabs and opens firstTab(). A member's constructor calls it when its own fields are ready,
    // and later calls list the tabs again.
    void build();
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
