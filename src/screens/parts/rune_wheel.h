#pragma once

#include "engine/widget.h"

#include <array>

// Fills the layout RuneWheel with eight runes, clockwise from twelve o'clock; 0 is an empty slice. A tap on a
// slice opens its rune's tip, and `tip`, a member of TipsType, chooses the actions in it. The first call also
// adds a glow to the wheel.
using WheelRunes = std::array<std::int64_t, 8>;
void showRuneWheel(Widget& wheel, const WheelRunes& runes, int tip = 0);

void showRuneSlices(Widget& wheel, const WheelRunes& runes); // only the pictures
