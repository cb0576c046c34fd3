/*
 * Delays a first tap on a timer, which a second tap stops to run `twice` instead.
 */
#include "screens/parts/double_tap.h"

namespace {
constexpr double window = 0.2;
}

void DoubleTap::tap(std::int64_t slot, Callback once, const Callback& twice) {
    // Read before cancel(), which empties `waiting`.
    const bool isSecond = waiting == slot;
    cancel();
    if (isSecond) return twice();
    if (!owner) return;
    waiting = slot;
    timer = owner->after(window, [this, once = std::move(once)] {
        waiting.reset();
        once();
    });
}

void DoubleTap::cancel() {
    if (waiting && owner) owner->stop(timer);
    waiting.reset();
}
