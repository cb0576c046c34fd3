#pragma once

#include "logic/runtime/screen.h"

// Closes a screen 0.2 s from now, and then calls `closed`. Meanwhile it swallows taps and does nothing with
// them, so its OK can't be given twice. Only the first call counts.
void closeSoon(Screen& screen, Callback closed = {});
bool isClosing(const Screen& screen);
