#include "screens/parts/auto_repeat.h"

#include "screens/parts/rest.h"

namespace {
constexpr double beat = 0.5;
}

AutoRepeat::AutoRepeat(Button& toggle, Callback step, std::function<bool()> isAllowed) : button(toggle) {
    stop();
    button.onTap([this, step = std::move(step), isAllowed = std::move(isAllowed)] {
        if (!isAllowed()) return;
        if (timer) return stop();
        timer = button.every(beat, step);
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
