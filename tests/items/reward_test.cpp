/*
 * Checks how table rows become rewards. A gift pack is resolved entry by entry against the player
 * and the companion, and entries that suit neither are left out; a single reward cell falls back
 * on its plain item.
 */
#include "game.h"

#include "logic/companions/user_hero.h"
#include "logic/items/reward.h"
#include "value/global.h"

TEST_CASE("a gift pack holds what suits the player and the companion") {
    const Game game;
    const Rows items("gdItems", "[7] = { gift = 3 }");
    const Rows packs("gdGiftPacks", "[3] = { items = { { type = 0, iid = 50, count = 2, isBind = 1 }, { type "
                                    "= 1, z = 51, f = 52, count = 1 },"
                                    "{ type = 3, zm = 53, zw = 54, count = 1 }, { type = 2, w = 55, count = "
                                    "1 }, { type = 6, hfw = 56, count = 4 } } }");
    // Without a companion, the entries of type 2 and 6 give nothing, and a missing isBind means
    // not bound.
    const std::vector<Reward> own = {{50, 2, true}, {51, 1, false}, {53, 1, false}};
    g_all_user_hero_clear();
    CHECK(g_gift_pack_table(7) == own);
    g_all_user_hero_create(1);
    g_set_user_hero_job(1, 2);
    g_set_user_hero_gender(1, 2);
    g_user_hero_add(1);
    // The companion adds just the type 6 entry; 55 is still left out.
    CHECK(g_gift_pack_table(7).size() == 4);
    CHECK(g_gift_pack_table(7).back() == Reward{56, 4, false});
}

TEST_CASE("a reward without an item for each class gives its plain item, whatever its type") {
    const Game game;
    const Rows cells("cells", "{ type = 9, sid = 50, cnt = 2 }, { type = 1, z = 51, sid = 50, cnt = 2 }");
    CHECK(rewardOf(globalValue("cells")[1]) == Reward{50, 2});
    // Where both are given, the item for the class comes before the plain sid.
    CHECK(rewardOf(globalValue("cells")[2]) == Reward{51, 2});
}
