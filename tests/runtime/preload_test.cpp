/*
 * Checks the lookups behind preloading, which answer an unknown name or index with an empty text
 * or a zero, and then the replacement of looks that the base package lacks. Each case builds its
 * own Game. The second one loads small tables first and must run the reset script after that,
 * since the script rewrites what is loaded at that moment.
 */
#include "game.h"

#include "core/tables.h"
#include "logic/client/game_config.h"
#include "logic/client/preload.h"
#include "logic/runtime/startup.h"
#include "logic/world/anim_path.h"

TEST_CASE("the core learns which pictures and sounds to preload") {
    Game game;
    CHECK(get_plist_cnt("welcome") == 0);
    CHECK(get_plist_file("main", 5).file == "ui/plist/login_after_text1.plist");
    CHECK(get_plist_file("main", 6).file == "");
    CHECK(game.takeErrors().empty());
    // An unknown key counts as 0 just like "welcome", but it also logs an error, so the errors are
    // taken both before and after it.
    CHECK(get_plist_cnt("other") == 0);
    CHECK(game.takeErrors() == std::vector<std::string>{"get_plist_data failed, unknown key:other"});

    CHECK(g_get_effect_sound_cnt() == 117);
    CHECK(g_get_effect_sound_path(100) == "");
    CHECK(g_get_effect_sound_path(117) == "data-a/sound/effect_zhaohuanshu.mp3");
    CHECK(g_get_music_sound_path(6) == "data-a/sound/music_haidishijie.mp3");
    CHECK(g_get_effect_sprite_delay("data-a/animation/effect/e_952") == 0.11);
    CHECK(g_get_effect_sprite_delay("data-a/animation/effect/e_1") == 0);
    CHECK(g_is_base_package());
}

TEST_CASE("with the base package, looks that it lacks are replaced in all tables") {
    Game game;
    game.load(
        "gdMiniPkgResMap = { wings = { c_2 = 'c_1' }, weapon = { a = 'w' }, cloth = { b = 'c', c = 'd' } }"
        "gdWingsModel = { { model = 'c_2', icon = 'x.png' }, { model = 'c_3', icon = 'y.png' } }"
        "gdItems = { [1] = { cate = 1, type = 1, anim = 'a' }, [2] = { cate = 1, type = 3, anim = 'a' },"
        "[3] = { cate = 1, anim = 'a' }, [140001] = { cate = 1, type = 3, anim = 'b' } }");
    reload_script_data("data/reset_data_mini");
    // The icon is named after the replaced model: c_2 becomes c_1, while c_3 has no entry and
    // keeps y.png.
    CHECK(gdWingsModel[1]["icon"].text() == "c_1.png");
    CHECK(gdWingsModel[2]["icon"].text() == "y.png");
    // Item 2 keeps its look because the cloth map has no entry for a, and item 3 because it has no
    // type. Item 140001 goes from b to c and on to d.
    const std::pair<int, const char*> items[] = {{1, "w"}, {2, "a"}, {3, "a"}, {140001, "d"}};
    for (const auto& [item, look] : items) CHECK(gdItems[item]["anim"].text() == look);
}
