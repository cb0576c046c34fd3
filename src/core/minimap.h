#pragma once

#include "value/value.h"

// The getters in logic/world/minimap.h call these once per entry to fill the core's minimap and world map.
namespace minimap {
void setMapInfo(int map, const std::string& name, const std::string& resource);
void setMapIcon(const Key& key, const std::string& name, const std::string& button, int x, int y, int radius);

struct Portal {
    std::int64_t key, from, to;
    std::int64_t srcx, srcy, tgtx, tgty;
    std::string targetName;
    std::int64_t tag;
};
void setMapPortal(const Portal& portal);

void setNPCInfo(int npc, const std::string& name, int x, int y);
void setMonsterInfo(int monster, const std::string& name, int x, int y, const Value& showInMinMap);
} // namespace minimap
