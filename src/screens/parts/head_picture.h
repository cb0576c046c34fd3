#pragma once

#include "value/text.h"

// The portrait of a player; "" for an unknown job or gender.
inline std::string headPicture(std::int64_t job, std::int64_t gender) {
    constexpr const char* jobs[] = {"zhanshi", "fashi", "daoshi"};
    if (job < 1 || job > 3 || gender < 1 || gender > 2) return "";
    return format("bg_main_%s_%s.png", jobs[job - 1], gender == 1 ? "nan" : "nv");
}
