#pragma once

#include "logic/runtime/screen.h"

// A screen with tab buttons, one of which is lit, and another screen beside them as the page.
class TabScreen : public Screen {
public:
    std::vector<Widget*> tabButtons() const;

protected:
    using Screen::Screen;

    // The button's image "Image_name" shows the pictures. Without them, the button keeps its own caption.
    void addTab(int number, Widget& button, const std::string& picture = "",
                const std::string& litPicture = "");
    void forgetTabs() { tabs.clear(); }
    void light(int number); // and unlights all others
    void showRedPoint(int number, bool on);

    // Replaces the current page. If there is no such screen, no page is shown.
    void showPage(const std::string& file, std::vector<Value> values = {}, Point at = {});
    void closePage();
    void showLoadedPage(ScreenPtr page, Point at = {}); // for a page that needed some set-up first
    Screen* page() const { return shown.get(); }

    virtual void tapped(int number) = 0;

    bool chosenTabIsUnfocused = false;   // set it if the lit look is the button's normal picture
    const char* tabImage = "Image_name"; // the image in each button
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
