#pragma once

#include "core/networks.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network_ids.h"

// The costs of entering and sweeping an instance.
inline constexpr int instanceScroll = 51020, sweepToken = 51034, tokensOfSweep = 15;
inline int ingotsOfSweep(std::int64_t multiple) { return multiple == 3 ? 588 : multiple == 2 ? 198 : 0; }

// The request to enter an activity. `map` is only needed if the activity has several maps.
inline Message instanceRequest(std::int64_t event, std::int64_t map = 0) {
    return Message(Network::MsgInstanceFunctionRequest).int32(event).int32(1).int64(map).int64(0).int64(0);
}

inline void openShopForEntry(std::int64_t item = instanceScroll) {
    constexpr int tab = 3;
    openScreen("ShopPanel", tab, item);
}
