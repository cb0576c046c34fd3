#pragma once

#include "engine/widget.h"
#include "logic/items/reward.h"

// Replaces a slot's content with an item without its quality frame, with its count and, when it is bound, a
// lock. Returns false and leaves the slot empty when there is no such item.
bool placeBareItem(Widget& slot, const Reward& item, float lockScale = 0.7f);
