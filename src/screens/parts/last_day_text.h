#pragma once

#include "core/seconds.h"
#include "value/text.h"

// Formats a time of less than a day with its two largest units: "03小时05分钟", "05分钟09秒", "09秒".
inline std::string lastDayText(std::int64_t left) {
    if (left >= Seconds::hour) return format("%02d小时%02d分钟", left / Seconds::hour, left / 60 % 60);
    return left >= 60 ? format("%02d分钟%02d秒", left / 60, left % 60) : format("%02d秒", left);
}
