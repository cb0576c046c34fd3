#pragma once

#include <cstdint>
#include <string>

// Shop rules that the core calls. A shop's id is called its tag in the shop screens.

int g_get_capital_prop_by_type(int currency); // the player property that holds a currency, or 0
bool g_is_special_shop(int shopID);
std::int64_t g_get_shopitem_maxcnt(int shopID, int sid);    // how many a player may buy
bool g_shopitem_is_buy_over(int shopID, int slot, int sid); // whether the player has reached that limit
// How many the player can buy in one purchase.
std::int64_t g_get_buy_maxvalue(int shopTag, int sid, int currencyProp, std::int64_t price);
bool g_isNeedDiscount();                     // whether the mall and the secret store sell at half price now
std::int64_t priceToday(std::int64_t price); // the price in those two: during the discount half, rounded up
std::string g_get_hot_goods_item_icon(int sid);
void g_use_item_open_shop_panel(const std::string& item); // called when an item that opens the shop is used

inline constexpr int potionPurchase = 207; // id of the function that sells the PK potion
