#pragma once

#include <cstdint>

// Tips of items that the player doesn't own yet, beside the plain one of common_func.h.
namespace CommonFunc {
// Of a piece of equipment, shown as if one of its values were set.
void showItemTipsAndSetProps(std::int64_t item, bool bound, int mode, int key, int value);
void JieSuanShowItemTips(std::int64_t item, bool bound, int mode = 0); // in the form of a settlement
void closeItemTips();                                                  // of any kind
} // namespace CommonFunc
