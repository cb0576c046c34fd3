/*
 * Checks separate rules about items: prices, names, warnings, experience, attributes, selling,
 * sorting and where scrolls work. Most cases replace a game table with a few rows, set the role's
 * state and compare the answer with a sum that can be done by hand. The rules read the tables and
 * the role at the time of the call, so several cases change one of them midway and ask again.
 */
#include "game.h"

#include "host/sample/bag.h"
#include "logic/client/user_data.h"
#include "logic/items/item_rules.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"

#include <algorithm>

TEST_CASE("the price of unlocking a bag slot includes all locked slots before it") {
    Game game;
    game.load(
        "gdUnlockBagSlotData = { [6] = { reqgold = 10, unlocktime = 5 }, [7] = { reqgold = 20, unlocktime = "
        "8 } }");
    HeroData::setProp(EntityProp::attr_bagslot, 95);
    HeroData::setProp(EntityProp::attr_bagslot_unlock_time, 12);
    // Slots 96 and 97 use rows 6 and 7, so the gold is 10 + 20. For the first locked slot the 12
    // minutes still left replace the 5 in its row, and the 8 of the next slot are added. The
    // result is in seconds.
    CHECK(g_get_bag_unlock_total_time(97) == BagUnlock{30, (12 + 8) * 60});
    CHECK(g_get_bag_unlock_total_time(95) == BagUnlock{0, 12 * 60});
    // This number doesn't fit in 32 bits. The price must still come from row 6 alone, not from a
    // walk over billions of slots.
    HeroData::setProp(EntityProp::attr_bagslot, -9'000'000'000); // from a broken server
    CHECK(g_get_bag_unlock_total_time(96).gold == 10);
}

TEST_CASE("only the ten equipment slots have a name") {
    // 1 and 10 are the ends of the range, 0 and 11 their neighbours outside it.
    for (const int slot : {0, 1, 10, 11})
        CHECK(g_get_Item_Position(slot).has_value() == (slot == 1 || slot == 10));
}

TEST_CASE("using a luck potion or an experience scroll asks first only if a different one is active") {
    const Game game;
    const Rows potions("gdItems",
                       "[60001] = { datax = 31 }, [60002] = { datax = 32 },"
                       "[50125] = { datax = 33 }, [50129] = { datax = 34 }, [50127] = { datax = 35 }");
    // A potion's datax names its row here. The luck potions lead to two different groups, while
    // the experience scrolls 50125 and 50129 share one group and differ by their rate x.
    const Rows genes(
        "gdGenes",
        "[31] = { groupid = 70102, data = { x = 3 } }, [32] = { groupid = 70103, data = { x = 5 } },"
        "[33] = { groupid = 100025, data = { x = 1.5 } }, [34] = { groupid = 100025, data = { x = 2 } },"
        "[40] = { groupid = 1, data = { x = 9 } }");
    // A running buff of an unrelated group must not cause a question.
    HeroData::updateBuff(40, 60, 0);
    CHECK_FALSE(g_xingyun_isneedcover(60001));
    HeroData::updateBuff(31, 60, 0);
    CHECK_FALSE(g_xingyun_isneedcover(60001));
    CHECK(g_xingyun_isneedcover(60002));
    CHECK_FALSE(g_xingyun_isneedcover(51009));

    CHECK_FALSE(g_jyjz_isneedcover(50129));
    HeroData::updateBuff(33, 60, 0);
    CHECK_FALSE(g_jyjz_isneedcover(50125));
    // The running buff has rate 1.5 and this scroll has 2, so the player would replace one with
    // the other.
    CHECK(g_jyjz_isneedcover(50129));
    CHECK_FALSE(g_jyjz_isneedcover(50127)); // its buff has no experience rate
    // Now row 35 exists with a rate of 0. That counts as a rate, and it differs from 1.5, so the
    // same scroll asks first.
    const Rows idle("gdGenes",
                    "[33] = { groupid = 100025, data = { x = 1.5 } }, [35] = { data = { x = 0 } }");
    CHECK(g_jyjz_isneedcover(50127));
}

TEST_CASE("a material's spirit experience includes that of the levels it has reached") {
    Game game;
    game.load("gdAddSpiritData = { [2] = { [3] = { spiritexp = 100, { reqexp = 10 }, { reqexp = 20 }, { "
              "reqexp = 40 } } } }");
    const int material =
        placeItem({1, 7, 1, {{ItemProp::Item_SpiritLevel, 2}, {ItemProp::Item_SpiritExp, 5}}})->idx;
    // 100 is the base for these two keys, 10 + 20 covers the two levels reached, and 5 is the
    // experience already held: 135.
    CHECK(g_get_equip_fuling_exp(material, 2, 3) == 135);
    // The last argument, 3, is used as the level instead of the item's own 2, which adds the third
    // step of 40.
    CHECK(g_get_equip_fuling_exp_Holy(material, 2, 3, 3) == 175);
    // There is no row for 2 and 2, so the material is worth nothing, not even its own 5.
    CHECK(g_get_equip_fuling_exp(material, 2, 2) == 0);
}

TEST_CASE("a look has the attributes for the player's job, a fashion's before those of a weapon look") {
    Game game;
    const std::string rows =
        "{ {}, { data = 50 }, {}, {}, { min = 3, max = 4 }, {}, { min = 5 }, { max = 6 } }";
    // 'dragon' is both a weapon look with empty attributes and fashion 9 with full ones, so a
    // wrong order of search would give zeros. 'crane' is a weapon look only, which tests the
    // second search.
    game.load("gdItems = { [7] = { name = 'dragon' }, [8] = { name = 'crane' } }"
              "gdHuanwuModel = { [3] = { name = 'dragon' }, [4] = { name = 'crane' } }"
              "gdHuanwuAttribute = { [3] = { { attrs = {} } }, [4] = { { attrs = " +
              rows +
              " } } }"
              "gdFashionModel = { [1] = {}, [9] = { name = 'dragon' } }"
              "gdFashionAttribute = { [1] = { { attrs = " +
              rows + " } }, [9] = { { attrs = " + rows + " } } }");
    HeroData::setJob(2);
    for (const int item : {7, 8}) {
        const LookAttributes look = g_get_model_attribute_data(item);
        CHECK(look.life.data == 50);
        CHECK(look.attack.max == 4);
        CHECK(look.magicDefence.min == 5);
        CHECK(look.physicalDefence.max == 6);
    }
    // Item 9 has no row and so no name, and fashion 1 has no name either. Two missing names must
    // not count as a match, or life would be 50. The number 9 must not be taken for fashion 9
    // either.
    CHECK(g_get_model_attribute_data(9).life.data == 0);
}

TEST_CASE("selling all ores sends one request for each stack") {
    Game game;
    g_user_item_clear();
    const ItemPtr first = placeItem({1, 51003, 5});
    // This stack lies between the two that are sold and must not be sent.
    placeItem({2, 51002, 9});
    const ItemPtr last = placeItem({3, 51007, 7});
    g_sell_mineral();
    const auto sale = [](const ItemPtr& ore) {
        return Message(Network::MsgItemOperationRequestSell).int64(ore->iid).int16(ore->count);
    };
    CHECK(game.allSent() == std::vector<Message>{sale(first), sale(last)});
}

TEST_CASE("the guild warehouse is sorted by position, and its equipment exchange by value") {
    const Game game;
    const Rows items("gdItems",
                     "[1] = { req_level = 80, type = 2 }, [2] = { req_level = 1, rebornlvl = 1 }, [3] = { "
                     "req_level = 80, type = 1 },"
                     "[4] = { req_level = 80, type = 2, attr = { { type = 5, min = 9, max = 9 } } }");
    g_user_item_clear();
    for (int i = 1; i <= 4; ++i) placeItem({5 - i, i});
    const auto order = [] {
        std::vector<ItemPtr> items = gdUserItem.items();
        // The comparison takes iids, not items, so the sort passes each item's iid to it.
        std::ranges::sort(items, g_bhck_sort, [](const ItemPtr& item) { return item->iid; });
        std::string kinds;
        for (const ItemPtr& item : items) kinds += std::to_string(item->sid);
        return kinds;
    };
    CHECK(order() == "4321");
    // Item 2 now leads through its rebirth, although its level is just 1. The others all need
    // level 80: 3 has the lower type, and 4 beats 1 by its attributes.
    UserData::setSubData(HeroData::getPID(), "guild_bag_type", 32);
    CHECK(order() == "2341");
}

TEST_CASE("home scrolls and random scrolls can be used only on the right maps") {
    Game game;
    using namespace SceneProp;
    const Rows maps("gdMaps", "[901] = { type = " + std::to_string(stScenePrison) +
                                  " }, [902] = { type = " + std::to_string(stSceneInstance) +
                                  " }, [903] = { type = " + std::to_string(stSceneEvent) +
                                  " }, [904] = { type = 0 }, [" + std::to_string(MapID::wcld) +
                                  "] = { type = 0 }");
    const struct {
        int map;
        bool homeScroll, randomScroll;
    } cases[] = {
        {901, false, false}, {902, false, false},        {903, true, false},
        {904, true, true},   {MapID::wcld, false, true}, {99999, true, true},
    };
    const ItemPtr home = game.give(50159), random = game.give(50158), other = game.give(51009);
    for (const auto& is : cases) {
        CAPTURE(is.map);
        // 99999 has no row, and an unknown map forbids neither scroll. The map wcld has the same
        // type as 904 but refuses the home scroll, so the type alone doesn't decide.
        game.role.map = is.map;
        CHECK(canuseitem(home->iid) == is.homeScroll);
        CHECK(canuseitem(random->iid) == is.randomScroll);
        CHECK(canuseitem(other->iid));
    }
}
