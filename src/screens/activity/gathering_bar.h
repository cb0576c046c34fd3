#pragma once

#include "logic/runtime/screen.h"
#include "screens/parts/effect_ids.h"

// The bar that fills while the player opens, picks, mines or fishes. Whatever disturbs the player ends it.
// With the id 0 a piece of ore ends it too, and asks for the bar of the next one. Its layout includes
// GatheringBar.
class GatheringBar : public Screen {
public:
    struct Pace {
        int start;   // percent
        double step; // seconds for each
        int effect;
    };
    static constexpr Pace picking{0, 0.05, Effect::picking}, mining{4, 0.1, Effect::mining};

    void onEvent(const Event& event) override;

protected:
    explicit GatheringBar(const OpenArgs& open);

    void start(const Pace& pace); // again to begin anew

    virtual void onFull() {}    // on the tick that shows 100
    virtual void onStopped() {} // on the one after it, which is the last
    virtual bool isEndedBy(const Event& event) const;
    virtual bool isEndedByLoss(std::int64_t life) const { return life > 0; }
    void onClosed() override;

    const std::int64_t id; // of what is gathered: value 2 of the opening

private:
    void tick();

    ProgressBar& bar = find<ProgressBar>("ProgressBar_1");
    int percent = 0, timer = -1;
};
