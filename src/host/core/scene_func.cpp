#include "core/scene_func.h"
#include "core/common_func.h"
#include "host/host.h"

int SceneFunc::getCurrentMapID() { return Host::current().role.map; }
void SceneFunc::teleportToNpc(std::int64_t npc) {
    Host::current().called("teleportToNpc " + std::to_string(npc));
    if (Host::current().answers)
        Host::current().later(0.15, [npc] { Host::current().goToNpc(static_cast<int>(npc)); });
}
void SceneFunc::teleportToMap(std::int64_t map) {
    Host::current().called("teleportToMap " + std::to_string(map));
}
void SceneFunc::backToNormalMap() { Host::current().called("backToNormalMap"); }
void SceneFunc::openAutoAttack() { Host::current().called("openAutoAttack"); }
void SceneFunc::closeAutoAttack() { Host::current().called("closeAutoAttack"); }
void SceneFunc::stopAutoMoving() { Host::current().called("stopAutoMoving"); }

int CommonFunc::getNpcID() { return Host::current().role.npc; }
