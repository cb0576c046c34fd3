#pragma once

#include "engine/widget.h"
#include "logic/items/reward.h"

// Puts an item into a slot of a layout, and its tip under the player's finger. An item that has no icon
// leaves the slot as it is.
void showItem(Widget& slot, const Reward& reward);

// An icon in the middle of a board, as large as the board allows, above what else is on it.
Node& placeIcon(Widget& board, NodePtr icon);
