/*
 * Records what the minimap functions report to the host as lines of text and compares them with
 * the loaded tables. One test covers monsters and world bosses, the other maps, portals and NPCs.
 * The order of the lines and their empty fields are part of what is checked.
 */
#include "game.h"

#include "core/tables.h"
#include "logic/runtime/startup.h"
#include "logic/world/minimap.h"

#include <utility>

namespace {

// Clears the calls made so far, for instance while loading, so that the result holds just those
// made by the given function.
std::vector<std::string> told(Game& game, const std::function<void()>& asked) {
    game.host.calls.clear();
    asked();
    return std::exchange(game.host.calls, {});
}

} // namespace

TEST_CASE("the minimap gets each kind of monster of a map once, and the world bosses") {
    Game game;
    game.load(
        "gdMonsters = { [1] = { name = '狼' }, [9] = { name = '魔龙' } }"
        "gdMaps = { [2] = { monsters = { { id = 1, posx = 1, posy = 1 } } },"
        "[1005] = { monsters = { { id = 1, posx = 3, posy = 4 }, { id = 1, posx = 5, posy = 6 } } } }"
        "gdWorldMonEvent = { { mapid = 1005, bossid = 9, x = 60, y = 64 }, { mapid = 99, bossid = 9 } }");
    reload_script_data("script/maps_ex_data");
    // Two rows of monster 1 give one line with the first position, 3 4. The boss row for map 99 is
    // left out, and the boss line ends in an extra 1.
    CHECK(told(game, [] { minimap::getMonsterList(1005); }) ==
          std::vector<std::string>{"setMonsterInfo 1 狼 3 4 ", "setMonsterInfo 9 魔龙 60 64 1"});
    CHECK(told(game, [] { minimap::getMonsterList(2); }).empty());
    CHECK(gdMaps[2]["monsters"].length() == 13); // including the places where monsters gather
}

TEST_CASE("the world map gets its maps, portals and NPCs, even if table rows are missing") {
    Game game;
    game.load("gdNPC = {} gdMaps = { [3] = { name = '荒石岭', resource = 'hsl',"
              "portals = { [4] = { id = 8, srcx = 1, srcy = 2, tgtx = 3, tgty = 4 } },"
              "npcs = { { id = 6, posx = 10, posy = 20 } } } }");
    CHECK(told(game, minimap::getMapList) == std::vector<std::string>{"setMapInfo 3 荒石岭 hsl"});
    // Two spaces in a row mark an empty text: no row exists for map 8, nor for NPC 6 below.
    CHECK(told(game, minimap::getMapPortals) == std::vector<std::string>{"setMapPortal 4 3 8 1 2 3 4  0"});
    CHECK(told(game, [] { minimap::getNPCList(3); }) == std::vector<std::string>{"setNPCInfo 6  10 20"});
    CHECK(minimap::getMapNpcPos(3, 6) == Point{10, 20});
    // An NPC that isn't on the map yields the origin, so callers can't tell it from one standing
    // there.
    CHECK(minimap::getMapNpcPos(3, 7) == Point{0, 0});
}
