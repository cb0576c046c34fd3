#pragma once

#include "value/numbers.h"
#include "value/run.h"

#include <map>

// What is for sale in the trade bank, as the core has decoded it.
struct TradeBankList {
    struct Entry {
        std::int64_t iid, sid, count;
        bool operator==(const Entry&) const = default;
    };
    std::vector<Entry> entries; // as they came
    std::int64_t version = 0;   // of the last one; a request for news sends it back
};
// By the kind of goods, a member of ItemProp; `Self` holds the player's own.
inline Run<std::map<int, TradeBankList>> gdTradeBankitemData;
// Price, currency, expiry and levels, by instance id and member of ItemProp.
inline Run<std::map<std::int64_t, Numbers>> gdTradeBankitemExData;

inline void g_trade_bank_item_addItem(int type, std::int64_t version, std::int64_t iid, std::int64_t sid,
                                      std::int64_t count) {
    TradeBankList& list = (*gdTradeBankitemData)[type];
    list.entries.push_back({iid, sid, count});
    list.version = version;
}
inline void g_trade_bank_item_clear(int type) { (*gdTradeBankitemData)[type] = {}; }

inline void g_trade_bank_item_ex_addItem(std::int64_t iid, int property, std::int64_t value) {
    (*gdTradeBankitemExData)[iid].set(property, value);
}
inline void g_trade_bank_item_ex_clear(std::int64_t iid) { (*gdTradeBankitemExData)[iid] = {}; }
