#pragma once

#include "logic/runtime/screen.h"
#include "logic/runtime/window_tags.h"

// The core calls these two to get a screen, by one of its own tags or by the name in a "ui_open" event, and
// attaches the screen itself.
ScreenPtr getGameUIShowPanel(int tag);
ScreenPtr getGameUIShowPanelByName(const std::string& name);
bool hasRoute(const std::string& name);
std::vector<std::string> routedScreens();      // the files that the tags and names currently lead to
bool isLeftToTheCore(const std::string& name); // the layer opens it, but has no screen for it

// Makes the router open another screen instead of the named one while a condition holds:
// `const Detour firstHero{"HeroMainPanel", "SelectHeroPanel", hasNoHero};`
struct Detour {
    Detour(const char* name, const char* instead, bool (*applies)());
};

// The core calls this when it hides all screens. Returns false for the tag of a screen that stays open.
bool g_check_is_hide_panel(int tag);

// Changes the number of modal layers over the main screen. Lowering it, or leaving it at 0, also calls
// allowLastScreenAgain(): the router otherwise refuses to open its last screen again while that still exists.
void g_set_doublepanel(int change);
Value g_get_doublepanel(); // nothing before the first change
void allowLastScreenAgain();
void screenHasLeft(const Screen& screen);
