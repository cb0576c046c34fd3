#pragma once

#include <cstdint>

namespace SceneFunc {
int getCurrentMapID();
void teleportToNpc(std::int64_t npc);
void teleportToMap(std::int64_t map);
void backToNormalMap();
void openAutoAttack();
void closeAutoAttack();
void stopAutoMoving();
} // namespace SceneFunc
