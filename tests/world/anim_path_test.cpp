/*
 * Builds small Lua-style tables, loads them into a Game and checks which animation sheet path
 * comes out for a kind, an id and a state. The expected names show three sources: a table row, a
 * name worked out from the id, and a default look where nothing fits. Later cases change the map,
 * the package settings or the redirection list and check how the same lookups react.
 */
#include "game.h"

#include "logic/world/anim_path.h"

namespace {

// Id 50 is both an item and a monster with different sheets, so a path reveals which table was
// used. Pet 2 has a row without a look on purpose, to reach the default p_001.
const char* const looks =
    "gdFashionModel = { { model = 'd_001' } }"
    "gdItems = { [50] = { anim = 'm_005' }, [60] = { anim = 'm_006', horseanim = 'zm_006' } }"
    "gdMonsters = { [50] = { anim = 'g_050' } }"
    "gdPets = { [1] = { anim = { n = 'p_009' } }, [2] = {} }"
    "gdSkills = { [9] = { effect_src = 'e_1', effect_mid = 'e_2' } }";

}

TEST_CASE("what players wear, ride or cast is drawn with the right animation files") {
    Game game;
    game.load(looks);
    struct Case {
        int kind, id, state;
        const char* sheet;
    };
    // The state is usually appended, as in d_001 with state 4 giving d_001_4, but a magic weapon
    // drops it. For effects it picks the part of skill 9: 1 gives e_2, 4 gives e_1, and 2, for
    // which the row has no entry, gives e_000.
    const Case characters[] = {
        {Anim::Body, 0, 0, "cloth/m_ty_01_0"},
        {Anim::Body, -1, 2, "cloth/m_ty_01_2"},
        {Anim::Body, -2, 0, "cloth/f_ty_01_0"},
        {Anim::Body, 1, 4, "cloth/d_001_4"},
        {Anim::Body, 20, 0, "cloth/d_006_0"},
        {Anim::Body, 50, 7, "cloth/m_005_7"},
        {Anim::Weapon, 15, 0, "weapon/w_czwq_001_0"},
        {Anim::MagicWeapon, 3, 4, "weapon/sj_001"},
        {Anim::Pet, 1, 1, "pet/p_009_1"},
        {Anim::Pet, 2, 1, "pet/p_001_1"},
        {Anim::Monster, 50, 0, "monster/g_050_0"},
        {Anim::Dog, 11, 0, "cloth/b_0010_0"},
        {Anim::Effect, 9, 1, "effect/e_2"},
        {Anim::Effect, 9, 2, "effect/e_000"},
        {Anim::Effect, 9, 4, "effect/e_1"},
    };
    for (const Case& one : characters)
        CHECK(g_get_anim_path(one.kind, one.id, one.state) == std::string("data-a/animation/") + one.sheet);

    // Item 60 has a horseanim and is drawn from the horse folder; item 50 has none, so its
    // ordinary anim is taken from cloth.
    const Case mounts[] = {
        {Anim::Horse, 60, 1, "horse/zm_006_1"},     {Anim::Horse, 50, 1, "cloth/m_005_1"},
        {Anim::Horse, -2, 0, "horse/zf_001_0"},     {Anim::Horse, 0, 0, "horse/zm_002_0"},
        {Anim::HorseHead, 99, 0, "horse/zh_001_0"},
    };
    for (const Case& one : mounts)
        CHECK(g_get_horse_anim_path(one.kind, one.id, one.state) ==
              std::string("data-a/animation/") + one.sheet);

    // Checked before the unknown kind is requested, so the one error expected below must come from
    // that request.
    CHECK(game.takeErrors().empty());
    CHECK(g_get_anim_path(99) == "");
    CHECK(game.takeErrors() == std::vector<std::string>{"g_get_anim_path, unknown animType:99"});
}

TEST_CASE("some maps dress their monsters as players") {
    Game game;
    game.load(looks);
    game.role.map = MapID::lzsc;
    CHECK(g_get_anim_path(Anim::Monster, 50) == "data-a/animation/cloth/m_005_0");
}

TEST_CASE("the base package replaces looks that it doesn't have") {
    Game game;
    // The replacement applies to the name before the state is added: m_ty_01 becomes m_1, then
    // m_1_2. NPC 101 has no row here and gets the look of 154, which the shorter key npc_ leaves
    // unchanged.
    game.load("gameconf = { mini = 1 } gdNPC = { [154] = { anim = 'npc_154' } }"
              "gdMiniPkgResMap = { cloth = { m_ty_01 = 'm_1' }, npc = { npc_ = 'n' } }");
    CHECK(g_get_anim_path(Anim::Body, 0, 2) == "data-a/animation/cloth/m_1_2");
    CHECK(g_get_anim_path(Anim::Npc, 101) == "data-a/animation/npc/npc_154");
    CHECK(getMiniPkgAnimName("x") == "x");
}

TEST_CASE("a sheet loaded in the background is the listed one, or the second one of what players wear") {
    Game game;
    game.load("AsyncFileRedirection = { ['wings/c_001_1'] = 'wings/c_001_2', ['monster/npc_066_0'] = "
              "'npc/npc_066_0' }");
    // A listed name wins. Otherwise a final _1 becomes _2 for cloth and weapon sheets, except
    // those starting with b_ or sj_, and a value that isn't text gives an empty name.
    const std::pair<Value, const char*> cases[] = {
        {"wings/c_001_1", "wings/c_001_2"},
        {"wings/c_012_1", "wings/c_012_1"},
        {"monster/npc_066_0", "npc/npc_066_0"},
        {"weapon/w_001_1", "weapon/w_001_2"},
        {"weapon/sj_001_1", "weapon/sj_001_1"},
        {"cloth/m_ty_01_1", "cloth/m_ty_01_2"},
        {"cloth/m_ty_01_0", "cloth/m_ty_01_0"},
        {"cloth/b_001_1", "cloth/b_001_1"},
        {17, ""},
    };
    for (const auto& [name, sheet] : cases) CHECK(g_async_file_redirection(name) == sheet);
}

TEST_CASE("only a mount with an id above 0 has its own body") {
    Game game;
    // Row 0 exists with a body of its own, so the default zb_001 proves that the id is tested, not
    // just whether a row is there.
    game.load("gdHorseModel = { [0] = { body = 'none' }, [1] = { body = 'zb_009' } }");
    CHECK(g_get_horse_anim_path(Anim::HorseBody, 0) == "data-a/animation/horse/zb_001_0");
    CHECK(g_get_horse_anim_path(Anim::HorseBody, 1) == "data-a/animation/horse/zb_009_0");
}
