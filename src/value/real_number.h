#pragma once

#include <optional>
#include <string>
#include <string_view>

// Reads and writes real numbers without std::from_chars and std::to_chars, which the standard libraries of
// phones lack for them.

// Decimal numbers with a fraction or an exponent, "inf" and "nan". One that is too large or too small for a
// double is no number.
std::optional<double> realIn(std::string_view text);              // all of the text
std::optional<double> takeReal(const char*& at, const char* end); // at its front; `at` moves behind it

std::string plainNumber(double number);                  // as players read it: 945, 0.00125, 3000000
std::string fixedNumber(double number, int decimals);    // 2 decimals: 945.00
std::string shortNumber(double number, int digits = 14); // may have an exponent: 945, 3e+20
