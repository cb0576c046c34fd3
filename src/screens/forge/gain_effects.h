#pragma once

#include "engine/node.h"

// What celebrates a step towards a piece's next level: that level, or else more experience than is usual.
class GainEffects {
public:
    struct Look {
        Callback bigGain;
        std::function<Node*()> rise; // one at a time
        double riseSeconds;
    };
    struct Step {
        std::int64_t exp; // after it
        bool hasRisen;
        std::optional<std::int64_t> usualGain; // at most; none: no gain is big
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
