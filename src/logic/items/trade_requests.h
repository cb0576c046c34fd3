#pragma once

#include "value/run.h"

#include <string>

// Pending requests of other players to trade face to face, oldest first.
struct TradeRequest {
    std::int32_t targeteid = 0; // the player's entity
    std::string targetname;
};
inline Run<std::vector<TradeRequest>> gdTradeRequestData;

inline void g_trade_request_data_add(std::int32_t targeteid, const std::string& targetname) {
    gdTradeRequestData->push_back({targeteid, targetname});
}
inline std::size_t g_trade_request_data_size() { return gdTradeRequestData->size(); }
// Indexes start at 1. Beyond the end, the result is an empty request.
inline TradeRequest g_trade_request_data_get(std::size_t index) {
    return index >= 1 && index <= gdTradeRequestData->size() ? (*gdTradeRequestData)[index - 1]
                                                             : TradeRequest();
}
inline void g_trade_request_data_clear() { gdTradeRequestData->clear(); }
