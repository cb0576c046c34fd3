#pragma once

#include <cstdint>
#include <string>

class AliveGhost; // the core's record of a player, monster or NPC on the map

namespace AliveGhostFunc {
std::int64_t getExData(const AliveGhost& ghost, int property); // `property` is a member of EntityProp
std::string getExStr(const AliveGhost& ghost, int property);
bool isTheAimFriendly(); // whether the player's current target is friendly
void refreshName();      // redraws the names over all heads
} // namespace AliveGhostFunc
