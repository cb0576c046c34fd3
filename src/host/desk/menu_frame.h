#pragma once

#include "host/host.h"

// Shows a window in the core's own frame and closes the previous one. Most windows draw their own title over
// the frame's; the others need `title`.
Screen* showInMenuFrame(Host& host, ScreenPtr window, const std::string& title = "");
