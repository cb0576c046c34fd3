#pragma once

struct Event;
class Screen;

// The main interface is the bars and menus of the main screen. Which function a screen needs depends on what
// it is:
//
// | the screen is                  | it calls                                                              |
// |--------------------------------|-----------------------------------------------------------------------|
// | a window over the main screen  | Screen::keepMainInterfaceHidden(), which is part of openAsWindow()    |
// | a part of the main interface   | Screen::hideWithMainInterface()                                       |
// | a button on the main screen    | hideMainInterface(), right before or after it opens a screen          |
// | a pop-up over the main screen  | showMainInterface() when it closes, if its opener has called          |
// |                                | hideMainInterface()                                                   |
//
// The core hides and shows the main interface too. Both sides do so with the events "Back_UI_Hide" and
// "Back_UI_Show", so the last of these events says whether it is hidden.

void hideMainInterface();
void showMainInterface(); // ignored while a window keeps it hidden
bool hidesMainInterface(const Event& event);
bool showsMainInterface(const Event& event);

// For a window that is about to close and open another one: the main interface doesn't reappear in between.
void leaveMainInterfaceHidden();

// Shows the main interface once `opened` and all windows have closed. Needed where the opener has hidden it
// but the opened screen may not show it again, or has failed to open. Waits for a frame first, because some
// openers hide it only after opening the screen.
void restoreMainInterface(Screen* opened = nullptr);

// Counts the windows that need this. Screen calls it for them. Only a screen that stays open while it isn't
// shown, such as the one for the stories, has to call it by itself.
void holdMainInterfaceHidden(bool hidden);

// For Screen only.
bool isMainInterfaceHidden();
void followMainInterface(const Event& event);
