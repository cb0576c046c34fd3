#pragma once

#include "engine/node.h"

// Runs each move on the way to a screen: a step, and each tap and frame within it. The benchmark replaces
// this function to time the moves.
inline std::function<void(const Callback& move)> runStep = [](const Callback& move) { move(); };
