#pragma once

#include "engine/widget.h"

// A button that starts and stops a repetition. `step` runs every half second, for the first time half a
// second after the tap. It doesn't wait for answers, so the screen must stop it on a refusal.
class AutoRepeat {
public:
    // While `isAllowed` returns false, a tap neither starts nor stops it.
    AutoRepeat(Button& button, Callback step, std::function<bool()> isAllowed);
    AutoRepeat(const AutoRepeat&) = delete;

    bool isRunning() const { return timer.has_value(); }
    void stop();

private:
    Button& button;
    std::optional<int> timer;
};
