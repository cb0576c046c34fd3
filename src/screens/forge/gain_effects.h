#pragma once

#include "engine/node.h"

// Plays an effect after a step towards a piece's next level: one if the level has risen, another if the step
// gave more experience than usual.
class GainEffects {
public:
    struct Look {
        Callback bigGain;
        std::function<Node*()> rise; // not started again while it plays
        double riseSeconds;
    };
    struct Step {
        std::int64_t exp; // after the step
        bool hasRisen;
        std::optional<std::int64_t> usualGain; // the usual maximum; none: no gain is big
    };

    explicit GainEffects(Look look) : look(std::move(look)) {}

    void countFrom(std::int64_t exp) { expBefore = exp; }
    void show(const Step& step);

private:
    void showRise();

    const Look look;
    std::int64_t expBefore = 0;
    NodeRef<> rising;
};
