/*
 * Works out how much a player may buy, what it costs today and which property pays for it. The
 * purchase maximum combines what the purse allows with a limit that depends on the shop: some
 * shops count past purchases in event counters, shop 17 uses the limit records that the core
 * writes, and others have a fixed number or no limit beyond the purse.
 */
#include "logic/items/shop_rules.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_limits.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"
#include "value/find_row.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Pairs each currency's item property with the player property that holds the balance. A currency
// without a row here gives 0 in g_get_capital_prop_by_type.
constexpr struct {
    int item, property;
} currencies[] = {
    {ItemProp::Things_money, EntityProp::attr_money},
    {ItemProp::Things_gold, EntityProp::attr_gold},
    {ItemProp::Things_coupon, EntityProp::attr_coupon},
    {ItemProp::Things_nobind_money, EntityProp::attr_nobind_money},
    {ItemProp::Things_reputation, EntityProp::attr_prestige_value},
    {ItemProp::Things_achievement, EntityProp::attr_achievement_integral},
    {ItemProp::Things_magic_value, EntityProp::attr_magic_value},
    {ItemProp::Things_magicpower, EntityProp::attr_magic_power},
    {ItemProp::Things_neigongexp, EntityProp::attr_neigong_exp},
    {ItemProp::Things_guanzhiexp, EntityProp::attr_treasure_exp_guanzhi},
    {ItemProp::Things_bloodjadeexp, EntityProp::attr_treasure_exp_bloodjade},
    {ItemProp::Things_shieldexp, EntityProp::attr_treasure_exp_shield},
    {ItemProp::Things_dragonsoulexp, EntityProp::attr_treasure_exp_dragonsoul},
    {ItemProp::Things_fuwen_value, EntityProp::attr_fuwen_value},
    {ItemProp::Things_soul_power_cnt, EntityProp::attr_soul_power_cnt},
    {ItemProp::Things_stone_value, EntityProp::attr_stone_value},
    {ItemProp::Things_zhenqi, EntityProp::attr_zhenqi},
    {ItemProp::Things_score, EntityProp::attr_score},
};

std::int64_t affordable(int property, std::int64_t price) {
    // Also keeps the division below from dividing by zero.
    if (price <= 0) return 0;
    // A property that the hero data does not hold is replaced by attr_nobind_money, so the result
    // then depends on that balance.
    const bool known = !gdvorlen::get_data("hero", "prop_" + std::to_string(property)).isNothing();
    const std::int64_t purse = HeroData::getProp(known ? property : EntityProp::attr_nobind_money);
    return std::max<std::int64_t>(purse / price, 0);
}

// The counter belongs to the place of the goods in the shop's table, not to the item id, so the
// row's key is needed as well as its limit.
std::int64_t left(int shop, int sid) {
    const FoundRow goods = findRow(gdShops[shop]["items"], {{"sid", sid}});
    const int bought = boughtCounter(shop, static_cast<int>(goods.key.num()));
    return std::max<std::int64_t>(goods.row["limitcnt"].num() - eventCounter(bought).x, 0);
}

} // namespace

int g_get_capital_prop_by_type(int currency) {
    for (const auto& row : currencies)
        if (row.item == currency) return row.property;
    return 0;
}

bool g_is_special_shop(int shopID) { return gdShopname["龙城商店"] == shopID; }

std::int64_t g_get_shopitem_maxcnt(int shopID, int sid) {
    return findRow(gdShops[shopID]["items"], {{"sid", sid}}).row["maxcnt"].num();
}

bool g_shopitem_is_buy_over(int shopID, int slot, int sid) {
    // The counts of the six slots are consecutive properties, so slot 2 reads
    // attr_shop_curbuy_cnt1 + 2. Any other slot is reported as not sold out.
    if (slot < 0 || slot > 5) return false;
    return HeroData::getProp(EntityProp::attr_shop_curbuy_cnt1 + slot) >= g_get_shopitem_maxcnt(shopID, sid);
}

std::int64_t g_get_buy_maxvalue(int shopTag, int sid, int currencyProp, std::int64_t price) {
    const std::int64_t most = affordable(currencyProp, price);
    switch (shopTag) {
    case 5:
    case 8:
    case 9: {
        const std::int64_t remaining = left(shopTag, sid);
        // The smaller of the two, except that a used-up limit still gives 1 if the purse is not
        // the tighter bound: 8 left and money for 5 gives 5, 0 left and money for 5 gives 1.
        return remaining > most ? most : std::max<std::int64_t>(remaining, 1);
    }
    case 7:
        // Money plays no part here: the result is what remains of the limit, and at least 1.
        return std::max<std::int64_t>(left(shopTag, sid), 1);
    case 17: {
        const ShopLimit& limit = g_vip_shop_item_getItem(shopTag, sid);
        // A limit of 0 means unlimited, which is also what an item without a record gets. With a
        // limit of 10, 4 bought and money for 3, the result is 3. The clamp needs `most` not to be
        // negative, which affordable ensures.
        return limit.limitcnt ? std::clamp<std::int64_t>(limit.limitcnt - limit.buycnt, 0, most) : most;
    }
    case 20:
        return 99;
    case WorldProp::world_CheapGift:
        return 1;
    }
    return most;
}

bool g_isNeedDiscount() {
    // Both periods are tested against the same moment.
    const std::int64_t now = CommonFunc::getWorldTime();
    return isWithin(WorldProp::prop_world_doubleeleven, now) ||
           isWithin(WorldProp::prop_world_happynewyear_secreatstore, now);
}

// Adding 1 before the integer division rounds up: 5 becomes 3, and 4 becomes 2.
std::int64_t priceToday(std::int64_t price) { return g_isNeedDiscount() ? (price + 1) / 2 : price; }

std::string g_get_hot_goods_item_icon(int sid) {
    if (sid <= 14000) return "";
    // Items 14001 to 14003 get the pictures 0000 to 0002; a higher id shares 0000.
    return format("shop.hotgift.000%d", sid <= 14003 ? sid - 14001 : 0);
}

void g_use_item_open_shop_panel(const std::string& item) {
    Log::info("--->" + item);
    if (item != "zuizhongling") return;
    Log::info("--->qq>" + item);
    openScreen("ShopPanel", 4, 40132, 0, 0, "FuncHandler");
}
