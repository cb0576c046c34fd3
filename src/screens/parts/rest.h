#pragma once

#include "engine/widget.h"

// Lets a widget take no touches for a moment. Call it when a tap suddenly means something dearer, such as
// buying instead of claiming, because the player may already be tapping again.
void letRest(Widget& widget, double seconds);

// Call it when an automatic run ends, with the button that starts it. If the run has ended by itself, the
// button rests for a second, because a tap that was still meant for this run would start the next one.
void restAfterRun(Button& button);
