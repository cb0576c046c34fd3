#pragma once

#include "logic/runtime/screen.h"

// Closes a screen after 0.2 s, then calls `closed`. Until then the screen swallows taps without acting on
// them, so the player can't confirm twice. Further calls do nothing.
void closeSoon(Screen& screen, Callback closed = {});
bool isClosing(const Screen& screen);
