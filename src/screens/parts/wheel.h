#pragma once

#include "engine/widget.h"

// A wheel of eight slices round the middle of a widget, 1 to 8 clockwise from twelve o'clock. A tap right on
// the border of two picks none.
void onSliceTap(Widget& wheel, std::function<void(int slice)> picked);
