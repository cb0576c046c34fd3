#pragma once

#include "engine/node.h"

// A level in a corner of an item's icon, with a plus before it, in place of the last one of its kind. Level 0
// has none.
enum class Badge { Plain, Strengthened, Soul, Spirit };
void showBadge(Node& icon, Badge badge, std::int64_t level);
