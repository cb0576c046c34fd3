#pragma once

#include <cstdint>

namespace CommonFunc {
void LeaveCrossServer(); // reports its result as "msg_finish" from "HandleMessageLeaveCrossResponse"
// Whether the role starts fishing when its walk ends.
void setRoleAutoMoveToFishState(bool fishes, int direction);
// Sets a look of the player; `layer` is a member of HeroModelType.
void setDress(int layer, std::int64_t look);
} // namespace CommonFunc
