#pragma once

#include "logic/runtime/screen.h"
#include "logic/text/time_text.h"

// A display over the map of an activity: a clock, information from the scene's properties, and a way out. The
// core opens and closes it. The derived constructor must draw it the first time.
class InMapDisplay : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    static constexpr int leaveQuestion = 119; // a row of gdTips

    using Screen::Screen;

    virtual void redraw() {} // called when the scene's properties have changed

    // Counts down the remaining time that the core reports now, and stays at 0. Call it again to restart.
    static void runClock(Label& label, std::function<std::string(std::int64_t)> text = clockText);

    void leaveAfterQuestion(Widget& button); // a "no" brings the main screen back
    static void leaveAtOnce(Widget& button);
};
