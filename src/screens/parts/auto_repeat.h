#pragma once

#include "engine/widget.h"
#include "logic/runtime/network.h"

// A button that starts and stops a repetition. `step` sends a request to `function` every half second, for
// the first time half a second after the tap. Only two of them can be pending, because the player would later
// pay for all that a stalled line holds back. The screen must stop the repetition on a refusal.
class AutoRepeat {
public:
    // While `isAllowed` returns false, a tap neither starts nor stops it.
    AutoRepeat(Button& button, int function, Callback step, std::function<bool()> isAllowed);
    AutoRepeat(const AutoRepeat&) = delete;

    bool isRunning() const { return timer.has_value(); }
    void stop();
    void onNoAnswer(const Message& request); // stops it if `function` doesn't answer

private:
    Button& button;
    const int function;
    std::optional<int> timer;
};
