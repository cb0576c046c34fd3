#pragma once

#include "engine/widget.h"

// Two bobbing arrows at the ends of a list tell that it goes on there. The list and the arrows are of one
// layout.
void showScrollHints(ScrollView& list, Widget& towardsStart, Widget& towardsEnd);
