#pragma once

#include "value/value.h"

// "1.5万", "2万": a large count in ten thousands, with all the decimals that it needs.
inline std::string myriadText(std::int64_t count, std::int64_t plainUpTo = 10000) {
    return count > plainUpTo ? Value(static_cast<double>(count) / 10000).text() + "万"
                             : std::to_string(count);
}
