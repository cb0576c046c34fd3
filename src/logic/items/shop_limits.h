#pragma once

#include "value/run.h"

#include <map>

// How often an item may be bought in a shop that limits it, by shop and item. The core writes it.
struct ShopLimit {
    int viplimit = 0; // the VIP level that a buyer needs
    int limitcnt = 0, buycnt = 0;
};
inline Run<std::map<int, std::map<int, ShopLimit>>> gdVipShopItemData;

inline ShopLimit& g_vip_shop_item_getItem(int shop, int item) { return (*gdVipShopItemData)[shop][item]; }
inline const std::map<int, ShopLimit>& g_vip_shop_item_getItemId(int shop) {
    return (*gdVipShopItemData)[shop];
}
// The records are counted as a list from 1, though their keys are item ids.
inline int g_vip_shop_item_getShopSize(int shop) {
    int size = 0;
    while (g_vip_shop_item_getItemId(shop).contains(size + 1)) ++size;
    return size;
}
inline void g_vip_shop_item_clear(int shop, int item) { g_vip_shop_item_getItem(shop, item) = {}; }
inline void g_vip_shop_item_addItem(int shop, int item, int viplimit, int limitcnt, int buycnt) {
    g_vip_shop_item_getItem(shop, item) = {viplimit, limitcnt, buycnt};
}
