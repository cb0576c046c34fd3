/*
 * Moves the role through the sample world on behalf of the layer and records each movement call
 * with the host. Jumps to another place go through ask(), which plays the server's delay, while
 * movement within the current map walks at once. The file also keeps the entity that the role aims
 * at, which aimAt() sets and the core's getters read.
 */
#include "core/scene_func.h"
#include "core/common_func.h"
#include "core/tables.h"
#include "host/sample/maps.h"
#include "host/sample/quests.h"
#include "host/sample/victories.h"
#include "host/sample/walking.h"
#include "logic/world/scene_props.h"
#include "value/find_row.h"
#include "value/run.h"
#include "value/text.h"

namespace {

// The entity aimed at, where 0 stands for no aim.
Run<std::int64_t> aim;

// Asks the server to move the role, which happens a moment later.
void ask(std::string call, Callback granted) {
    Host& host = Host::current();
    host.called(std::move(call));
    // The call is recorded in either case. When the host does not answer, the role simply stays
    // where it is.
    if (host.answers) host.later(0.15, std::move(granted));
}

} // namespace

int SceneFunc::getCurrentMapID() { return Host::current().role.map; }

void SceneFunc::teleportToNpc(std::int64_t npc) {
    ask(format("teleportToNpc %d", npc), [npc] { Host::current().goToNpc(static_cast<int>(npc)); });
}
void SceneFunc::teleportToMap(std::int64_t id) {
    // Read now and captured by value, because the panel may have been closed by the time the
    // server's answer arrives.
    const bool huntsBosses = Host::current().screen("BossPanel");
    ask(format("teleportToMap %d", id), [=] {
        transfer(static_cast<int>(id));
        if (huntsBosses) hunt();
    });
}
void SceneFunc::teleportToMap(std::int64_t map, int x, int y) {
    ask(format("teleportToMap %d %d %d", map, x, y), [=] {
        Host::current().enterMap(static_cast<int>(map), {x, y});
    });
}
// Leaves the instance first and then resumes the quest line that setCurrentDoingTaskForLua()
// remembered.
void SceneFunc::backToNormalMap() {
    ask("backToNormalMap", [] {
        leaveInstance();
        // The exchange resets the line to 0, so it is resumed once; a line of 0 means there is
        // nothing to resume.
        if (const int line = std::exchange(Host::current().role.questLine, 0)) followQuestLine(line);
    });
}

void SceneFunc::openAutoAttack() {
    Host::current().called("openAutoAttack");
    huntPig();
}
void SceneFunc::closeAutoAttack() { Host::current().called("closeAutoAttack"); }

void aimAt(std::int64_t entity) { *aim = entity; }
std::int64_t CommonFunc::getTheAimID() { return *aim; }
void SceneFunc::ClearRoleAim() {
    Host::current().called("ClearRoleAim");
    aimAt(0);
}

void SceneFunc::gotoMapKillMonster(std::int64_t map, std::int64_t monster) {
    Host::current().called(format("gotoMapKillMonster %d %d", map, monster));
    const Value place = findRow(gdMaps[map]["monsters"], {{"id", monster}}).row;
    // With an unknown monster, or one on a map where the role is not, the call is recorded and the
    // role does not move.
    if (!place || map != getCurrentMapID()) return;
    walkTo({static_cast<int>(place["posx"].num()), static_cast<int>(place["posy"].num())});
}

// Kind 1 asks for a number and any other kind for a text. A property that does not hold a text
// then reads as an empty one, so callers get the type they asked for.
Value CommonFunc::getDataFuncId(int kind, int property) {
    const Value value = cb_get_scene_prop(property);
    if (kind == 1) return value.num();
    return value.isText() ? value : "";
}

// The sample world has no paths between its maps, so the role is put directly on another map.
void SceneFunc::AutoMoveToMapPos(std::int64_t map, int x, int y, int) {
    const std::string call = format("AutoMoveToMapPos %d %d %d", map, x, y);
    // The jump is recorded by ask(), the walk below by its own called(), so each path records the
    // call once.
    if (map != getCurrentMapID())
        return ask(call, [=] { Host::current().enterMap(static_cast<int>(map), {x, y}); });
    Host::current().called(call);
    walkTo({x, y});
}

void SceneFunc::autoMoveToNPC(std::int64_t npc) {
    const std::string call = format("autoMoveToNPC %d", npc);
    const std::optional<Host::Cell> cell = cellOfNpc(npc);
    // Without a cell to walk to, the role is put at the NPC after the server's delay.
    if (!cell) return ask(call, [npc] { Host::current().goToNpc(static_cast<int>(npc)); });
    Host::current().called(call);
    walkTo(*cell, [npc] {
        // Runs on arrival, and touches just those NPCs that have a function to open.
        if (gdNPC[npc]["nFunction"]) Host::current().touchNpc(static_cast<int>(npc));
    });
}

void SceneFunc::stopAutoMoving() {
    Host::current().called("stopAutoMoving");
    stopWalking();
}

void SceneFunc::SetRoleIDLE() {
    Host::current().called("SetRoleIDLE");
    standStill();
}

void CommonFunc::gotoNpc(std::int64_t npc) {
    ask(format("gotoNpc %d", npc), [npc] { Host::current().goToNpc(static_cast<int>(npc)); });
}
int CommonFunc::getNpcID() { return Host::current().role.npc; }
