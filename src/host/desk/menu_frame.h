#pragma once

#include "host/host.h"

// A window of the window menu in the core's own frame, in place of the one that stood there.
Screen* showInMenuFrame(Host& host, ScreenPtr window);
