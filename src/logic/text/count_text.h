#pragma once

#include "value/value.h"

// Writes a large count in units of ten thousand, with all decimals that it needs: "1.5万", "2万".
inline std::string myriadText(std::int64_t count, std::int64_t plainUpTo = 10000) {
    return count > plainUpTo ? Value(static_cast<double>(count) / 10000).text() + "万"
                             : std::to_string(count);
}

// Writes hundredths of a percent as a percentage, with all decimals that it needs: "1.5%" for 150.
inline std::string hundredthsText(const Value& hundredths) {
    return Value(hundredths.real() / 100).text() + "%";
}
