#pragma once

#include <functional>

// Shows the current stage in a window until the player closes it. `step` moves the game on, the stage
// included, before each frame. False when there is no display.
bool runWindow(const std::function<void(double seconds)>& step);
