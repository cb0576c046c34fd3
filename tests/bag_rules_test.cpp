/*
 * Checks the rules for items: which skill books serve, what gift packs contain, which stacks are
 * sold and how the guild warehouse is sorted. Most tests lay small rows over the game's tables
 * with Rows and call the g_ functions directly, so the expected results follow from the rows
 * written beside them.
 */
#include "game.h"

#include "host/bag.h"
#include "logic/bag_rules.h"
#include "logic/enums.h"
#include "logic/hero_data.h"
#include "logic/reward.h"
#include "logic/user_data.h"
#include "logic/user_hero.h"
#include "logic/useritem_fun.h"
#include "value/text.h"

#include <algorithm>

// A book covers the levels from datax to datay. With 1013 to 1017, a learned 1015 can go on, while
// 1012 hasn't reached the range; 1018 has no next level in 1013 to 1018. For a skill not yet
// learned, the book starting at 1023 serves, the one starting at 1025 doesn't.
TEST_CASE("a skill book serves the next levels of a skill") {
    const struct {
        const char* about;
        const char* book;
        int learned;
        bool serves;
    } cases[] = {
        {"the next level", "class = 1, datax = 1013, datay = 1017", 1015, true},
        {"too early", "class = 1, datax = 1013, datay = 1017", 1012, false},
        {"at the top", "class = 1, datax = 1013, datay = 1018", 1018, false},
        {"a new skill", "class = 1, datax = 1023, datay = 1027", 1015, true},
        {"an advanced book of a new skill", "class = 1, datax = 1025, datay = 1027", 1015, false},
        {"another class", "class = 2, datax = 1023, datay = 1027", 1015, false},
        {"a level that the player lacks", "class = 1, req_level = 90, datax = 1023, datay = 1027", 1015,
         false},
        {"a rebirth", "class = 1, rebornlvl = 1, datax = 1023, datay = 1027", 1015, true},
        {"a level and a rebirth", "class = 1, req_level = 60, rebornlvl = 1, datax = 1023, datay = 1027",
         1015, false},
    };
    for (const auto& is : cases) {
        CAPTURE(is.about);
        const Game game;
        const Rows books("gdItems", format("[7] = { script = 'skillBook', %s }", is.book));
        Node icon;
        HeroData::setProp(EntityProp::attr_reborn, 1);
        HeroData::setSkillExp(is.learned, 0);
        g_add_characteristic_to_item(icon, placeItem({1, 7})->idx, BagType::Bag_Type_Role);
        // The arrow is the child that the function adds to the empty icon, so the number of
        // children tells whether the book serves.
        CHECK(icon.children().size() == (is.serves ? 1 : 0)); // an arrow in the bag
    }
}

TEST_CASE("a gift pack holds what suits the player and the companion") {
    const Game game;
    const Rows items("gdItems", "[7] = { gift = 3 }");
    const Rows packs("gdGiftPacks", "[3] = { items = { { type = 0, iid = 50, count = 2, isBind = 1 }, { type "
                                    "= 1, z = 51, f = 52, count = 1 },"
                                    "{ type = 3, zm = 53, zw = 54, count = 1 }, { type = 2, w = 55, count = "
                                    "1 }, { type = 6, hfw = 56, count = 4 } } }");
    // The entries with 55 and 56 are missing here, because without a companion nothing in the pack
    // is meant for one.
    const std::vector<Reward> own = {{50, 2, true}, {51, 1, false}, {53, 1, false}};
    g_all_user_hero_clear();
    CHECK(g_gift_pack_table(7) == own);
    g_all_user_hero_create(1);
    // Class and gender are set before the companion is added, since the pack is chosen by them.
    g_set_user_hero_job(1, 2);
    g_set_user_hero_gender(1, 2);
    g_user_hero_add(1);
    CHECK(g_gift_pack_table(7).size() == 4);
    CHECK(g_gift_pack_table(7).back() == Reward{56, 4, false});
}

TEST_CASE("all ores are sold, each stack by itself") {
    Game game;
    g_user_item_clear();
    const ItemPtr first = placeItem({1, 51003, 5});
    // This item lies between the two others and must not be sold: the expected messages leave it
    // out.
    placeItem({2, 51002, 9});
    const ItemPtr last = placeItem({3, 51007, 7});
    g_sell_mineral();
    const auto sale = [](const ItemPtr& ore) {
        return Message(Network::MsgItemOperationRequestSell).int64(ore->iid).int16(ore->count);
    };
    CHECK(game.allSent() == std::vector<Message>{sale(first), sale(last)});
}

TEST_CASE("the guild warehouse goes by place, its equipment exchange by worth") {
    const Game game;
    const Rows items("gdItems",
                     "[1] = { req_level = 80, type = 2 }, [2] = { req_level = 1, rebornlvl = 1 }, [3] = { "
                     "req_level = 80, type = 1 },"
                     "[4] = { req_level = 80, type = 2, attr = { { type = 5, min = 9, max = 9 } } }");
    g_user_item_clear();
    // Item 1 goes to place 4 and item 4 to place 1, so the order by place is 4321.
    for (int i = 1; i <= 4; ++i) placeItem({5 - i, i});
    const auto order = [] {
        std::vector<ItemPtr> items = gdUserItem.items();
        std::ranges::sort(items, g_bhck_sort, [](const ItemPtr& item) { return item->iid; });
        std::string kinds;
        for (const ItemPtr& item : items) kinds += std::to_string(item->sid);
        return kinds;
    };
    CHECK(order() == "4321");
    UserData::setSubData(HeroData::getPID(), "guild_bag_type", 32);
    // By worth, item 2 leads through its rebirth despite its level 1, then item 3 through its
    // type, and item 4 stands before item 1 because of its attribute.
    CHECK(order() == "2341");
}

TEST_CASE("a level in stages and stars") {
    const std::pair<int, const char*> cases[] = {
        {0, "0阶0星"}, {1, "0阶1星"}, {12, "0阶12星"}, {13, "1阶1星"}};
    // A stage is complete with 12 stars, and the next one begins with star 1: 12 is still stage 0,
    // 13 is stage 1.
    for (const auto& [level, text] : cases) CHECK(g_get_pet_star(0, level) == text);
    CHECK(g_get_pet_star(2, 13) == "2转");
}
