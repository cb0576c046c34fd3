#pragma once

#include "core/clock.h"
#include "engine/widget.h"
#include "logic/text/time_text.h"

// Counts down on a label, once a second: `countDown(label, until(end), clockText)`. Each tick reads the
// clock, so the text is still right after the phone has slept. With `over`, it stops at 0 and calls `over`
// once, at the first tick at the earliest. A new count-down replaces the label's previous one.
using SecondsLeft = std::function<std::int64_t()>;
void countDown(Label& label, SecondsLeft left, std::function<std::string(std::int64_t)> text = daysLeft,
               Callback over = {});
void stopCountDown(Label& label);

SecondsLeft until(std::int64_t end);                         // `end` is in world time
SecondsLeft untilEnd(std::int64_t end);                      // the same for events: ticks show a second less
SecondsLeft whileOpen(std::int64_t start, std::int64_t end); // 0 outside the window
SecondsLeft untilMidnight();

// The whole seconds since it was created. It reads the clock, because timers run late after a pause.
class Stopwatch {
public:
    std::int64_t seconds() const;

private:
    double start = Clock::world();
};
