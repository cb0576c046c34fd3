#pragma once

#include "logic/runtime/screen.h"

// The function menu of the core's main screen: a row of buttons, which the core draws.
struct MenuEntry {
    int tag;
    const char* image;
    const char* functionKey; // "" when it is always open
};

int getMainPanelCheckNum();
MenuEntry getMainPanelCheckItem(int index);            // from 1
ScreenPtr getMainPanelAddPanel(int tag, int kind = 0); // nothing for a tag without a window

// An icon tip that has just come to the bar: two kinds fly in, and take no touch until they have arrived.
void getIconTipItemImage(Widget& icon, int kind);
