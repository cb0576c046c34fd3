#pragma once

#include "logic/runtime/screen.h"

// The router does not know "FloatPanel", because the core builds this dialog itself. Value 2 of "ui_open" is
// its kind, value 3 its text. The stand-in uses the layer's dialog.
Screen* openCoreDialog(Node& parent);
