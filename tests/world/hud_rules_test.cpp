/*
 * Checks small decisions about what the screen shows: whether a map's story is due, which buffs
 * get an icon, and whether a scene countdown needs redrawing. The answers depend on the player's
 * saved data, buffs and current event, which the tests change between calls.
 */
#include "game.h"

#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/world/hud_rules.h"
#include "logic/world/scene_props.h"

TEST_CASE("a map's story plays once for each player") {
    Game game;
    // Both rows name map 88, but the one of type npc must not count. Otherwise story 3 would still
    // be due after story 5 is marked as seen.
    const Rows stories(
        "gdStory",
        "[3] = { storyType = 'npc', storyData = 88 }, [5] = { storyType = 'map', storyData = 88 }");
    CHECK(g_check_is_in_story(88));
    CHECK_FALSE(g_check_is_in_story(89));
    UserData::setSubData(HeroData::getPID(), "story_id5", 1);
    CHECK_FALSE(g_check_is_in_story(88));
    HeroData::setPID(5);
    CHECK(g_check_is_in_story(88));
}

TEST_CASE("only buffs with a picture and outside the hidden groups are shown") {
    Game game;
    game.load("gdGenes = { [11] = { icon = 'a.png', groupid = 100112 },"
              "[12] = { icon = 'a.png', groupid = 100113 }, [13] = { groupid = 5 },"
              "[14] = { icon = 0 }, [15] = { icon = '0' } }");
    for (const int buff : {11, 12, 13, 14, 15}) HeroData::updateBuff(buff, 60, 0);
    const std::vector<Key> buffs = HeroData::getBuffs();
    // Runs one index past the last buff, because an index without a buff must give false.
    for (int i = 0; i <= std::ssize(buffs); ++i)
        CHECK(g_buff_isneedshow(i) == (i < std::ssize(buffs) && buffs[i] == Key(12)));
}

TEST_CASE("the scene's countdown runs only in its event") {
    Game game;
    cb_set_scene_prop(1910, 5);
    CHECK_FALSE(g_dbtx_isneedrefresh());
    HeroData::setProp(EntityProp::attr_event_in, EID::jqbg);
    CHECK(g_dbtx_isneedrefresh());
    CHECK(g_dbtx_isneedrefresh());
    HeroData::setProp(EntityProp::attr_event_in, EID::yctt);
    CHECK(g_dbtx_isneedrefresh());
    // Four calls lower the value only from 5 to 3, so a true answer doesn't by itself mean that
    // the countdown moved.
    CHECK(cb_get_scene_prop(1910) == Value(3));
}
