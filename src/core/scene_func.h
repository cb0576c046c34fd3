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
void stopAutoMoving();
void SetRoleIDLE();
} // namespace SceneFunc
