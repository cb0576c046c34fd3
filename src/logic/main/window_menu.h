#pragma once

#include "logic/runtime/screen.h"

// The window menu of the core's main screen: the core draws its buttons, and puts the window that it gets
// here for one into a frame of its own.
struct WindowMenuEntry {
    int tag;
    const char* image;
    const char* functionKey; // "" when it is always open
};

int getMainPanelCheckNum();
WindowMenuEntry getMainPanelCheckItem(int index);      // from 1; one with tag -1 beyond the last
ScreenPtr getMainPanelAddPanel(int tag, int kind = 0); // nothing for a tag without a window

// An icon tip that has just come to the bar: two kinds fly in, and take no touch until they have arrived.
void getIconTipItemImage(Widget& icon, int kind);
