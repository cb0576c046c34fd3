/*
 * Checks the store of companion heroes directly, without a screen. Each case resets the run with
 * startAll, fills slots through the g_ functions, and reads the heroes back by number, by id or
 * through a kept pointer.
 */
#include "core/enums.h"
#include "logic/companions/user_hero.h"
#include "value/run.h"

#include <doctest/doctest.h>

namespace {

// The id is set before the hero is listed, because the list is ordered by it.
void addHero(int slot, std::int64_t id) {
    g_all_user_hero_create(slot);
    g_set_user_hero_id(slot, id);
    g_user_hero_add(slot);
}

} // namespace

TEST_CASE("the companion hero is the one with the lowest id, wherever the core keeps it") {
    RunBase::startAll();
    CHECK_FALSE(g_user_hero_get_by_num(1));
    CHECK(g_get_user_hero_cbtdata(g_user_hero_get_idx_by_num(1), Combat::prop_HP) == 0);

    addHero(1, 7);
    addHero(2, 3);
    g_set_user_hero_cbtdata(2, Combat::prop_HP, 500);
    // Slot 1 holds id 7 and slot 2 holds id 3, so number 1 leads to slot 2. Numbers start at one;
    // 0 and 3 find nothing.
    CHECK(g_user_hero_get_by_num(1)->id == 3);
    CHECK(g_get_user_hero_cbtdata(g_user_hero_get_idx_by_num(1), Combat::prop_HP) == 500);
    CHECK(g_user_hero_get_num_by_id(7) == 2);
    CHECK_FALSE(g_user_hero_get_by_num(3));
    CHECK_FALSE(g_user_hero_get_by_num(0));
}

TEST_CASE("a screen can keep using a companion that the core has removed") {
    RunBase::startAll();
    addHero(1, 3);
    g_set_user_hero_name(1, "青鸾");
    const UserHeroPtr held = g_user_hero_get_by_num(1);
    SUBCASE("removed with its slot") { g_all_user_hero_delete(1); }
    SUBCASE("removed by its id, which changed after it was listed") {
        // Removal goes by the current id: 3 must no longer match, and 9 must.
        g_set_user_hero_id(1, 9);
        g_user_hero_rmv_by_id(3);
        CHECK(g_user_hero_get_by_num(1));
        g_user_hero_rmv_by_id(9);
        CHECK(g_user_hero_get_count() == 0);
    }
    SUBCASE("removed with all others") { g_user_hero_clear(); }
    CHECK_FALSE(g_user_hero_get_by_num(1));
    CHECK(g_get_user_hero_name(1) == 0);
    // The pointer shares ownership, so the name outlives the removal.
    CHECK(held->name == "青鸾");
}

TEST_CASE("a new description of another player's hero replaces the old one completely") {
    RunBase::startAll();
    g_other_user_hero_exdata_add(55, EntityProp::attr_wing_model, 4);
    CHECK(g_other_user_hero_data_get(55)->exdata[EntityProp::attr_wing_model] == 4);
    g_other_user_hero_data_add(55, {.hid = 1, .name = "朱雀"});
    CHECK(g_other_user_hero_data_get(55)->exdata[EntityProp::attr_wing_model] == 0);
    CHECK(g_other_user_hero_data_get(55)->name == "朱雀");
}
