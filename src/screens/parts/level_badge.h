#pragma once

#include "engine/node.h"

// Shows a level such as "+7" in a corner of an item's icon, in place of the previous badge of the same kind.
// Level 0 shows nothing.
enum class Badge { Plain, Strengthened, Soul, Spirit };
void showBadge(Node& icon, Badge badge, std::int64_t level);
