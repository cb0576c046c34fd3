#pragma once

#include "logic/runtime/screen.h"

// A screen with tabs: buttons of which one is lit, and another screen beside them as the page.
class TabScreen : public Screen {
public:
    std::vector<Widget*> tabButtons() const;

protected:
    using Screen::Screen;

    // The pictures are those of the image "Image_name" in the button, plain and lit; without them the button
    // has a caption of its own.
    void addTab(int number, Widget& button, const std::string& picture = "",
                const std::string& litPicture = "");
    void forgetTabs() { tabs.clear(); }
    void light(int number); // and no other
    void showRedPoint(int number, bool on);

    // In place of the last page; nothing when there is no such screen.
    void showPage(const std::string& file, std::vector<Value> values = {}, Point at = {});
    void closePage();
    void showLoadedPage(ScreenPtr page, Point at = {}); // one that had to be told something first
    Screen* page() const { return shown.get(); }

    virtual void tapped(int number) = 0;

    bool chosenTabIsUnfocused = false;   // for art that has the lit look as its plain picture
    const char* tabImage = "Image_name"; // where a layout calls it otherwise
    Node* pageHolder = this;

private:
    struct Tab {
        int number;
        Widget* button;
        std::string picture, litPicture;
    };
    void setLit(const Tab& tab, bool lit);

    std::vector<Tab> tabs;
    NodeRef<Screen> shown;
};
