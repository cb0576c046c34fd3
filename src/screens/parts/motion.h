#pragma once

#include "engine/widget.h"

// Makes a button grow while it is pressed. Both functions take the button's onTouch and leave its onTap free.
void growWhenPressed(Widget& button, float scale = 1.1f);
// Shows a picture on the button while it is pressed. If that picture doesn't exist, the button grows instead.
void g_AdjustSelecteImageToPress(Widget& button, const std::string& frame, float scale = 1.1f);

// Lets a window grow out of its centre: `popIn(layout())`.
inline constexpr double popInSeconds = 0.3;
void popIn(Node& window);

// Moves a picture up and down forever, each way in `seconds`. A picture that is already moving is left alone,
// so every redraw may call this.
void floatUpAndDown(Node& picture, float height = 15, double seconds = 2);
