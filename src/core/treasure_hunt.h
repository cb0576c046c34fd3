#pragma once

#include <cstdint>

namespace CommonFunc {
int getEquipItemBySid(std::int64_t item); // how many of them the player wears
void setPagePointVisible(bool visible);   // the dots under the bag grid that was made last
} // namespace CommonFunc
