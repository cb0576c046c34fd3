#pragma once

#include "engine/widget.h"

// Lets a widget take no touches for a moment. Call it when a tap suddenly means something dearer, such as
// buying instead of claiming, because the player may already be tapping again.
void letRest(Widget& widget, double seconds);
