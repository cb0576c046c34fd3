/*
 * Writes a text on a label at once and then from a repeating action, asking a SecondsLeft function
 * for the number each time. The functions below make such sources from a moment, a window or the
 * end of the day.
 */
#include "screens/parts/count_down.h"

#include "core/common_func.h"
#include "core/seconds.h"
#include "engine/action.h"
#include "logic/events/server_days.h"

#include <cmath>
#include <utility>

namespace {
constexpr int countingTag = 7002;
}

void countDown(Label& label, SecondsLeft left, std::function<std::string(std::int64_t)> text, Callback over) {
    stopCountDown(label);
    label.setText(text(left()));
    const auto tick = [&label, left = std::move(left), text = std::move(text), over = std::move(over)] {
        // Called once per tick, because the function from untilEnd changes with its first call.
        const std::int64_t seconds = left();
        label.setText(text(seconds));
        // Without `over` the ticks go on past 0, so `text` may get negative numbers.
        if (seconds > 0 || !over) return;
        stopCountDown(label);
        over();
    };
    label.run(forever(sequence({delay(1), call(tick)})), countingTag);
}

void stopCountDown(Label& label) { label.stopActions(countingTag); }

SecondsLeft until(std::int64_t end) {
    return [end] { return end - CommonFunc::getWorldTime(); };
}

// Ten seconds before the end, the texts count 10, 8, 7.
SecondsLeft untilEnd(std::int64_t end) {
    // On purpose, every text after the first shows one second less than is really left.
    return
        [end, behind = 0]() mutable { return end - CommonFunc::getWorldTime() - std::exchange(behind, 1); };
}

SecondsLeft whileOpen(std::int64_t start, std::int64_t end) {
    return [=] {
        const std::int64_t now = CommonFunc::getWorldTime();
        return start <= now && now <= end ? end - now : 0;
    };
}

SecondsLeft untilMidnight() {
    return [] {
        const std::int64_t now = CommonFunc::getWorldTime();
        // The day's last second counts as 0, so at 23:59:50 this returns 9.
        return localMidnight(now) + Seconds::day - 1 - now;
    };
}

std::int64_t Stopwatch::seconds() const { return std::llround(Clock::world() - start); }
