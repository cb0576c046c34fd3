/*
 * Checks the flags behind the forge's red points against a small set of recipes. Asking for menu
 * red points moves a scan forward bit by bit, while one full refresh updates the flags at once.
 * The first two cases count calls to catch a result that appears too early, and the last one
 * relies on the refresh.
 */
#include "game.h"

#include "logic/items/forge_scan.h"
#include "logic/main/function_menu.h"
#include "logic/role/hero_data.h"

using namespace EntityProp;

namespace {

constexpr int forge = 10, mail = 16, rankings = 17, bag = 19;
constexpr int plain = 900001, reborn = 900002, hammer = 51001;

// The base is built first, then the item rows, and the constructor's body runs last, so the
// recipes load when their items already exist.
struct Smithy : Game {
    Rows items{"gdItems", "[900001] = { cate = 1 }, [900002] = { cate = 1, rebornlvl = 2 },"
                          "[900003] = { cate = 1, req_level = 80 }, [900004] = { cate = 1, rebornlvl = 3 }"};
    Smithy() {
        gdUserItem.clear();
        load("gdEquipUpgrade = { [900001] = { dstEquipId = 900003, reqGold = 100 },"
             "  [900002] = { dstEquipId = 900004, reqGold = 100, reqItem = { { reqItemCnt = 2 } } } }"
             "gdEquipZhuhun = { { reqmoney = 100, reqitemcnt = 2, reqReborn = 1 } }"
             "gdEquipEnhance = { [0] = { reqItemId = 51001, reqItemCnt = 5 }, { reqItemId = 51001, "
             "reqItemCnt = 1 } }");
    }
    void ask(int tag, int times) {
        while (times--) g_get_function_show_redpoint(tag);
    }
    // Takes the flag as a function because it must be read after the refresh. A value passed in
    // would be the old one.
    bool isExactly(bool (*flag)()) {
        g_refresh_ForgeButton_Redpoint_all();
        return flag();
    }
};

} // namespace

TEST_CASE("the forge's red point changes only after the whole bag has been scanned") {
    Smithy game;
    for (const int place : {-10, 10, 150}) placeItem({place, plain});
    game.ask(mail, 7);
    game.ask(bag, 3);
    CHECK_FALSE(g_get_function_show_redpoint(forge));
    game.ask(99, 1);
    CHECK(g_get_function_show_redpoint(forge));

    game.take(plain);
    // Seven calls leave the old result standing, and the eighth replaces it.
    game.ask(mail, 7);
    CHECK(g_function_hecheng());
    game.ask(mail, 1);
    CHECK_FALSE(g_function_hecheng());
}

TEST_CASE("only even menu buttons scan for enhancing, and a slot at the top level gives no red point") {
    Smithy game;
    game.give(hammer);
    // The tenth slot is at level 1, whose row asks for one hammer, and one was given. Slots at
    // level 0 would need five.
    HeroData::setProp(attr_enhance_lv_weapon + 9, 1);
    game.ask(rankings, 10);
    game.ask(mail, 9);
    CHECK_FALSE(g_function_qianghua_shengji());
    game.ask(mail, 1);
    CHECK(g_function_qianghua_shengji());

    // The table ends at level 1, so level 2 has no row to pay for.
    HeroData::setProp(attr_enhance_lv_weapon + 9, 2);
    CHECK_FALSE(game.isExactly(g_function_qianghua_shengji));
}

TEST_CASE("the red points for infusing and forging need stones, rebirths and the unlocked function") {
    Smithy game;
    placeItem({150, reborn});
    struct Case {
        bool (*flag)();
        int stone, rebirths;
        const char* key;
    };
    for (const Case& each : {Case{g_function_zhuhun_shengji, soulStone, 1, "equip_shengxin"},
                             Case{g_function_zhuzao, forgingStone, 3, "equip_zhuzao"}}) {
        CAPTURE(each.key);
        HeroData::setProp(attr_reborn, each.rebirths);
        game.give(each.stone);
        CHECK_FALSE(game.isExactly(each.flag));
        game.give(each.stone);
        CHECK(game.isExactly(each.flag));
        HeroData::setProp(attr_reborn, each.rebirths - 1);
        CHECK_FALSE(game.isExactly(each.flag));
        HeroData::setProp(attr_reborn, each.rebirths);
        game.role.closed.insert(each.key);
        CHECK_FALSE(game.isExactly(each.flag));
    }
}
