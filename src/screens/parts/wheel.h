#pragma once

#include "engine/widget.h"

// Treats a widget as a wheel of eight slices, numbered 1 to 8 clockwise from twelve o'clock. A tap exactly on
// the border between two slices is ignored.
void onSliceTap(Widget& wheel, std::function<void(int slice)> picked);
