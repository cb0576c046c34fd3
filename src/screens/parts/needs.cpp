/*
 * Compares what is held with what is needed and shows the result as text, colour or a bar. The
 * comparison itself is in the needColour() with two arguments; the label functions take their
 * colour from there, so equal amounts count as enough everywhere.
 */
#include "screens/parts/needs.h"

#include "logic/text/colour.h"
#include "value/text.h"

Colour metColour(bool isMet) { return *g_get_color(isMet ? "g" : "r"); }

Colour needColour(std::int64_t held, std::int64_t needed) { return metColour(held >= needed); }

Colour needColour(std::int64_t held, std::int64_t needed, Colour enough) {
    // Reached with too little held, the other overload can only return the red.
    return held >= needed ? enough : needColour(held, needed);
}

TextRun needRun(std::int64_t held, std::int64_t needed) {
    return {format("%d/%d", held, needed), needColour(held, needed)};
}

void showNeed(Label& label, std::int64_t held, std::int64_t needed) {
    label.setText(needRun(held, needed).text);
    label.setColour(needColour(held, needed));
}

void showHeld(Label& label, std::int64_t held, std::int64_t needed) {
    label.setNumber(held);
    label.setColour(needColour(held, needed));
}

// Shows the needed number, but its colour still depends on what is held.
void showCost(Label& label, std::int64_t held, std::int64_t needed) {
    label.setNumber(needed);
    label.setColour(needColour(held, needed));
}

void showNeed(Label& left, Label& stroke, Label& right, std::int64_t held, std::int64_t needed) {
    showHeld(left, held, needed);
    stroke.setColour(needColour(held, needed));
    showCost(right, held, needed);
}

void showProgress(ProgressBar& bar, std::int64_t held, std::int64_t needed) {
    // Without the test, a need of 0 would divide by zero. The result isn't capped here: 3 of 5
    // gives 60, and 7 of 5 gives 140.
    bar.setPercent(needed > 0 ? 100.0 * static_cast<double>(held) / static_cast<double>(needed) : 0);
}
