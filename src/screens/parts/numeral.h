#pragma once

#include "engine/widget.h"

#include <algorithm>

// Shows 1 to 99 as a Chinese numeral. The labels' digit strip has the signs for one to ten. Up to ten, the
// second label is hidden. Above ten, it shows the last sign, and the first label shows the one or two signs
// before it: 十|二, 二|十, 二十|一.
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

// The same for labels in front of a word: a single sign goes into the right label, next to the word.
inline void showNumeralInLine(DigitLabel& left, DigitLabel& right, std::int64_t number) {
    if (number > 10)
        showNumeral(left, right, number);
    else
        showNumeral(right, left, number);
}
