/*
 * Checks the marks that tell a player which gems and skill books are worth using. Gems are judged
 * from two sides: one function asks whether a gem in the bag would help anywhere, the other
 * whether the piece chosen by gemScan->group can be improved. The gem cases change one role and
 * bag step by step, so each check depends on the lines before it. The book cases start from a new
 * game each time.
 */
#include "game.h"

#include "host/sample/bag.h"
#include "logic/enums.h"
#include "logic/items/item_marks.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "value/text.h"

TEST_CASE("a gem is marked when it fits an empty socket of an unlocked piece or beats the gem in it") {
    const Game game;
    const Rows gems("gdItems",
                    "[201] = { cate = 4, type = 1, level = 2 }, [202] = { cate = 4, type = 1, level = 3 },"
                    "[203] = { cate = 4, type = 3, level = 1 }, [204] = { cate = 5, type = 3, level = 9 }");
    // Level 60 doesn't reach 1050 without a rebirth, but does with one. The second piece also
    // needs the zzzl counter at 4, and stays closed until that is set below.
    const Rows groups("gdGemStoneData",
                      "{ level = 1050, zzzl = 0 }, { level = 1050, zzzl = 4 }, { level = 0, zzzl = 0 }");
    HeroData::setLevel(60);
    g_user_item_clear();
    placeItem({ItemPosition::Weapon_stone_begin, 201});
    placeItem({ItemProp::Player_Bag_Start, 202});
    // The first piece is locked, and the later ones aren't checked.
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(203));
    CHECK_FALSE(g_is_stone_up_part());

    HeroData::setProp(EntityProp::attr_reborn, 1);
    CHECK(g_is_add_bag_stone_up_flag_png(203));
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(204)); // no gem
    CHECK_FALSE(g_is_add_bag_stone_up_flag_png(201)); // not better than the gem in place
    // Gem 202 has the same type as the worn 201 and level 3 against 2, so it is an improvement
    // even without an empty socket.
    CHECK(g_is_add_bag_stone_up_flag_png(202));
    CHECK(g_is_stone_up_part());
    gemScan->group = 2;
    CHECK_FALSE(g_is_stone_up_part());
    gdvorlen::set_sub_data("activity", "ex_data_list", EID::zzzl, "ex_data_x", 4);
    CHECK(g_is_stone_up_part());
    CHECK(g_is_add_bag_stone_up_flag_png(201)); // the second piece has an empty socket
    // 299 has no row in the gem table above, so there is no level to compare with.
    placeItem({ItemPosition::Cloth_stone_begin, 299});
    CHECK_FALSE(g_is_stone_up_part()); // the tables don't know the gem in its socket

    gemScan->group = 1;
    g_user_item_clear();
    // The two functions differ here: gem 202 is marked in the bag, but the scan of the first piece
    // reports nothing.
    placeItem({ItemPosition::Weapon_stone_begin, 203}); // in a socket for another type
    placeItem({ItemProp::Player_Bag_Start, 202});
    CHECK_FALSE(g_is_stone_up_part());
    CHECK(g_is_add_bag_stone_up_flag_png(202));
}

TEST_CASE("a gem puts no red point on gear that the player can't choose yet after a rebirth") {
    const Game game;
    constexpr int belt = 5; // needs level 80
    const Rows gems("gdItems", "[201] = { cate = 4, type = 1, level = 2 }");
    g_user_item_clear();
    placeItem({ItemProp::Player_Bag_Start, 201});
    HeroData::setProp(EntityProp::attr_reborn, 1);
    for (const int level : {79, 80}) {
        HeroData::setLevel(level);
        // The group is set again for each level, so both passes look at the same piece and differ
        // by level alone.
        gemScan->group = belt;
        CHECK(g_is_stone_up_part() == (level == 80));
    }
}

TEST_CASE("a skill book is marked when the player can learn from it now") {
    // datax and datay bound what a book teaches. With 1013 to 1017, a learned 1015 lies inside and
    // is marked, while 1012 lies below the start. A learned 1018 equals the end of its book, so
    // nothing is left to gain.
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
        // A new node for each case, so its children are those added by this one call.
        Node icon;
        HeroData::setProp(EntityProp::attr_reborn, 1);
        HeroData::setSkillExp(is.learned, 0);
        g_add_characteristic_to_item(icon, placeItem({1, 7})->idx, BagType::Bag_Type_Role);
        CHECK(icon.children().size() == (is.serves ? 1 : 0)); // an arrow on the item in the bag
    }
}
