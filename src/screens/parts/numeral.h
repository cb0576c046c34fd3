#pragma once

#include "engine/widget.h"

#include <algorithm>

// One to ninety-nine in labels whose strip runs from the numeral one to ten. Up to ten the second is hidden;
// from there on it has the last sign, and the first the one or two before it: 十|二, 二|十, 二十|一.
inline void showNumeral(DigitLabel& first, DigitLabel& second, std::int64_t number) {
    constexpr char ten = '9';
    number = std::clamp<std::int64_t>(number, 1, 99);
    std::string signs;
    if (number >= 20) signs += std::to_string(number / 10 - 1);
    if (number >= 10) signs += ten;
    if (number % 10) signs += std::to_string(number % 10 - 1);
    first.setVisible(true);
    second.setVisible(number > 10);
    if (number > 10) {
        second.setText({signs.back()});
        signs.pop_back();
    }
    first.setText(signs);
}

// The same in a line that ends at a word: a single sign stands at the right.
inline void showNumeralInLine(DigitLabel& left, DigitLabel& right, std::int64_t number) {
    if (number > 10)
        showNumeral(left, right, number);
    else
        showNumeral(right, left, number);
}
