#pragma once

#include "value/run.h"

#include <map>

// Purchase limits, by shop and item id. The core writes them.
struct ShopLimit {
    int viplimit = 0; // the VIP level that a buyer needs
    int limitcnt = 0, buycnt = 0;
};
inline Run<std::map<int, std::map<int, ShopLimit>>> gdVipShopItemData;

inline ShopLimit& g_vip_shop_item_getItem(int shop, int item) { return (*gdVipShopItemData)[shop][item]; }
inline const std::map<int, ShopLimit>& g_vip_shop_item_getItemId(int shop) {
    return (*gdVipShopItemData)[shop];
}
// Counts the records as if their keys were 1, 2, 3 and so on. The keys are item ids, so this is usually 0.
inline int g_vip_shop_item_getShopSize(int shop) {
    int size = 0;
    while (g_vip_shop_item_getItemId(shop).contains(size + 1)) ++size;
    return size;
}
inline void g_vip_shop_item_clear(int shop, int item) { g_vip_shop_item_getItem(shop, item) = {}; }
inline void g_vip_shop_item_addItem(int shop, int item, int viplimit, int limitcnt, int buycnt) {
    g_vip_shop_item_getItem(shop, item) = {viplimit, limitcnt, buycnt};
}
