#pragma once

#include "engine/widget.h"

// A button that sends a step every half second, the first half a second after its tap, until it is tapped
// again or stopped. It waits for no answer: its screen stops it on a refusal.
class AutoRepeat {
public:
    // A tap does nothing, neither start nor stop, while `isAllowed` says no.
    AutoRepeat(Button& button, Callback step, std::function<bool()> isAllowed);
    AutoRepeat(const AutoRepeat&) = delete;

    bool isRunning() const { return timer.has_value(); }
    void stop();

private:
    Button& button;
    std::optional<int> timer;
};
