#pragma once

#include "host/host.h"
#include "logic/items/reward.h"
#include "logic/runtime/network_ids.h"

// Tells the layer what a sweep, or its like, has brought.
inline void sendItemList(const std::vector<Reward>& items, int type = 0) {
    Message list(Network::MsgItemListNotify);
    list.int16(type).int16(std::ssize(items));
    for (const Reward& item : items) list.int32(item.item).int32(item.count).int16(item.bound);
    Host::current().deliver(list);
}
