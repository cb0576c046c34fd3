#pragma once

#include "engine/widget.h"

// A button that grows under the finger. Both take its onTouch, and leave its onTap alone.
void growWhenPressed(Widget& button, float scale = 1.1f);
// The same with a picture that shows on it meanwhile, in place of its own growth, where that picture exists.
void g_AdjustSelecteImageToPress(Widget& button, const std::string& frame, float scale = 1.1f);

// A window grows out of its middle: `popIn(layout())`.
inline constexpr double PopInSeconds = 0.3;
void popIn(Node& window);

// Up in so many seconds and down in as many, for ever. A picture that moves already is left alone: every
// redraw may ask.
void floatUpAndDown(Node& picture, float height = 15, double seconds = 2);
