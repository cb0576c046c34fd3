#pragma once

#include "engine/widget.h"
#include "logic/items/reward.h"

// An item without the frame of its quality, with its count and, when it is bound, a lock. It replaces what
// the slot held; false when there is no such item.
bool placeBareItem(Widget& slot, const Reward& item, float lockScale = 0.7f);
