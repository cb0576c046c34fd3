#include "logic/world/minimap.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/runtime/startup.h"

#include <set>

namespace {

struct Markers {
    int map;
    std::vector<Point> at;
};

// Where monsters gather on maps whose own data doesn't say.
const Markers t_maps_ex_data[] = {
    {2,
     {{106, 76},
      {110, 56},
      {116, 100},
      {136, 118},
      {134, 78},
      {18, 118},
      {74, 110},
      {136, 42},
      {98, 18},
      {130, 32},
      {30, 58},
      {76, 42}}},
    {3, {{64, 80}, {28, 84}, {46, 12}, {108, 38}, {68, 46}, {38, 110}, {64, 32}}},
    {1005, {{112, 114}, {24, 28}, {94, 90}}},
    {1002, {{72, 28}}},
    {1008, {{32, 12}, {140, 12}, {42, 110}, {42, 32}}},
    {1009, {{126, 32}, {52, 52}}},
    {1015, {{138, 36}}},
    {1130, {{84, 98}, {96, 38}, {38, 100}}},
    {1143, {{40, 60}, {54, 14}, {62, 64}}},
    {1144, {{36, 30}, {48, 20}, {58, 50}}},
    {1145, {{120, 88}, {90, 12}, {92, 98}}},
    {1132,
     {{106, 54},
      {24, 50},
      {60, 116},
      {54, 72},
      {38, 72},
      {76, 102},
      {38, 18},
      {136, 106},
      {66, 14},
      {86, 112}}},
};

void addMarker(int map, const Value& marker) {
    Value row = gdMaps[map];
    if (row.isNothing()) return;
    Value monsters = row["monsters"];
    if (!monsters.isTable()) row.set("monsters", monsters = Value::table());
    monsters.set(monsters.length() + 1, marker);
}

Value marker(const Value& x, const Value& y) {
    Value marker = Value::table();
    marker.set("posx", x);
    marker.set("posy", y);
    return marker;
}

const StartupStep merge("script/maps_ex_data", [] {
    for (const Markers& map : t_maps_ex_data)
        for (const Point at : map.at) addMarker(map.map, marker(at.x, at.y));
    for (const auto& [key, boss] : minimap::ordered_pairs(gdWorldMonEvent)) {
        Value place = marker(boss["x"], boss["y"]);
        place.set("id", boss["bossid"]);
        place.set("showInMinMap", 1);
        addMarker(boss["mapid"].num(), place);
    }
    gdMaps[MapID::wcld].set("resource_ext", "wangcheng");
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
        if (monster["id"].isNothing() || !told.insert(id).second) continue;
        setMonsterInfo(id, gdMonsters[id]["name"].text(), monster["posx"].num(), monster["posy"].num(),
                       monster["showInMinMap"]);
    }
}

int map_instance_show_monster_in_min_map(int) { return 1; }
