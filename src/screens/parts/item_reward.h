#pragma once

#include "screens/parts/item_cell.h"

class Node;

// Shows the items that the player has just received.
void showItemReward(Node& parent, const std::vector<Reward>& items);
