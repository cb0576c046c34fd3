#pragma once

#include "value/value.h"

// Writes a large count in units of ten thousand, with all decimals that it needs: "1.5万", "2万".
inline std::string myriadText(std::int64_t count, std::int64_t plainUpTo = 10000) {
    return count > plainUpTo ? Value(static_cast<double>(count) / 10000).text() + "万"
                             : std::to_string(count);
}
