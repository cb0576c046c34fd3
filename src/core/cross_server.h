#pragma once

#include <cstdint>

namespace CommonFunc {
void LeaveCrossServer(); // its outcome: "msg_finish" from "HandleMessageLeaveCrossResponse"
void setRoleAutoMoveToFishState(bool fishes, int direction); // at the end of the walk
void setDress(int layer, std::int64_t look);                 // of the player: a member of HeroModelType
} // namespace CommonFunc
