#pragma once

#include "logic/runtime/screen.h"
#include "logic/text/time_text.h"

// What stands over the map while the player is in an activity: a clock, what the scene's properties say, and
// a way out. The core shows it and takes it away. The derived constructor draws it for the first time.
class InMapDisplay : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    static constexpr int leaveQuestion = 119; // of gdTips

    using Screen::Screen;

    virtual void redraw() {} // the scene's properties have changed

    // Counts down from the time that the core reports now, and stays at zero. Again to begin anew.
    static void runClock(Label& label, std::function<std::string(std::int64_t)> text = clockText);

    void leaveAfterQuestion(Widget& button); // a no shows the main screen again
    static void leaveAtOnce(Widget& button);
};
