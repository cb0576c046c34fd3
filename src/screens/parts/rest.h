#pragma once

#include "engine/widget.h"

#include <cstdint>
#include <utility>

// Lets a widget take no touches for a moment. Call it when a tap suddenly means something dearer, such as
// buying instead of claiming, because the player may already be tapping again.
void letRest(Widget& widget, double seconds);

// Call it when an automatic run ends, with the button that starts and stops it. The button rests for a
// second, because the player may still be tapping to stop this run, and would start the next one.
void restAfterRun(Button& button);

// The price of a button, which may rise with each tap. When it has risen, the button rests for a second:
//
//     TapPrice price; // a member of the screen
//     price.set(button, row["gold"].num());
class TapPrice {
public:
    void set(Widget& button, std::int64_t price) {
        if (price > std::exchange(last, price)) letRest(button, 1);
    }

private:
    std::int64_t last = INT64_MAX; // so the first price is no rise
};
