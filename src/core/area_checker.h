/*
 * Declares a test for whether a map cell lies within the area that corners outline.
 */
#pragma once

#include "core/game_data.h"

#include <vector>

namespace AreaChecker {
bool isinAreaEx(const std::vector<GameData::Cell>& corners, int x, int y);
}
