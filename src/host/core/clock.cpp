/*
 * Hands out the host's world time, device time and zone, and turns times into text with the
 * helpers of the logic layer.
 */
#include "core/clock.h"
#include "core/common_func.h"
#include "host/host.h"
#include "logic/text/time_text.h"
#include "value/text.h"

#include <cmath>

double Clock::world() { return Host::current().worldTime; }
double Clock::device() { return Host::current().deviceTime; }
int Clock::zone() { return Host::current().zone; }

// Rounds down, so a fraction before time 0 also goes to the earlier second: -0.5 gives -1.
std::int64_t CommonFunc::getWorldTime() { return static_cast<std::int64_t>(std::floor(Clock::world())); }
std::string CommonFunc::getFormatTime(std::int64_t time) {
    const LocalTime at = localTime(time);
    return format("%02d-%02d %02d:%02d", at.month, at.day, at.hour, at.minute);
}

std::string CommonFunc::timeToString(std::int64_t seconds, int) { return clockText(seconds); }
