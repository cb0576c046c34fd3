#pragma once

#include "engine/geometry.h"

#include <functional>

// Shows the current stage in a window until the player closes it. `step` moves the game on, the stage
// included, before each frame, and says whether it goes on. False when there is no display.
bool runWindow(const std::function<bool(double seconds)>& step);

// Scrolls the list at that place of the canvas, as a drag would; up when `notches` is positive.
void turnWheel(Point at, int notches);
