/*
 * Checks how a name label is filled in from two sources: a GhostName with the type, id, name,
 * level and owner, and an AliveGhost with the numbers and texts known about that creature. The
 * player's own event, guild, team and map also affect the result. The tests compare text, colour,
 * child decorations and visibility, and reuse a label where repeated refreshes matter.
 */
#include "game.h"
#include "host/sample/changes.h"

#include "host/core/world.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/text/colour.h"
#include "logic/world/name_label.h"

namespace {

// Uses a new label each time, so text from one case can't carry over to the next.
std::string nameOf(const GhostName& who, const AliveGhost& ghost = {}) {
    Label label;
    getAliveGhostNameLabel(&label, ghost, who);
    return label.text();
}

} // namespace

TEST_CASE("a name label adds what matters about its owner, such as level, title or revival time") {
    Game game;
    game.load("layout = { boss_info_tombstone_name = '复活 ', has_no_city_master = '无' }"
              "layout_common = { str = { pet = '的宠物', dog = '的神兽', dog2 = '的圣兽', level = '级' } }"
              "gdNPC = { [5] = { title = '铁匠铺' } } gdMonsters = { [201] = {}, [2168] = {} }");
    gdvorlen::set_data("activity", "world_time", 1000);
    gdvorlen::set_sub_data("activity", "world_string_prop_1001", 0, "world_prop", "龙城");
    setWorldText(WorldProp::city_master_player, "");
    HeroData::setProp(EntityProp::attr_event_in, EID::gcz);
    game.role.map = 7;
    // One ghost serves all cases. Its guild shows only on the flag, 2168, and its revival time
    // only on the tombstone, so it also proves that the other labels ignore both.
    AliveGhost ghost;
    ghost.numbers = {{EntityProp::attr_guild_id, 8},
                     {EntityProp::attr_m_revive_monster_time, 1000 + 25 * 3600 + 61}};
    ghost.texts = {{EntityProp::attr_guild_id, "山河"}};

    // Level 0 is left out, and 5401 and 2132 show no level even with 80 and 5. An NPC's title
    // replaces its name. For the dog, the final 2 selects the text dog2 instead of dog. The
    // tombstone counts from world time 1000, so 25 hours and 61 seconds remain.
    const std::pair<GhostName, const char*> cases[] = {
        {{GhostType::Monster, 201, "草灵", 3}, "草灵 Lv:3"},
        {{GhostType::Monster, 201, "草灵", 0}, "草灵"},
        {{GhostType::Monster, 5401, "守卫", 80}, "守卫"},
        {{GhostType::Monster, 2132, "镖车", 5}, "镖车"},
        {{GhostType::Monster, 2168, "战旗", 0}, "战旗(山河)"},
        {{GhostType::Npc, 5, "铁匠"}, "铁匠铺"},
        {{GhostType::Npc, 143, "雕像"}, "龙城(无)"},
        {{GhostType::Pet, 1, "", 1, "张三"}, "张三的宠物"},
        {{GhostType::Dog, 1, "", 7, "张三", 0, 2}, "张三的圣兽(7级)"},
        {{GhostType::Companion, 1, "", 1, "张三"}, "张三的战魂"},
        {{GhostType::Tombstone, 1, "魔龙"}, "复活 25:01:01"}, // longer than a day
    };
    for (const auto& [who, name] : cases) CHECK(nameOf(who, ghost) == name);
    CHECK(nameOf({GhostType::Tombstone, 1, "魔龙"}) == ""); // the monster is back already
    // Has no check of its own: it passes if a missing label is tolerated.
    getAliveGhostNameLabel(nullptr, ghost, {GhostType::Npc});
}

TEST_CASE("the colour of another player's name shows whether that player can be attacked") {
    Game game;
    struct Case {
        int mode, event;
        std::pair<int, int> guild, team; // the player's own one, then the other player's
        int state;
        const char* colour;
    };
    // Guild 0 means none, so in guild mode two zeros give namew, not the nameb of a shared guild.
    // The two team cases differ only in the event: 117 turns namer into nameb for the same team
    // and state.
    const Case cases[] = {
        {EntityProp::pk_Any, 0, {1, 1}, {0, 0}, 2, "ggray"},
        {EntityProp::pk_Guild, 0, {1, 1}, {0, 0}, 0, "nameb"},
        {EntityProp::pk_Guild, 0, {0, 0}, {0, 0}, 0, "namew"},
        {EntityProp::pk_Team, 0, {0, 0}, {4, 4}, 3, "namer"},
        {EntityProp::pk_Team, 117, {0, 0}, {4, 4}, 3, "nameb"},
        {EntityProp::pk_GuildAlly, 0, {0, 0}, {0, 0}, 3, "nameb"},
        {EntityProp::pk_GuildAlly, 0, {1, 2}, {0, 0}, 0, "namer"},
        {EntityProp::pk_Faction, 0, {1, 1}, {0, 0}, 0, "namer"},
    };
    for (const Case& one : cases) {
        CAPTURE(one.mode);
        CAPTURE(one.event);
        HeroData::setProp(EntityProp::attr_pkmode, one.mode);
        HeroData::setProp(EntityProp::attr_event_in, one.event);
        HeroData::setProp(EntityProp::attr_guild_id, one.guild.first);
        HeroData::setProp(EntityProp::attr_team_id, one.team.first);
        AliveGhost other;
        // The other player's guild, team and state come from the ghost, while the player's own
        // values were set in HeroData above.
        other.numbers = {{EntityProp::attr_guild_id, one.guild.second},
                         {EntityProp::attr_team_id, one.team.second},
                         {EntityProp::attr_pkstate, one.state}};
        Label label;
        getAliveGhostNameLabel(&label, other, {GhostType::OtherPlayer, 0, "李四"});
        CHECK(label.colour() == *g_get_color(one.colour));
    }
}

TEST_CASE("refreshing a name label doesn't duplicate its decorations") {
    Game game;
    game.role.map = MapID::lzsc;
    Label guard;
    // The same label is passed twice. Adding the decorations again without removing the old ones
    // would give four children instead of two.
    for (int i = 0; i < 2; ++i) getAliveGhostNameLabel(&guard, {}, {GhostType::Monster, 5408, "霸主", 99});
    CHECK(guard.children().size() == 2);

    game.load("gdAchievementMedal = { { [10] = { name = '龙纹印' } } }");
    AliveGhost official;
    official.numbers[EntityProp::attr_achievement_medal_level] = 10;
    Label player;
    for (int i = 0; i < 2; ++i)
        getAliveGhostNameLabel(&player, official, {GhostType::OtherPlayer, 0, "李四", 1, "", 0, 0, 1});
    // Must stop the test on failure, because the next line reads the first child. The cast there
    // throws if that child isn't a Label.
    REQUIRE(player.children().size() == 1);
    CHECK(dynamic_cast<Label&>(*player.children()[0]).text() == "★一品•龙纹印★");
}

TEST_CASE("one event hides the names of other players' pets") {
    Game game;
    HeroData::setProp(EntityProp::attr_event_in, 21);
    // Visibility is checked, not text, and the pets differ in nothing but the owner's id.
    const auto isNamed = [](std::int64_t owner) {
        Label label;
        getAliveGhostNameLabel(&label, {}, {GhostType::Pet, 1, "小灵狐", 1, "", owner});
        return label.isVisible();
    };
    CHECK(isNamed(game.role.id));
    CHECK_FALSE(isNamed(game.role.id + 1));
}
