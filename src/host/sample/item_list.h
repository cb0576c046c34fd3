#pragma once

#include "host/host.h"
#include "logic/items/reward.h"
#include "logic/runtime/network_ids.h"

// Sends the layer the list of items that a sweep or a similar action has brought.
inline void sendItemList(const std::vector<Reward>& items, int type = 0) {
    Message list(Network::MsgItemListNotify);
    list.int16(type).int16(std::ssize(items));
    for (const Reward& item : items) list.int32(item.item).int32(item.count).int16(item.bound);
    Host::current().deliver(list);
}
