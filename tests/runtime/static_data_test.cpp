/*
 * Exercises the lookups that scripts and screens make in the static tables. The tests start a
 * game, load small Lua tables with a few rows and compare the results, mostly for input that has
 * no row or an incomplete one. A quiet fallback is told apart from a logged error through
 * takeErrors, so a change that starts or stops logging breaks tests even if the returned value
 * stays the same.
 */
#include "game.h"

#include "logic/guild/guild_buildings.h"
#include "logic/items/gift_data.h"
#include "logic/role/head_titles.h"
#include "logic/tables/static_data.h"
#include "logic/world/scene_props.h"

TEST_CASE("missing fields of the static tables have defaults, and an unknown id is logged as an error") {
    Game game;
    // Map 9 has fields of the wrong kind as well as absent ones: the sound 0 leads to the default
    // music file, and the text in place of a monster list counts as an empty list.
    game.load("gdMaps = { [9] = { name = '荒野', sound = 0, monsters = 'none' } }");
    CHECK(g_get_scene_pk_red_flag(9) == 1);
    CHECK(g_get_scene_music(9) == "data-a/sound/music_other.mp3");
    CHECK(g_get_map_monster_count(9) == 0);
    CHECK(g_get_map_monster_data(9, 1).id == 0);
    CHECK(g_get_weapon_scale(-1) == 1);
    CHECK(g_get_monster_name_pos_y(-1) == 0);
    CHECK(g_get_skill_name(6020) == "");
    // The lookups so far stay silent, even those with the id -1; the two below return an empty
    // text and also log an error.
    CHECK(game.takeErrors().empty());

    CHECK(g_get_skill_sound(6021) == "");
    CHECK(g_get_monster_name("77777") == "");
    CHECK(game.takeErrors() == std::vector<std::string>{"cb_get_skill_data, unknown skillID:6021",
                                                        "cb_get_monster_data, unknown mid:77777"});
}

TEST_CASE("a larger amount of gold has a fuller icon") {
    Game game;
    game.load("gdItems = { [2] = { icon = 'gold' }, [5] = { icon = 'stone' },"
              "[9] = { icon = 'few' }, [10] = { icon = 'some' }, [11] = { icon = 'many' } }");
    // These counts lie on both sides of each limit: 99 still gives the icon of item 9, 100 to 999
    // that of item 10, and 1000 that of item 11. Item 2's own icon isn't used for them, while item
    // 5 keeps its icon at any of these sizes.
    const std::pair<int, const char*> cases[] = {{99, "few"}, {100, "some"}, {999, "some"}, {1000, "many"}};
    for (const auto& [count, icon] : cases) CHECK(cb_get_item_icon_with_count(2, count) == icon);
    CHECK(cb_get_item_icon_with_count(5, 1000) == "stone");
}

TEST_CASE("missing drawing orders and the next better VIP level have the right fallbacks") {
    Game game;
    game.load("gdAnimOrder = { { { [4] = { [2] = 7 } } } }"
              "gdVIP = { { godwelfareexcnt = 1 }, { godwelfareexcnt = 1 }, { godwelfareexcnt = 3 } }");
    CHECK(g_get_anim_order_data(3, 1, 4, 2) == 7); // the same as for the first job
    // An absent last key in an existing row gives 10, but an absent row gives 0, so the two cases
    // need separate handling.
    CHECK(g_get_anim_order_data(1, 1, 4, 9) == 10);
    CHECK(g_get_anim_order_data(1, 1, 5, 2) == 0);
    // Level 2 grants the same 1 as level 1, so it is skipped and the 3 of level 3 is returned.
    // Nothing follows level 3, which gives 0.
    CHECK(g_get_vip_next_emigraded_cnt(1) == 3);
    CHECK(g_get_vip_next_emigraded_cnt(3) == 0);
}

