#pragma once

#include "engine/widget.h"

#include <utility>

// Keeps what a screen shows up to date. It looks at a value once a frame and calls `redraw` when the value
// has changed, whatever has changed it: an event, another window, a shop or the server.
//
//     follow(*this, [] { return CommonFunc::getItemCount(pill); }, [this] { showPills(); });
//
// The value can also be a tuple or a vector of numbers and texts, but not a table: one that was changed in
// place still equals itself. The screen may have drawn the same change already, when its event arrived. So
// `redraw` should only write what depends on the value, and leave alone what the player has chosen or typed.
// If it takes a while to work out the value, pass the seconds between two looks.
template <class Look> void follow(Node& screen, Look look, Callback redraw, double seconds = 0) {
    screen.every(seconds, [look, last = look(), redraw = std::move(redraw)]() mutable {
        auto now = look();
        if (now == last) return;
        last = std::move(now);
        redraw();
    });
}

// Writes a number into a Label or a DigitLabel, and keeps it up to date.
template <class AnyLabel, class Look> void followNumber(AnyLabel& label, Look number) {
    const auto write = [&label, number] { label.setNumber(number()); };
    write();
    follow(label, number, write);
}
