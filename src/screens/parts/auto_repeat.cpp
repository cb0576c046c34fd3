/*
 * Makes a button switch a timer on and off. The timer runs on the button, `timer` holds its id
 * only while it runs, and the title names what the next tap does.
 */
#include "screens/parts/auto_repeat.h"

#include "logic/runtime/requests.h"
#include "screens/parts/rest.h"

namespace {
constexpr double beat = 0.5;
constexpr std::size_t mostPending = 2;
} // namespace

AutoRepeat::AutoRepeat(Button& toggle, int sentTo, Callback step, std::function<bool()> isAllowed)
    : button(toggle), function(sentTo) {
    // No timer exists yet, so this just sets the title.
    stop();
    button.onTap([this, step = std::move(step), isAllowed = std::move(isAllowed)] {
        if (!isAllowed()) return;
        if (timer) return stop();
        timer = button.every(beat, [this, step] {
            // A beat that finds two requests pending is dropped, not made up for later.
            if (countPending(function) < mostPending) step();
        });
        button.setTitle("停 止");
    });
}

void AutoRepeat::stop() {
    if (timer) {
        button.stop(*timer);
        restAfterRun(button);
    }
    timer.reset();
    button.setTitle("自 动");
}

void AutoRepeat::onNoAnswer(const Message& request) {
    if (RequestKind(function).covers(request)) stop();
}
