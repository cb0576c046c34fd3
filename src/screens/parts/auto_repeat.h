#pragma once

#include "engine/widget.h"
#include "logic/runtime/network.h"

// A button that starts and stops a repetition. `step` runs every half second, for the first time half a
// second after the tap, and sends a request to `function`. It doesn't wait for the answer to the last one, so
// the screen must stop it on a refusal. If two answers are missing, it waits.
class AutoRepeat {
public:
    // While `isAllowed` returns false, a tap neither starts nor stops it.
    AutoRepeat(Button& button, int function, Callback step, std::function<bool()> isAllowed);
    AutoRepeat(const AutoRepeat&) = delete;

    bool isRunning() const { return timer.has_value(); }
    void stop();
    void onNoAnswer(const Message& request); // stops it if the request was one of its steps

private:
    Button& button;
    const int function;
    std::optional<int> timer;
};
