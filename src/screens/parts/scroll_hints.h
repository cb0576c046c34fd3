#pragma once

#include "engine/widget.h"

// Two bobbing arrows at the ends of a list, above and below it or at its sides, tell that it goes on there.
// The list and the arrows are of one layout. They follow the player's scrolling; call what is returned after
// code has filled or scrolled the list.
Callback showScrollHints(ScrollView& list, Widget& towardsStart, Widget& towardsEnd);
