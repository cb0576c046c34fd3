#pragma once

#include <cstdint>

// Tips for items that the player doesn't own yet. common_func.h has the plain one.
namespace CommonFunc {
// Shows a piece of equipment as if its value `key` were `value`.
void showItemTipsAndSetProps(std::int64_t item, bool bound, int mode, int key, int value);
void JieSuanShowItemTips(std::int64_t item, bool bound, int mode = 0); // the variant for settlement screens
void closeItemTips(); // closes the open tip, whatever its kind
} // namespace CommonFunc
