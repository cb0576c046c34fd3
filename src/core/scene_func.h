#pragma once

#include <cstdint>

namespace SceneFunc {
int getCurrentMapID();
void teleportToNpc(std::int64_t npc);
void teleportToMap(std::int64_t transferId);
void teleportToMap(std::int64_t map, int x, int y);
void backToNormalMap();
void openAutoAttack();
void closeAutoAttack();
// The role goes there and attacks a monster of this kind.
void gotoMapKillMonster(std::int64_t map, std::int64_t monster);
void ClearRoleAim();
void AutoMoveToMapPos(std::int64_t map, int x, int y, int distance); // the role walks there
void autoMoveToNPC(std::int64_t npc);
void stopAutoMoving();
void SetRoleIDLE();
} // namespace SceneFunc
