#pragma once

#include <cstdint>

namespace CommonFunc {
int getEquipItemBySid(std::int64_t item); // how many of them the player is wearing
} // namespace CommonFunc
