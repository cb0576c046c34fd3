#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

// Ten gears take gems, in the order in which they open. Socket i of each takes gems of type i.
inline constexpr int GemGears = 10, GemSockets = 6;
int gemPosition(int gear, int socket);

bool takesGems(int gear);     // as it is drawn and marked: a rebirth outweighs any level
bool canChooseGear(int gear); // on a tap: where no rebirth is asked for, the level alone counts

ItemPtr bestBagGem(int type);  // the first in the bag of the highest level
bool canImproveGear(int gear); // a gem in the bag fills a socket, or beats the one in it

std::vector<ItemPtr> inlaidGems();
std::vector<Value> inlaidGemAttributes(int job);

// The gems in the slots of refining, by instance id: a stack stands here once for each. Only the client has
// taken them from their stacks.
inline Run<std::vector<std::int64_t>> special_in_HC_left_pos_item_iid;
void returnRefiningGems();