TEST_CASE("scene properties are found by name and hold numbers or texts") {
    Game game;
    const std::int64_t key = cb_get_scene_prop_key("gcz_seize_guild");
    CHECK(key == SceneProp::gcz_seize_guild);
    CHECK(cb_get_scene_prop(key) == Value(0));
    cb_set_scene_prop(key, "山河");
    CHECK(cb_get_scene_prop(key) == Value("山河"));
    cb_set_scene_prop(key, {}); // the core no longer has this property
    CHECK(cb_get_scene_prop(key) == Value(0));
    CHECK(cb_get_scene_prop_key("gcz_seize_gild") == 0);
    CHECK(game.takeErrors().size() == 1);
}

TEST_CASE("consecutive rewards are counted up to the first gap") {
    Game game;
    game.load("gdRepayReward = { [14001] = {}, [14002] = {}, [14003] = {}, [14005] = {} }");
    // Counting starts at the id after the argument: 14001 to 14003 exist and 14004 doesn't, so the
    // result is 3 and 14005 is ignored. After 14003 the very first id is absent, which gives 0.
    CHECK(g_activity_gift_count(14000) == 3);
    CHECK(g_activity_gift_count(14003) == 0);
}

TEST_CASE("titles are found by job and gender, and donation values by level and rebirth") {
    Game game;
    game.load(
        "gdHeadTitle = { { title = { 'a', 'b', 'c', 'd' }, type = 3 } }"
        "gdDonateItem = { { level = 60, reborn = 0, putout = 5 }, { level = 60, reborn = 1, putout = 9 } }"
        "gdGuildPrayExp = { [70] = { honorexp = 12 } }"
        "gdSpecialWeaponEnhance = { { [2] = { expmul = 1250, attrs = { { max = 7 }, {}, { data = 90 } } } } "
        "}");
    CHECK(g_get_head_names_title(1, 2, 2) == "d");
    CHECK(g_head_title_scale_value(1) == 0.7);
    CHECK(g_head_title_scale_value(2) == 1);
    CHECK(g_get_guild_equip_contribution_point(60, 1) == 9);
    CHECK(g_get_guild_equip_contribution_point(61, 1) == 0);
    // There is no row for 95, yet the row for 70 is used. The donation lookup above differs: it
    // gives 0 for level 61 instead of falling back to 60.
    CHECK(g_get_guild_pray_exp(95, 1) == 12);

    const MagicLookTexts look = g_get_magichange_prop(1, 2);
    // The multiplier is in hundredths of a percent: 1250 / 100 is shown as 12.50%. Without a row,
    // as for level 3 below, the text is a bare "0" with no percent sign.
    CHECK(look.attack + " " + look.experience + " " + look.extra == "7 12.50% 0");
    CHECK(look.life == Value(90));
    CHECK(g_get_magichange_prop(1, 3).experience == "0");

    CHECK(g_get_warsoul_appear_effect(10) == "e_3022");
    CHECK_FALSE(g_get_warsoul_appear_effect(11));

    // Level 0 has no row either but is quietly answered with 0, unlike the unknown level 99.
    CHECK(g_get_vip_data(0, "revive") == 0);
    CHECK(game.takeErrors().empty());
    CHECK(g_get_vip_data(99, "revive") == 0);
    CHECK(game.takeErrors() == std::vector<std::string>{"g_get_vip_data, unknown vipLevel:99"});
}

TEST_CASE("the core finds functions by name") {
    CHECK(g_funcid_with_funcname("item_use") == FuncProp::item_use);
    CHECK(g_funcid_with_funcname("is_pass") == 0);
}

TEST_CASE("a pet's level is shown in stages and stars") {
    // A stage has twelve stars, and the star count runs from 1 to 12: level 12 is still stage 0,
    // and level 13 is stage 1 with (13 - 1) % 12 + 1 = 1 star. Level 0 is the one case with no
    // star.
    const std::pair<int, const char*> cases[] = {
        {0, "0阶0星"}, {1, "0阶1星"}, {12, "0阶12星"}, {13, "1阶1星"}};
    for (const auto& [level, text] : cases) CHECK(g_get_pet_star(0, level) == text);
    CHECK(g_get_pet_star(2, 13) == "2转");
}
