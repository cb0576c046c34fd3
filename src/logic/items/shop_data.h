#pragma once

#include "value/run.h"
#include "value/value.h"

// The items that the player has sold and can buy back, oldest first. The core writes this list.
struct RepoItem {
    std::int64_t itemsid, itemiid, count, price;
    int isbind;
};
inline Run<std::vector<RepoItem>> gdRepoItemData;

inline void g_repo_item_clear() { gdRepoItemData->clear(); }
inline void g_repo_item_add(std::int64_t sid, std::int64_t iid, std::int64_t count, std::int64_t price,
                            int isbind) {
    gdRepoItemData->push_back({sid, iid, count, price, isbind});
}
void g_repo_item_remove(std::int64_t iid);
inline int g_repo_item_size() { return static_cast<int>(gdRepoItemData->size()); }
std::optional<RepoItem> g_repo_item_get(int index); // from 1

// Look-ups in the static shop tables. For an unknown shop they log an error and return nothing.
Value g_get_shop_data_id(const std::string& name);
Value g_get_shop_data(int shop);
std::int64_t g_get_shop_item_price_by_sid(std::int64_t sid, int buytype); // in any shop; 0 if none sells it

struct GuildShopItem {
    std::int64_t sid = 0, price = 0, level = 0;
};
int g_get_guild_shop_item_count();
GuildShopItem g_get_guild_shop_item_data(int index); // from 1

// The event id whose counter holds how often the player has bought the goods at this place of a shop's table.
// Places count from 1.
int boughtCounter(int shop, int place);

void requestShop(int shop); // the answer is MsgOpenShopResponse
