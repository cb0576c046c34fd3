#pragma once

#include "core/enums.h"
#include "core/tables.h"

#include <array>

// The minimum and the maximum attack that a ring of this level adds.
inline std::array<std::int64_t, 2> ringAttack(std::int64_t level) {
    std::array<std::int64_t, 2> sums{};
    for (const Value& entry : gdRingUpgrade[level]["attr"].list())
        for (const int bound : {0, 1})
            if (entry["type"].num() == Combat::prop_Physical_Attack + bound)
                sums[bound] += entry["data"].num();
    return sums;
}
