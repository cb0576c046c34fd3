#pragma once

#include "host/host.h"

// The window of a menu tag in the core's own frame, in place of the one that stood there. Nothing for a tag
// without a window.
Screen* showInMenuFrame(Host& host, int tag);
Screen& showInMenuFrame(Host& host, ScreenPtr window);
