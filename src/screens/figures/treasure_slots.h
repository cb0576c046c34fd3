#pragma once

#include <cstdint>

class Widget;

// The treasures of the player, or of the viewed player, on boards like those of equipment: each is the icon
// of its level, and none has one at level 0.
using TreasureTip = void (*)(std::int64_t item, int mode); // none: the plain one
void showTreasures(const Widget& layout, bool own, TreasureTip tip = nullptr);

std::int64_t viewedTreasure(const char* key); // its level, by the core's key
