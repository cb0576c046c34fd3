#pragma once

#include "engine/widget.h"
#include "logic/text/time_text.h"

// A label that counts down each second: `countDown(label, until(end), clockText)`. It asks the clock, so it
// is right also after the phone has slept. With `over` it stops at 0 and calls that once, never before the
// first tick. A new count-down on a label ends its last one.
using SecondsLeft = std::function<std::int64_t()>;
void countDown(Label& label, SecondsLeft left, std::function<std::string(std::int64_t)> text = daysLeft,
               Callback over = {});
void stopCountDown(Label& label);

SecondsLeft until(std::int64_t end);                         // in world time
SecondsLeft untilEnd(std::int64_t end);                      // of an event: its ticks are a second behind
SecondsLeft whileOpen(std::int64_t start, std::int64_t end); // 0 outside the window
SecondsLeft untilMidnight();
