/*
 * Keeps the buy-back list in order of sale and looks up goods in the static shop tables. The guild
 * shop is found by name, which gives an id, and then by that id, anew at each call. A shop request
 * carries the version of the goods list already held.
 */
#include "logic/items/shop_data.h"

#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/items/shop_goods.h"
#include "logic/runtime/network.h"
#include "logic/runtime/startup.h"
#include "logic/tables/static_data.h"

#include <algorithm>

namespace {

const StartupStep loaded("script/shop_data_fun");

Value guildShop() { return g_get_shop_data(static_cast<int>(g_get_shop_data_id("行会商店").num())); }

} // namespace

void g_repo_item_remove(std::int64_t iid) {
    // An instance id that is not in the list changes nothing.
    const auto entry = std::ranges::find(*gdRepoItemData, iid, &RepoItem::itemiid);
    if (entry != gdRepoItemData->end()) gdRepoItemData->erase(entry);
}

std::optional<RepoItem> g_repo_item_get(int index) {
    if (index < 1 || index > g_repo_item_size()) return {};
    return (*gdRepoItemData)[index - 1];
}

Value g_get_shop_data_id(const std::string& name) {
    Value shop = gdShopname[name];
    if (shop.isNothing()) Log::error("g_get_shop_data, unknown shopName:" + name);
    return shop;
}

Value g_get_shop_data(int shop) { return rowOrError(gdShops, shop, "g_get_shop_data, unknown shopID:"); }

std::int64_t g_get_shop_item_price_by_sid(std::int64_t sid, int buytype) {
    // The first match in key order wins, even if a later shop sells the item for less; goods
    // without a price are passed over.
    for (const Key& shop : gdShops.value().keys())
        for (const Value& goods : gdShops[shop]["items"].list())
            if (goods["sid"] == sid && goods["buytype"] == buytype && goods["price"])
                return goods["price"]["new"].num();
    return 0;
}

int g_get_guild_shop_item_count() { return static_cast<int>(guildShop()["itemcnt"].num()); }

GuildShopItem g_get_guild_shop_item_data(int index) {
    const Value goods = guildShop()["items"][index];
    if (!goods["price"]) return {};
    return {goods["sid"].num(), goods["price"]["new"].num(), goods["level"].num()};
}

// Each shop has a block of 100 ids: place 3 of shop 5 is buylmtbegin + 503. A place above 99 would
// fall into the next shop's block.
int boughtCounter(int shop, int place) { return EID::buylmtbegin + shop * 100 + place; }

void requestShop(int shop) {
    sendRequest(Message(Network::MsgOpenShopRequest).int32(shop).int32(g_shop_item_getVision(shop)));
}
