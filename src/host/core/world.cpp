/*
 * Answers the layer's questions about beings in the sample world and takes its descriptions of the
 * map. A being is just two maps of properties, numbers and texts, which are read through
 * valueAt(), so a missing property gives 0 or an empty text. The minimap functions share
 * recordCall(), which turns each call into one line for the host.
 */
#include "host/core/world.h"

#include "core/minimap.h"
#include "host/core/value_at.h"
#include "host/host.h"

namespace {

// The stand-in's minimap draws nothing and only records the calls.
template <class... Values> void recordCall(const char* call, const Values&... values) {
    std::string line = call;
    // Converting each argument to a Value first gives numbers, keys and texts the same treatment.
    // Calling setNPCInfo with 5, "A", 3 and 4 records "setNPCInfo 5 A 3 4".
    for (const Value& value : {Value(values)...}) line += " " + value.text();
    Host::current().called(line);
}

} // namespace

std::int64_t AliveGhostFunc::getExData(const AliveGhost& ghost, int property) {
    return valueAt(ghost.numbers, property);
}
std::string AliveGhostFunc::getExStr(const AliveGhost& ghost, int property) {
    return valueAt(ghost.texts, property);
}
bool AliveGhostFunc::isTheAimFriendly() { return Host::current().role.aimsAtFriend; }

void minimap::setMapInfo(int map, const std::string& name, const std::string& resource) {
    recordCall("setMapInfo", map, name, resource);
}
void minimap::setMapIcon(const Key& key, const std::string& name, const std::string& button, int x, int y,
                         int radius) {
    recordCall("setMapIcon", key, name, button, x, y, radius);
}
void minimap::setMapPortal(const Portal& portal) {
    // The fields are written in a fixed order without names, so whoever reads the record depends
    // on that order.
    recordCall("setMapPortal", portal.key, portal.from, portal.to, portal.srcx, portal.srcy, portal.tgtx,
               portal.tgty, portal.targetName, portal.tag);
}
void minimap::setNPCInfo(int npc, const std::string& name, int x, int y) {
    recordCall("setNPCInfo", npc, name, x, y);
}
void minimap::setMonsterInfo(int monster, const std::string& name, int x, int y, const Value& showInMinMap) {
    recordCall("setMonsterInfo", monster, name, x, y, showInMinMap);
}
