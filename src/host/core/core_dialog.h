#pragma once

#include "logic/runtime/screen.h"

// "FloatPanel" has no route: the core builds that dialog itself, of the kind in value 2 of "ui_open" and with
// the text in value 3. The stand-in borrows the layer's.
Screen* openCoreDialog(Node& parent);
