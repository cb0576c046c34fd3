/*
 * Checks the rules behind gem marks, purchase limits, bag slots, potions, spirit experience and
 * looks by calling their functions directly, without opening a screen. Each case first fills the
 * tables that the rule reads, then sets the hero's properties, counters or items, and compares the
 * result. Several cases change one value at a time and call the same function again, so later
 * checks depend on the state left by earlier ones.
 */
#include "game.h"
#include "host/bag.h"
#include "logic/hero_data.h"
#include "logic/item_rules.h"
#include "logic/shop_limits.h"
#include "logic/shop_rules.h"
#include "logic/store.h"
#include "logic/useritem_fun.h"
#include "value/text.h"

namespace {

void count(int event, int x) { gdvorlen::set_sub_data("activity", "ex_data_list", event, "ex_data_x", x); }

} // namespace

TEST_CASE("a gem is marked when it fills or beats a slot of an open piece") {
    const Game game;
    const Rows gems("gdItems",
                    "[201] = { cate = 4, type = 1, level = 2 }, [202] = { cate = 4, type = 1, level = 3 },"
                    "[203] = { cate = 4, type = 3, level = 1 }, [204] = { cate = 5, type = 3, level = 9 }");
    // At level 60 without a rebirth the first row's 1050 isn't reached, and with one rebirth it
    // is. The second row also needs a zzzl count of 4. The third needs nothing, yet doesn't help
    // while the first is closed.
    const Rows groups("gdGemStoneData",
                      "{ level = 1050, zzzl = 0 }, { level = 1050, zzzl = 4 }, { level = 0, zzzl = 0 }");
    HeroData::setLevel(60);
    g_user_item_clear();
    placeItem({ItemPosition::Weapon_stone_begin, 201});
    placeItem({ItemProp::Player_Bag_Start, 202});
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(203)); // the first piece is closed, and no later one counts
    CHECK_FALSE(g_is_stone_up_part());

    HeroData::setProp(EntityProp::attr_reborn, 1);
    // Gem 203 has another type than the 201 in place, so it fills a free slot. Gem 202 has the
    // type of 201 but level 3 against 2, so it beats it.
    CHECK(g_is_add_bag_stone_up_flag_png(203));
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(204)); // no gem
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(201)); // no better than the one in place
    CHECK(g_is_add_bag_stone_up_flag_png(202));
    CHECK(g_is_stone_up_part());
    // From here the scan looks at the second row, which stays closed until the count reaches its
    // 4.
    gemScan->group = 2;
    CHECK_FALSE(g_is_stone_up_part());
    count(EID::zzzl, 4);
    CHECK(g_is_stone_up_part());
    CHECK(g_is_add_bag_stone_up_flag_png(201)); // the second piece has room
}

TEST_CASE("the quantity keyboard offers what the shop and the purse allow") {
    const Game game;
    const char* goods = "items = { { sid = 7, limitcnt = 3 }, { sid = 8, limitcnt = 3, maxcnt = 2 } }";
    const Rows shops("gdShops", format("[5] = { %s }, [7] = { %s }", goods, goods));
    // Shop 5 takes the smaller of what is left and what the gold buys: with 1 of 3 bought and 10
    // gold at a price of 10, that is 1. A used-up limit still gives 1 there, but 0 in shop 17,
    // where 10 - 8 leaves 2 and 50 / 10 caps the rest at 5. Shops 7 and 20 give a quantity even
    // without gold. In shops 5 and 1 a price of zero gives 0, as does a negative one in shop 1.
    const struct {
        int shop, gold, price, bought, most;
    } cases[] = {
        {5, 100, 10, 0, 3},  {5, 10, 10, 1, 1},  {5, 100, 10, 3, 1}, {5, 100, 10, 9, 1}, {5, 100, 0, 0, 0},
        {7, 0, 10, 1, 2},    {7, 0, 10, 9, 1},   {17, 50, 10, 8, 2}, {17, 50, 10, 2, 5}, {17, 50, 10, 10, 0},
        {17, 50, 10, 12, 0}, {20, 0, 10, 0, 99}, {1, 100, 30, 0, 3}, {1, 100, 0, 0, 0},  {1, 100, -5, 0, 0},
    };
    for (const auto& sample : cases) {
        CAPTURE(sample.shop);
        CAPTURE(sample.bought);
        HeroData::setProp(EntityProp::attr_gold, sample.gold);
        // Item 8 stands second in goods, hence the 2: for shop 5 the counter is buylmtbegin + 502.
        // The next line also hands the count to the list of shop 17, with a limit of 10.
        count(EID::buylmtbegin + sample.shop * 100 + 2, sample.bought);
        g_vip_shop_item_addItem(17, 8, 0, 10, sample.bought);
        CHECK(g_get_buy_maxvalue(sample.shop, 8, EntityProp::attr_gold, sample.price) == sample.most);
    }
    HeroData::setProp(EntityProp::attr_nobind_money, 60);
    // The last sample left 100 gold, which buys 10. The unset currency falls back on the 60 of
    // attr_nobind_money.
    CHECK(g_get_buy_maxvalue(1, 8, EntityProp::attr_gold, 10) == 10);
    CHECK(g_get_buy_maxvalue(1, 8, EntityProp::attr_score, 10) == 6); // a currency that was never set

    HeroData::setProp(EntityProp::attr_shop_curbuy_cnt1, 1);
    CHECK_FALSE(g_shopitem_is_buy_over(5, 0, 8));
    HeroData::setProp(EntityProp::attr_shop_curbuy_cnt1, 2);
    CHECK(g_shopitem_is_buy_over(5, 0, 8));
    CHECK_FALSE(g_shopitem_is_buy_over(5, 6, 8));
}

