/*
 * Checks combat power at three levels: the share of a single attribute, the total stored for an
 * item's idx, and holy damage, whose share depends on the selected item. The later cases load
 * small item tables of their own, so the expected numbers can be worked out from the rows beside
 * them.
 */
#include "game.h"

#include "host/sample/bag.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/combat_power.h"
#include "logic/runtime/startup.h"
#include "logic/state/shared_state.h"

using namespace Combat;

TEST_CASE("each attribute adds its share to the combat power, depending on the job") {
    struct Case {
        int attribute;
        double num;
        int job;
        double power;
    };
    // Ten points of attack or defence give 10 * 1.5 = 15. Life counts 0.45 a point for job 1, one
    // for job 2 and nothing for job 4. For hero damage 250 gives 14 but 99 gives nothing, so small
    // amounts are lost.
    const Case cases[] = {
        {prop_PATK_Min, 10, 3, 15},
        {prop_MDEF_Max, 10, 1, 15},
        {prop_HPMax, 1000, 1, 450},
        {prop_HPMax, 1000, 2, 1000},
        {prop_HPMax, 1000, 4, 0},
        {prop_HPMax, 12.5, 2, 12.5},
        {prop_Hero_Damage_Add, 250, 1, 14},
        {prop_Hero_Damage_Add, 99, 1, 0},
        {prop_Boss_Crit_Add, 25, 1, 60},
        {prop_Luck, 9, 1, 0},
        {prop_Holy_Damage_ToMonster, 9, 1, 0},
    };
    for (const Case& is : cases) {
        CAPTURE(is.attribute);
        CAPTURE(is.num);
        CHECK(g_combat_type_num(is.attribute, is.num, is.job) == doctest::Approx(is.power));
    }
}

TEST_CASE("a slot's combat power belongs to its current item, not to a former one") {
    Game game;
    game.load("gdItems = { [1] = { attr = { { type = 5, min = 10, max = 20 }, { type = 15, min = 0, max = 9, "
              "data = 1 } } },"
              "            [2] = { attr = { { type = 1, data = 100 } } } }");
    const int idx = placeItem({1, 1})->idx;
    // Looking up doesn't calculate: the result stays 0 until g_default_combat_num_by_index has
    // worked out the number and stored it.
    CHECK(g_find_equip_combat_by_idx(idx) == 0);
    CHECK(g_default_combat_num_by_index(idx) == 58);
    CHECK(g_find_equip_combat_by_idx(idx) == 58);
    g_release_game_data();
    CHECK(g_find_equip_combat_by_idx(idx) == 0);
    g_all_user_item_delete(idx);
    // The new item must get the same idx, or the test couldn't tell a leftover number from a fresh
    // one.
    REQUIRE(placeItem({1, 2})->idx == idx);
    CHECK(g_default_combat_num_by_index(idx) == 45);
    g_all_user_item_delete(idx);
    CHECK(g_default_combat_num_by_index(idx) == 0);
}

TEST_CASE("holy damage adds combat power according to the steel pattern of the selected item") {
    Game game;
    game.load("gdSteelPatternData = { [0] = { elems = { [2] = { attr = { { type = 136, data = 99 } } } } },"
              "[45] = { elems = {"
              "    [2] = { attr = { { type = 134, data = 9 }, { type = 136, data = 15 }, { type = 136, data "
              "= 40 } } },"
              "    [35] = { attr = { { type = 136, data = 100 } } },"
              "    [36] = { attr = { { type = 136, data = 200 } } } } } }");
    // The number passed in is 1 throughout, so the differing results come from the table: at level
    // 2 the first entry of type 136 counts, 15 * 1.5 = 22.5, given as 23, and the 40 after it
    // doesn't. Level 35 gives 100 * 1.5 = 150, and level 36 gives nothing despite its row.
    const auto power = [] { return g_combat_type_num(prop_Holy_Damage_ToMonster, 1); };
    const auto wear = [](int slot) {
        return placeItem({ItemProp::ItemPosition_Legend_Equip_Begin + slot, 1})->idx;
    };
    const int idx = wear(6);
    for (const int piece : {idx, wear(0)}) g_set_user_item_data(piece, ItemProp::Item_SteelPatternLvl, 2);
    CHECK(power() == 0); // no slot is selected
    sharedState->n_GangwenIdx = 6;
    for (const auto& [level, points] : {std::pair{0, 0}, {2, 23}, {35, 150}, {36, 0}}) {
        g_set_user_item_data(idx, ItemProp::Item_SteelPatternLvl, level);
        CHECK(power() == points);
    }
}
