#pragma once

#include "game.h"
#include "host/desk/way.h"

// Taps widgets one after the other, found by name or caption on any screen. The sample server answers each
// time.
inline void taps(Game& game, std::initializer_list<const char*> widgets) {
    game.host.answers = true;
    for (const char* widget : widgets) {
        way::tap(widget)(game.host);
        game.wait(0.6);
    }
}
