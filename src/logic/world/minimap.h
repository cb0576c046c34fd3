#pragma once

#include "core/minimap.h"
#include "engine/geometry.h"

// Called by the core to get what its minimap and its world map show.
namespace minimap {
void getMapList();
void getMapIconList();
void getMapPortals();
void getNPCList(int mapid);
void getMonsterList(int mapid);
Point getMapNpcPos(int mapId, int npcId); // {0, 0} if the NPC isn't there

std::vector<std::pair<Key, Value>> ordered_pairs(const Value& table); // in ascending key order
} // namespace minimap

int map_instance_show_monster_in_min_map(int mapid);
