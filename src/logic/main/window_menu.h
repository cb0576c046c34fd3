#pragma once

#include "logic/runtime/screen.h"

// The window menu of the main screen. The core draws the buttons. When one is tapped, it gets the window from
// here and puts it into a frame of its own.
struct WindowMenuEntry {
    int tag;
    const char* image;
    const char* functionKey; // "" if it is always open
};

int getMainPanelCheckNum();
WindowMenuEntry getMainPanelCheckItem(int index);      // from 1; beyond the last entry, the tag is -1
ScreenPtr getMainPanelAddPanel(int tag, int kind = 0); // nothing for a tag without a window
void closeMainPanel(); // "ui_close": asks the core to close that frame with its window

// Called for an icon tip that was just added to the bar. Two kinds fly in from the centre of the canvas, and
// can't be touched until they have arrived.
void getIconTipItemImage(Widget& icon, int kind);
