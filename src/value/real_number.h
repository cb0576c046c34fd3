#pragma once

#include <optional>
#include <string>
#include <string_view>

// Reads and writes real numbers. std::from_chars and std::to_chars can't be used, because the standard
// libraries on phones don't support floating point in them.

// These read decimal numbers with a fraction or an exponent, "inf" and "nan". They return nothing when the
// number is too large or too small for a double.
std::optional<double> realIn(std::string_view text); // the whole text must be the number
// Reads the start of the text and moves `at` to the end of the number.
std::optional<double> takeReal(const char*& at, const char* end);

std::string plainNumber(double number);                  // as players read it: 945, 0.00125, 3000000
std::string fixedNumber(double number, int decimals);    // 2 decimals: 945.00
std::string shortNumber(double number, int digits = 14); // may have an exponent: 945, 3e+20
