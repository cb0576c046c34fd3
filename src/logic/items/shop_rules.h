#pragma once

#include <cstdint>
#include <string>

// Rules of the shops that the core asks. A shop is known by its id, which its screens call its tag.

int g_get_capital_prop_by_type(int currency); // the property that holds a currency's amount, or 0
bool g_is_special_shop(int shopID);
std::int64_t g_get_shopitem_maxcnt(int shopID, int sid);    // how many a player may buy
bool g_shopitem_is_buy_over(int shopID, int slot, int sid); // whether its daily slot is sold out
std::int64_t g_get_buy_maxvalue(int shopTag, int sid, int currencyProp, std::int64_t price); // at once
bool g_isNeedDiscount();                     // the mall and the secret store sell at half price
std::int64_t priceToday(std::int64_t price); // there: half of it, rounded up, while they do
std::string g_get_hot_goods_item_icon(int sid);
void g_use_item_open_shop_panel(const std::string& item); // using it leads to the shop

inline constexpr int potionPurchase = 207; // the function that sells the potion against a red name
