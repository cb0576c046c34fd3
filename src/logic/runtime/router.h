#pragma once

#include "logic/runtime/screen.h"

// The core's way to the layer's screens: it asks for them by a tag of its own or by the name in an event
// "ui_open", and attaches what it gets.
ScreenPtr getGameUIShowPanel(int tag);
ScreenPtr getGameUIShowPanelByName(const std::string& name);
bool hasRoute(const std::string& name);
std::vector<std::string> routedScreens(); // the files to which tags and names lead right now

// The core asks it when it hides all: false for the tag of a screen that stays open.
bool g_check_is_hide_panel(int tag);

// The count of modal layers over the main screen. Lowering it, or leaving it at 0, lets the router open the
// screen again that it opened last.
void g_set_doublepanel(int change);
Value g_get_doublepanel(); // nothing before the first change
void allowLastScreenAgain();
void screenHasLeft(const Screen& screen);

// For a main interface that is hidden with nobody to show it again. It comes back a frame later, since some
// openers hide it after they open, and not before `awaited` and all windows have gone.
void bringBackMainInterface(Screen* awaited = nullptr);
int openFullWindows(); // that keep the main interface hidden
