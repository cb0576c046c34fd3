#pragma once

#include "engine/widget.h"

#include <array>

// Fills the layout RuneWheel: eight runes clockwise from twelve o'clock, 0 for an empty slice. A tap on a
// slice shows its rune's tip, which offers what a member of TipsType says. The wheel glows, once.
using WheelRunes = std::array<std::int64_t, 8>;
void showRuneWheel(Widget& wheel, const WheelRunes& runes, int tip = 0);

void showRuneSlices(Widget& wheel, const WheelRunes& runes); // the pictures alone
