#pragma once

#include <cstdint>
#include <string>

class AliveGhost; // whoever stands in the world, as the core knows it

namespace AliveGhostFunc {
std::int64_t getExData(const AliveGhost& ghost, int property); // a member of EntityProp
std::string getExStr(const AliveGhost& ghost, int property);
bool isTheAimFriendly(); // of the player's current target
void refreshName();      // draws all names over heads anew
} // namespace AliveGhostFunc
