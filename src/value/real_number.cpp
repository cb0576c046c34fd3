#include "value/real_number.h"

#include <fast_float/fast_float.h>
#include <fmt/format.h>

#include <cmath>

namespace {

// For a number out of range, fast_float 3.9 returns infinity or 0 without an error.
bool isOutOfRange(double number, std::string_view text) {
    if (number != 0 && !std::isinf(number)) return false;
    const std::string_view beforeExponent = text.substr(0, text.find_first_of("eE"));
    return beforeExponent.find_first_of("123456789") != text.npos;
}

} // namespace

std::optional<double> takeReal(const char*& at, const char* end) {
    double number = 0;
    const auto [behind, error] = fast_float::from_chars(at, end, number);
    if (error != std::errc() || isOutOfRange(number, {at, behind})) return {};
    at = behind;
    return number;
}

std::optional<double> realIn(std::string_view text) {
    const char *at = text.data(), *end = at + text.size();
    const std::optional<double> number = takeReal(at, end);
    return at == end ? number : std::nullopt;
}

// Whole numbers keep all their digits. Others get at most 14 digits, which hides the rounding errors of sums.
std::string plainNumber(double number) {
    const bool hasFraction = std::abs(number - std::trunc(number)) > 0; // false for infinity and nan, too
    const int decimals = hasFraction ? 13 - static_cast<int>(std::floor(std::log10(std::abs(number)))) : 0;
    if (decimals <= 0) return fixedNumber(number, 0);
    std::string text = fixedNumber(number, decimals);
    text.erase(text.find_last_not_of('0') + 1);
    if (text.back() == '.') text.pop_back();
    return text;
}

std::string fixedNumber(double number, int decimals) { return fmt::format("{:.{}f}", number, decimals); }

std::string shortNumber(double number, int digits) { return fmt::format("{:.{}g}", number, digits); }
