#pragma once

#include "engine/widget.h"

#include <algorithm>

// One to nineteen in labels whose strip runs from the numeral one to ten. Up to ten the second is hidden.
inline void showNumeral(DigitLabel& first, DigitLabel& second, std::int64_t number) {
    first.setNumber(std::clamp<std::int64_t>(number - 1, 0, 9));
    second.setVisible(number > 10);
    if (number > 10) second.setNumber(number % 10 - 1);
}
