/*
 * Checks rules tied to the current map or event: id sets, music areas, minimap monsters, team
 * entry, forbidden skills and similar. Inputs come from loaded tables, scene and world properties
 * and the player's own data. Some of the functions also change state, by rewriting a map's monster
 * list or using up a shared flag, so those tests call them twice to check the second result.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/events/menu_icons.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "logic/world/map_rules.h"
#include "logic/world/scene_props.h"

namespace {

// Joins the ids in table order with a space after each, so one comparison covers order, duplicates
// and leftovers.
std::string monstersOn(int map) {
    std::string ids;
    for (const Value& row : gdMaps[map]["monsters"].list()) ids += row["id"].text() + " ";
    return ids;
}

} // namespace

TEST_CASE("a set of ids matches its ids and ranges, and the opposite set matches all others") {
    for (const int map : {1037, 1039, 1141, 1153, 1162}) CHECK(g_is_last_in_cailiao(map));
    for (const int map : {1036, 1040, 1143, 1154}) CHECK_FALSE(g_is_last_in_cailiao(map));
    CHECK_FALSE(g_is_skill_need_target(380));
    // 38 is the beginning of 380, so matching only part of a number would fail here.
    CHECK(g_is_skill_need_target(38));
    CHECK_FALSE(g_is_autoattack_activity(1));
}

TEST_CASE("an area has its own music up to its right and upper edge") {
    Game game;
    // Map 5 is a square and map 7 a triangle. Map 6 has a sound but no outline, which counts as
    // having no area.
    game.load("gdMsicAreaMap = { [5] = { sound = '0', point = { { x = 0, y = 0 }, { x = 10, y = 0 },"
              "{ x = 10, y = 10 }, { x = 0, y = 10 } } }, [6] = { sound = 'cave' },"
              "[7] = { sound = 'cave', point = { { x = 0, y = 0 }, { x = 4, y = 8 }, { x = 8, y = 0 } } } }");
    // On the square, x = 10 is inside but the middle of the lower edge, (5, 0), is not. On the
    // triangle, the left side at y = 3 is at x = 1.5, so x = 2 is inside and x = 1 is outside,
    // although both fit its bounding box.
    const struct {
        int map;
        double x, y;
        bool inside;
    } cases[] = {{5, 5, 5, true},  {5, 15, 5, false}, {5, 0, 0, true},  {5, 5, 0, false}, {5, 10, 5, true},
                 {6, 0, 0, false}, {7, 2, 3, true},   {7, 1, 3, false}, {8, 0, 0, false}};
    for (const auto& sample : cases) {
        CAPTURE(sample.map);
        CAPTURE(sample.x);
        CHECK(g_get_bgMusic_area(sample.map, sample.x, sample.y).has_value() == sample.inside);
    }
    // A sound of '0' selects the general music file instead of one named after it.
    CHECK(g_get_bgMusic_area(5, 5, 5) == "data-a/sound/music_other.mp3");
    CHECK(g_get_bgMusic_area(7, 4, 4) == "data-a/sound/cave.mp3");
}

TEST_CASE("entering an instance again lists its monsters on the minimap once") {
    Game game;
    game.load("gdMaps = { [1132] = { monsters = { { id = 7 } } }, [1140] = {}, [9] = { monsters = 'none' } }"
              "gdWXFBMonsters = { { bossid = 21, monsterid = 22 }, { bossid = 31, monsterid = 32 } }");
    // The second entry must replace the boss of the first and keep the map's own monster: after 51
    // and then 52, the list is 7 and 52.
    for (const int boss : {51, 52}) {
        cb_set_scene_prop(SceneProp::sjbs_boss_id, boss);
        g_set_map_gd_monster(1132);
    }
    CHECK(monstersOn(1132) == "7 52 ");
    // The element picks the row of gdWXFBMonsters, so element 2 leaves 31 and 32, with 21 and 22
    // gone. Map 1140 starts with no list at all.
    for (const int element : {1, 2}) {
        cb_set_scene_prop(SceneProp::wxfb_nature, element);
        g_set_map_gd_monster(1140);
    }
    CHECK(monstersOn(1140) == "31 32 ");
    // A monsters value that isn't a list must stay as it is.
    g_set_map_gd_monster(9);
    CHECK(gdMaps[9]["monsters"] == "none");
}

TEST_CASE("continuing directly to the next floor is taken into account only once") {
    Game game;
    sharedState->g_is_DominateData_goNextInstance = true;
    // The call itself clears the flag, so the same question gets a different answer the second
    // time.
    CHECK_FALSE(g_is_last_in_tianguan(MapID::zzzl1));
    CHECK(g_is_last_in_tianguan(MapID::zzzl1));
    CHECK_FALSE(g_is_last_in_tianguan(MapID::zzzl90 + 1));
}

TEST_CASE("a hunted player is marked with the hunt's buff and its duration") {
    Game game;
    game.role.map = 1152;
    cb_set_scene_prop(SceneProp::ghoul_player_id2, 900);
    // Zeros mean that the player is hunted but has no buff yet; an empty result means not hunted,
    // or not on a hunt map.
    CHECK(g_get_JieBiao_data(900) == HuntedBuff{0, 0});
    for (const int buff : {30011, 30012, 30013}) {
        gdvorlen::set_sub_data("GhostBuffList", "900", buff, "gid", buff);
        // Each buff gets its own duration, so 12 can only belong to 30012.
        gdvorlen::set_sub_data("GhostBuffList", "900", buff, "duration", buff - 30000);
    }
    CHECK(g_get_JieBiao_data(900) == HuntedBuff{30012, 12});
    CHECK_FALSE(g_get_JieBiao_data(901));
    game.role.map = 1135;
    CHECK_FALSE(g_get_JieBiao_data(900));
}

TEST_CASE("a statue shows the name of the first-ranked player of its gender") {
    Game game;
    const int statue = WorldProp::prop_first_other_zs_data;
    setWorldData(statue, 12);
    setWorldData(statue, 2, 3);
    // The name is kept as text under a key that contains the property's number, apart from the
    // numeric world data.
    gdvorlen::set_sub_data("activity", "world_string_prop_" + std::to_string(statue), 0, "world_prop",
                           "赵云");
    CHECK(g_get_first_rank_name(1, 2) == "(赵云)");
    // A gender that doesn't match gives no value, which differs from the empty text returned for
    // statue 4.
    CHECK(g_get_first_rank_name(1, 1) == std::nullopt);
    CHECK(g_get_first_rank_name(4, 1) == "");
}

TEST_CASE("a team trial requires level 60 or a rebirth, and tells the player if both are missing") {
    Game game;
    // Level 59 without a rebirth fails both conditions, yet map 1085 lets the player in silently.
    // On 1086 a rebirth alone is enough, since the level stays 59.
    HeroData::setLevel(59);
    HeroData::setProp(EntityProp::attr_reborn, 0);
    CHECK(g_check_jion_team(1085));
    CHECK(game.takeNotes().empty());
    CHECK_FALSE(g_check_jion_team(1086));
    CHECK(game.takeNotes() == std::vector<std::string>{"您的等级不足60级"});
    HeroData::setProp(EntityProp::attr_reborn, 1);
    CHECK(g_check_jion_team(1086));
}

TEST_CASE("the seven-day gift shows the day that can be claimed, or else the next one") {
    Game game;
    const struct {
        int reached, claimed;
        SevenDayIcon icon;
    } cases[] = {
        {0b111, 0b011, {"SevenDayPic3", 1, "可领取", 2}},
        {0b111, 0b111, {"SevenDayPic4", 2, "", 3}},
        {0b1111111, 0b1111111, {"SevenDayPic1", 0, "", 7}},
    };
    for (const auto& sample : cases) {
        gdvorlen::set_sub_data("activity", "ex_data_list", EID::gfmrdllb1, "ex_data_x", sample.reached);
        gdvorlen::set_sub_data("activity", "ex_data_list", EID::gfmrdllb1, "ex_data_y", sample.claimed);
        CHECK((g_get_fuli_icon_show() == sample.icon));
    }
}

TEST_CASE("some maps and events forbid certain skills") {
    Game game;
    game.load("gdSkills = { [170] = { skilltype = 300 }, [111] = {} }");
    struct Case {
        int map, event, skill;
        bool friendly, banned;
    };
    // Map 1027 forbids skill 111 without any event. In the gcz event, skill 170 is refused only
    // when aimed at a friend, and 111, which has no skilltype, is allowed even then.
    const Case cases[] = {
        {1027, 0, 111, false, true},     {4, EID::pdlg, 111, false, true}, {4, EID::pdlg, 1001, false, false},
        {4, 0, 111, false, false},       {7, EID::gcz, 170, true, true},   {7, EID::gcz, 170, false, false},
        {7, EID::gcz, 111, true, false},
    };
    for (const Case& one : cases) {
        CAPTURE(one.map);
        CAPTURE(one.skill);
        HeroData::setProp(EntityProp::attr_event_in, one.event);
        game.role.aimsAtFriend = one.friendly;
        CHECK(g_get_map_cant_use_skill_flag(one.map, one.skill) == one.banned);
    }
}

TEST_CASE("a floor number outside the ratings doesn't count as mastered") {
    Game game;
    // -1 sets every bit in both ratings, so a 0 for floors -1 and 114 can only come from the range
    // check.
    for (const int rated : {EntityProp::attr_tg_evalution1_SSS, EntityProp::attr_tg_evalution2_SSS})
        HeroData::setProp(rated, -1);
    for (const auto& [floor, flag] : {std::pair{-1, 0}, {0, 2}, {113, 2}, {114, 0}}) {
        const Rows maps("gdMaps", "[900] = { special = 4, sp_datax = " + std::to_string(floor) + " }");
        CHECK(g_get_map_change_cloths_flag(900, 0) == flag);
    }
}