TEST_CASE("unlocking bag slots adds up from the first locked one") {
    const Game game;
    const Rows slots("gdUnlockBagSlotData",
                     "[6] = { reqgold = 10, unlocktime = 5 }, [7] = { reqgold = 20, unlocktime = 8 }");
    HeroData::setProp(EntityProp::attr_bagslot, 95);
    HeroData::setProp(EntityProp::attr_bagslot_unlock_time, 12);
    // Slots 96 and 97 use rows 6 and 7, so the gold is 10 + 20. The 12 minutes still running stand
    // in for row 6's 5, and row 7 adds 8. The result is in seconds.
    CHECK(g_get_bag_unlock_total_time(97) == BagUnlock{30, (12 + 8) * 60});
    CHECK(g_get_bag_unlock_total_time(95) == BagUnlock{0, 12 * 60});
}

TEST_CASE("only another luck potion or experience scroll than the lasting one asks first") {
    const Game game;
    const Rows potions("gdItems",
                       "[60001] = { datax = 31 }, [60002] = { datax = 32 },"
                       "[50125] = { datax = 33 }, [50129] = { datax = 34 }, [50127] = { datax = 35 }");
    const Rows genes(
        "gdGenes",
        "[31] = { groupid = 70102, data = { x = 3 } }, [32] = { groupid = 70103, data = { x = 5 } },"
        "[33] = { groupid = 100025, data = { x = 1.5 } }, [34] = { groupid = 100025, data = { x = 2 } },"
        "[40] = { groupid = 1, data = { x = 9 } }");
    // A lasting buff of an unrelated group must not lead to a question.
    HeroData::updateBuff(40, 60, 0);
    CHECK_FALSE(g_xingyun_isneedcover(60001));
    HeroData::updateBuff(31, 60, 0);
    CHECK_FALSE(g_xingyun_isneedcover(60001));
    CHECK(g_xingyun_isneedcover(60002));
    CHECK_FALSE(g_xingyun_isneedcover(51009));

    CHECK_FALSE(g_jyjz_isneedcover(50129));
    HeroData::updateBuff(33, 60, 0);
    CHECK_FALSE(g_jyjz_isneedcover(50125));
    CHECK(g_jyjz_isneedcover(50129));
    CHECK_FALSE(g_jyjz_isneedcover(50127)); // it gives no rate
}

TEST_CASE("a material gives its own spirit experience and that of its levels") {
    Game game;
    game.load("gdAddSpiritData = { [2] = { [3] = { spiritexp = 100, { reqexp = 10 }, { reqexp = 20 }, { "
              "reqexp = 40 } } } }");
    const int material =
        placeItem({1, 7, 1, {{ItemProp::Item_SpiritLevel, 2}, {ItemProp::Item_SpiritExp, 5}}})->idx;
    // The sum is 5 of its own, 100 from the row and 10 + 20 for its two levels. Passing level 3 to
    // the next function adds the third level's 40. The last call finds no row for 2, 2 and gives
    // 0.
    CHECK(g_get_equip_fuling_exp(material, 2, 3) == 135);
    CHECK(g_get_equip_fuling_exp_Holy(material, 2, 3, 3) == 175);
    CHECK(g_get_equip_fuling_exp(material, 2, 2) == 0);
}

TEST_CASE("a look gives the attributes of the player's job, a fashion before a weapon's look") {
    Game game;
    const std::string rows =
        "{ {}, { data = 50 }, {}, {}, { min = 3, max = 4 }, {}, { min = 5 }, { max = 6 } }";
    // Looks are found by the item's name. Item 7 matches a weapon's look without attributes and a
    // fashion with them, so it gets values only if the fashion goes first. Item 9 has no row in
    // gdItems and gets zeros, although 9 is a key among the fashions.
    game.load("gdItems = { [7] = { name = 'dragon' }, [8] = { name = 'crane' } }"
              "gdHuanwuModel = { [3] = { name = 'dragon' }, [4] = { name = 'crane' } }"
              "gdHuanwuAttribute = { [3] = { { attrs = {} } }, [4] = { { attrs = " +
              rows +
              " } } }"
              "gdFashionModel = { [9] = { name = 'dragon' } } gdFashionAttribute = { [9] = { { attrs = " +
              rows + " } } }");
    HeroData::setJob(2);
    for (const int item : {7, 8}) {
        const LookAttributes look = g_get_model_attribute_data(item);
        CHECK(look.life.data == 50);
        CHECK(look.attack.max == 4);
        CHECK(look.magicDefence.min == 5);
        CHECK(look.physicalDefence.max == 6);
    }
    CHECK(g_get_model_attribute_data(9).life.data == 0);
}
