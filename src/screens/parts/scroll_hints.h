#pragma once

#include "engine/widget.h"

// Two bobbing arrows, above and below a list or at its sides, show that the list goes on in that direction.
// The list and the arrows must belong to the same layout. The arrows follow the player's scrolling; call the
// returned function after code has filled or scrolled the list.
Callback showScrollHints(ScrollView& list, Widget& towardsStart, Widget& towardsEnd);
