#pragma once

#include "host/host.h"

// Shows a window in the core's own frame, in place of the window that was there. Most windows draw a head of
// their own over that of the frame; the others need a title.
Screen* showInMenuFrame(Host& host, ScreenPtr window, const std::string& title = "");
