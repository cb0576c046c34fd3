#pragma once

#include <cstdint>
#include <string>

// The player among the others, and beside the one that was viewed last.
namespace CommonFunc {
int getSelfRank(int chart); // 0 when the chart doesn't list the player
std::string getServerName();
std::string getRoleExstr(int property);                 // of the viewed player: a member of EntityProp
void showItemCompareTips(int idx, int mode);            // a piece of the viewed player beside the own one
void showBaowuCompareTips(std::int64_t item, int mode); // the same for the treasure that the mode names
} // namespace CommonFunc

namespace GameData {
std::int64_t getOtherRolePid(); // the key of the viewed player's hero
} // namespace GameData
