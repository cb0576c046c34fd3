#pragma once

#include "value/numbers.h"
#include "value/run.h"

#include <map>

// What is for sale in the trade bank, as decoded by the core.
struct TradeBankList {
    struct Entry {
        std::int64_t iid, sid, count;
        bool operator==(const Entry&) const = default;
    };
    std::vector<Entry> entries; // in the order in which they arrived
    std::int64_t version = 0;   // of the last entry; the next request for this list carries it
};
// Keyed by the kind of goods, a member of ItemProp. `Self` holds the player's own goods.
inline Run<std::map<int, TradeBankList>> gdTradeBankitemData;
// Price, currency, expiry and levels of the goods, keyed by instance id and then by a member of ItemProp.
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
