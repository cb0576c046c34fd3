#include "core/clock.h"
#include "core/common_func.h"
#include "host/host.h"
#include "logic/text/time_text.h"
#include "value/text.h"

#include <chrono>
#include <cmath>

double Clock::world() { return Host::current().worldTime; }
double Clock::device() { return Host::current().deviceTime; }
int Clock::zone() { return Host::current().zone; }

std::int64_t CommonFunc::getWorldTime() { return static_cast<std::int64_t>(std::floor(Clock::world())); }
std::string CommonFunc::getFormatTime(std::int64_t time) {
    using namespace std::chrono;
    const sys_seconds local{seconds(time + Clock::zone())};
    const auto midnight = floor<days>(local);
    const year_month_day date(midnight);
    const hh_mm_ss clock(local - midnight);
    return format("%02d-%02d %02d:%02d", unsigned(date.month()), unsigned(date.day()), clock.hours().count(),
                  clock.minutes().count());
}

std::string CommonFunc::timeToString(std::int64_t seconds, int) { return clockText(seconds); }
