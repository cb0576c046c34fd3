#pragma once

#include "logic/runtime/screen.h"
#include "screens/parts/effect_ids.h"

// The bar that fills while the role opens, picks, mines or fishes something. It closes when the role is
// disturbed. With the id 0, it also closes when the player receives ore, and then opens the bar for the next
// piece. Its layout includes GatheringBar.
class GatheringBar : public Screen {
public:
    struct Pace {
        int start;   // percent
        double step; // seconds per percent
        int effect;
    };
    static constexpr Pace picking{0, 0.05, Effect::picking}, mining{4, 0.1, Effect::mining};

    void onEvent(const Event& event) override;

protected:
    explicit GatheringBar(const OpenArgs& open);

    void start(const Pace& pace); // call it again to restart

    virtual void onFull() {}    // called on the tick that shows 100
    virtual void onStopped() {} // called one tick later, when the bar stops
    virtual bool isEndedBy(const Event& event) const;
    virtual bool isEndedByLoss(std::int64_t life) const { return life > 0; }
    void onClosed() override;

    const std::int64_t id; // the id of what is gathered: value 2 of the "ui_open"

private:
    void tick();

    ProgressBar& bar = find<ProgressBar>("ProgressBar_1");
    int percent = 0, timer = -1;
};
