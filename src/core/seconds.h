#pragma once

#include <cstdint>

// Durations in seconds, the unit of the clock.
namespace Seconds {
inline constexpr std::int64_t minute = 60, hour = 60 * minute, day = 24 * hour, week = 7 * day;
}
