#pragma once

#include <cstdint>
#include <iterator>

// The grade of the achievement seal at a level from 1 to 10, otherwise "".
inline const char* medalGrade(std::int64_t level) {
    constexpr const char* grades[] = {"凡品", "九品", "八品", "七品", "六品",
                                      "五品", "四品", "三品", "二品", "一品"};
    return level >= 1 && level <= std::ssize(grades) ? grades[level - 1] : "";
}
