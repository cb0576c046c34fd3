#pragma once

#include "engine/geometry.h"

#include <functional>

// Shows the current stage in a window until the player closes it. `step` advances the game and the stage
// before each frame, and returns whether to continue. Returns false if there is no display.
bool runWindow(const std::function<bool(double seconds)>& step);

// Scrolls the list at this point of the canvas as a drag would. Positive `notches` scroll up.
void turnWheel(Point at, int notches);
