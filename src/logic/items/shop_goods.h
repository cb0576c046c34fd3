#pragma once

#include "value/run.h"

#include <map>

// What each shop sells, as last reported by the server. Each request for a shop carries the version that the
// client already has.
struct ShopGoods {
    std::int64_t sid = 0, newPrice = 0, oldPrice = 0;
    int isBind = 0;
    int buytype = 0; // 4 coupons, 8 points, else ingots
};
struct ShopList {
    std::int64_t version = 0; // 0: the client has no list yet
    std::vector<ShopGoods> goods{};
};
inline Run<std::map<int, ShopList>> gdShopItemData;

inline void g_shop_item_clear(int shop) { (*gdShopItemData)[shop] = {}; }
inline void g_shop_item_setVision(int shop, std::int64_t version) {
    (*gdShopItemData)[shop].version = version;
}
inline void g_shop_item_resetVipVision() { g_shop_item_setVision(17, 0); }
inline std::int64_t g_shop_item_getVision(int shop) { return (*gdShopItemData)[shop].version; }
inline void g_shop_item_addItem(int shop, std::int64_t sid, std::int64_t newPrice, std::int64_t oldPrice,
                                int isBind, int buytype) {
    (*gdShopItemData)[shop].goods.push_back({sid, newPrice, oldPrice, isBind, buytype});
}
inline int g_shop_item_getShopSize(int shop) {
    return static_cast<int>((*gdShopItemData)[shop].goods.size());
}
// Places count from 1. Beyond the end, the result has no sid.
inline ShopGoods g_shop_item_getItem(int shop, int place) {
    return place >= 1 && place <= g_shop_item_getShopSize(shop) ? (*gdShopItemData)[shop].goods[place - 1]
                                                                : ShopGoods{};
}
