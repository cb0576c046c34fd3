#pragma once

#include <optional>
#include <string_view>

// Decimal numbers with a fraction or an exponent, "inf" and "nan". The phones' standard library reads none.
// One that is too large or too small for a double is no number.
std::optional<double> realIn(std::string_view text);              // all of the text
std::optional<double> takeReal(const char*& at, const char* end); // at its front; `at` moves behind it
