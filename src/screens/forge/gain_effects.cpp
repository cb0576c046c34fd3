/*
 * Measures each gain against the experience stored by the step before, and lets a rise take the
 * place of the effect for a big gain.
 */
#include "screens/forge/gain_effects.h"

#include "engine/action.h"

#include <utility>

void GainEffects::show(const Step& step) {
    // The new value is stored even when the level has risen, so the next gain counts from there.
    const std::int64_t gain = step.exp - std::exchange(expBefore, step.exp);
    if (step.hasRisen) return showRise();
    if (step.usualGain && gain > *step.usualGain) look.bigGain();
}

void GainEffects::showRise() {
    if (rising) return;
    rising = look.rise();
    if (rising) rising->run(sequence({delay(look.riseSeconds), removeSelf()}));
}
