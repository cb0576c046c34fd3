#pragma once

#include <cstdint>
#include <string>

// The player's place among others, and comparisons with the player who was viewed last.
namespace CommonFunc {
int getSelfRank(int chart); // 0 when the ranking doesn't list the player
std::string getServerName();
std::string getRoleExstr(int property);      // a property of the viewed player: a member of EntityProp
void showItemCompareTips(int idx, int mode); // compares the viewed player's piece with the player's own
void showBaowuCompareTips(std::int64_t item, int mode); // does the same for a treasure; `mode` says which one
} // namespace CommonFunc

namespace GameData {
std::int64_t getOtherRolePid(); // id of the viewed player
} // namespace GameData
