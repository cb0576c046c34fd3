#pragma once

#include <cstdint>

class Widget;

// Shows the treasures of the player, or of the viewed player, on boards like those for equipment, and follows
// their levels. The icon depends on the level; at level 0 the board stays empty.
using TreasureTip = void (*)(std::int64_t item, int mode); // null: the core's own tip
void showTreasures(const Widget& layout, bool own, TreasureTip tip = nullptr);

std::int64_t viewedTreasure(const char* key); // the level of a viewed player's treasure
