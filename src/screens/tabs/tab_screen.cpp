/*
 * Keeps one tab button lit and one page open beside the tabs. A tap only reports its number to
 * tapped(); lighting the tab and changing the page are left to the derived screen. Buttons are
 * held by pointer, so they must live until forgetTabs().
 */
#include "screens/tabs/tab_screen.h"

void TabScreen::addTab(int number, Widget& button, const std::string& picture,
                       const std::string& litPicture) {
    button.onTap([this, number] { tapped(number); });
    setLit(tabs.emplace_back(Tab{number, &button, picture, litPicture}), false);
}

std::vector<Widget*> TabScreen::tabButtons() const {
    std::vector<Widget*> buttons;
    for (const Tab& tab : tabs) buttons.push_back(tab.button);
    return buttons;
}

void TabScreen::light(int number) {
    for (const Tab& tab : tabs) setLit(tab, tab.number == number);
}

void TabScreen::setLit(const Tab& tab, bool lit) {
    // With chosenTabIsUnfocused set, the focus is turned round: the lit tab is unfocused and the
    // others are focused.
    tab.button->setFocused(lit != chosenTabIsUnfocused);
    if (!tab.picture.empty())
        find<Image>(tabImage, tab.button).setPicture(lit ? tab.litPicture : tab.picture);
}

void TabScreen::showRedPoint(int number, bool on) {
    for (const Tab& tab : tabs)
        if (tab.number == number) find<Image>("red_point", tab.button).setVisible(on);
}

void TabScreen::closePage() {
    if (shown) shown->close();
    shown = {};
}

void TabScreen::showPage(const std::string& file, std::vector<Value> values, Point at) {
    closePage();
    showLoadedPage(loadScene(file, std::move(values)), at);
}

void TabScreen::showLoadedPage(ScreenPtr page, Point at) {
    closePage();
    if (!page) return;
    page->setPosition(at);
    // Must be taken before the move below, which leaves the local page empty.
    shown = *page;
    pageHolder->addChild(std::move(page));
}
