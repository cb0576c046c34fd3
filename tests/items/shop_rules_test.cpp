/*
 * Checks the arithmetic behind the number keyboard and the sold-out state. The shop tables are
 * replaced by small ones, while money and purchase counts are written straight into the stores
 * that the rules read, so state carries over from one check to the next.
 */
#include "game.h"

#include "logic/items/shop_limits.h"
#include "logic/items/shop_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "value/text.h"

TEST_CASE("the quantity keyboard allows as many as the shop's limit and the player's money permit") {
    const Game game;
    // The item under test, 8, is the second entry, so its limit and its counter must be found by
    // position.
    const char* goods = "items = { { sid = 7, limitcnt = 3 }, { sid = 8, limitcnt = 3, maxcnt = 2 } }";
    const Rows shops("gdShops", format("[5] = { %s }, [7] = { %s }", goods, goods));
    // The smaller of limit and money wins: shop 17 with 2 of 10 bought leaves 8, but 50 gold at 10
    // each pays for 5. Shop 5 still allows 1 when its limit is used up, shop 17 allows 0. Shops 7
    // and 20 ignore the gold, and a price of 0 or less gives 0.
    const struct {
        int shop, gold, price, bought, most;
    } cases[] = {
        {1, -50, 10, 0, 0}, {17, -50, 10, 2, 0}, {5, 100, 10, 0, 3},  {5, 10, 10, 1, 1},  {5, 100, 10, 3, 1},
        {5, 100, 10, 9, 1}, {5, 100, 0, 0, 0},   {7, 0, 10, 1, 2},    {7, 0, 10, 9, 1},   {17, 50, 10, 8, 2},
        {17, 50, 10, 2, 5}, {17, 50, 10, 10, 0}, {17, 50, 10, 12, 0}, {20, 0, 10, 0, 99}, {1, 100, 30, 0, 3},
        {1, 100, 0, 0, 0},  {1, 100, -5, 0, 0},
    };
    for (const auto& sample : cases) {
        CAPTURE(sample.shop);
        CAPTURE(sample.bought);
        HeroData::setProp(EntityProp::attr_gold, sample.gold);
        gdvorlen::set_sub_data("activity", "ex_data_list", EID::buylmtbegin + sample.shop * 100 + 2,
                               "ex_data_x", sample.bought);
        g_vip_shop_item_addItem(17, 8, 0, 10, sample.bought);
        CHECK(g_get_buy_maxvalue(sample.shop, 8, EntityProp::attr_gold, sample.price) == sample.most);
    }
    g_vip_shop_item_addItem(17, 8, 0, 0, 3); // without a limit
    // The last sample left 100 gold, enough for 20 at 5 each.
    CHECK(g_get_buy_maxvalue(17, 8, EntityProp::attr_gold, 5) == 20);
    HeroData::setProp(EntityProp::attr_nobind_money, 60);
    CHECK(g_get_buy_maxvalue(1, 8, EntityProp::attr_gold, 10) == 10);
    // A currency without a value is counted from attr_nobind_money: 60 / 10 = 6.
    CHECK(g_get_buy_maxvalue(1, 8, EntityProp::attr_market_state, 10) == 6); // this currency was never set

    HeroData::setProp(EntityProp::attr_shop_curbuy_cnt1, 1);
    CHECK_FALSE(g_shopitem_is_buy_over(5, 0, 8));
    // Two purchases reach the item's maxcnt of 2.
    HeroData::setProp(EntityProp::attr_shop_curbuy_cnt1, 2);
    CHECK(g_shopitem_is_buy_over(5, 0, 8));
    CHECK_FALSE(g_shopitem_is_buy_over(5, 6, 8));
}
