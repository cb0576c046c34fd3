#pragma once

#include "engine/node.h"

// Whoever times a way is handed each of its moves, and makes it: a step, and within that each tap and frame.
inline std::function<void(const Callback& move)> makeMove = [](const Callback& move) { move(); };
