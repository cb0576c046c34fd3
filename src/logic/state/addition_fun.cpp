/*
 * Gives the running day of the server by the device clock.
 */
#include "logic/state/addition_fun.h"

#include "core/clock.h"
#include "logic/events/server_days.h"
#include "logic/runtime/startup.h"

#include <algorithm>

namespace {
const StartupStep loaded("script/addition_fun");
}

std::int64_t getWorldBeginDays() {
    const std::int64_t opened = serverOpenedAt();
    // A device clock behind the opening time counts as the opening itself.
    return runningDay(opened, std::max(opened, static_cast<std::int64_t>(Clock::device())));
}
