/*
 * Hands the rows of the game tables to the core's minimap and world map, with one call for each
 * row. At start-up, the step merge appends further markers to the monsters in gdMaps, so the lists
 * are complete only after it has run. Those markers share one list with the rows that
 * g_set_map_gd_monster adds later, and getMonsterList reduces it to one marker for each id.
 */
#include "logic/world/minimap.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/runtime/startup.h"
#include "value/change_table.h"

#include <set>

namespace {

constinit GameTable t_maps_ex_data{"t_maps_ex_data"};

// The list is read again after it may have been created, as the row has to go into the table that
// gdMaps now holds. Appending at length + 1 continues the keys, which start at 1.
void addMarker(int map, const Value& marker) {
    if (!gdMaps[map]["monsters"].isTable()) changeTable(gdMaps, map, "monsters", Value::table());
    const Value monsters = gdMaps[map]["monsters"];
    changeTable(monsters, monsters.length() + 1, marker);
}

// The file has to be loaded before its table is read. World bosses come after its rows, so where
// both name the same monster on a map, getMonsterList shows the place from the file.
const StartupStep merge("script/maps_ex_data", [] {
    loadModuleFile("script/maps_ex_data");
    for (const auto& [map, fixed] : minimap::ordered_pairs(t_maps_ex_data))
        for (const Value& place : fixed["monsters"].list()) addMarker(map.number(), place);
    for (const auto& [key, boss] : minimap::ordered_pairs(gdWorldMonEvent)) {
        Value place = Value::table();
        place.set("posx", boss["x"]);
        place.set("posy", boss["y"]);
        place.set("id", boss["bossid"]);
        place.set("showInMinMap", 1);
        addMarker(boss["mapid"].num(), place);
    }
    changeTable(gdMaps, MapID::wcld, "resource_ext", "wangcheng");
});

const StartupStep loaded("script/minimap");

} // namespace

std::vector<std::pair<Key, Value>> minimap::ordered_pairs(const Value& table) {
    std::vector<std::pair<Key, Value>> entries;
    for (const Key& key : table.keys()) entries.emplace_back(key, table[key]);
    return entries;
}

void minimap::getMapList() {
    for (const auto& [id, map] : ordered_pairs(gdMaps))
        setMapInfo(id.number(), map["name"].text(), map["resource"].text());
}

void minimap::getMapIconList() {
    for (const auto& [key, icon] : ordered_pairs(gdWorldMap))
        setMapIcon(key, icon["name"].text(), icon["btn"].text(), icon["x"].num(), icon["y"].num(),
                   icon["radius"].num());
}

void minimap::getMapPortals() {
    for (const auto& [id, map] : ordered_pairs(gdMaps))
        for (const auto& [key, portal] : ordered_pairs(map["portals"])) {
            const std::int64_t target = portal["id"].num();
            setMapPortal({key.number(), id.number(), target, portal["srcx"].num(), portal["srcy"].num(),
                          portal["tgtx"].num(), portal["tgty"].num(), gdMaps[target]["name"].text(),
                          portal["tag"].num()});
        }
}

void minimap::getNPCList(int mapid) {
    for (const auto& [key, npc] : ordered_pairs(gdMaps[mapid]["npcs"])) {
        const int id = npc["id"].num();
        setNPCInfo(id, gdNPC[id]["name"].text(), npc["posx"].num(), npc["posy"].num());
    }
}

Point minimap::getMapNpcPos(int mapId, int npcId) {
    for (const auto& [key, npc] : ordered_pairs(gdMaps[mapId]["npcs"]))
        if (npc["id"].num() == npcId)
            return {static_cast<float>(npc["posx"].num()), static_cast<float>(npc["posy"].num())};
    return {};
}

void minimap::getMonsterList(int mapid) {
    if (mapid == 2) return; // it is too crowded to show any
    std::set<std::int64_t> told;
    for (const auto& [key, monster] : ordered_pairs(gdMaps[mapid]["monsters"])) {
        const std::int64_t id = monster["id"].num();
        // A row without an id is skipped before it can take up a place in the set. Of several rows
        // with the same id, the first by key is shown.
        if (monster["id"].isNothing() || !told.insert(id).second) continue;
        setMonsterInfo(id, gdMonsters[id]["name"].text(), monster["posx"].num(), monster["posy"].num(),
                       monster["showInMinMap"]);
    }
}

int map_instance_show_monster_in_min_map(int) { return 1; }
