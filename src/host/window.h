#pragma once

#include <functional>

// Shows the current stage in a window until the player closes it. `step` moves the game on, the stage
// included, before each frame. Returns non-zero, and says what to do instead, when there is no display.
int runWindow(const std::function<void(double seconds)>& step);
