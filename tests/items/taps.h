#pragma once

#include "game.h"
#include "host/desk/way.h"

// Each by its name or its caption, wherever it stands. The sample server answers before the next one.
inline void taps(Game& game, std::initializer_list<const char*> widgets) {
    game.host.answers = true;
    for (const char* widget : widgets) {
        way::tap(widget)(game.host);
        game.wait(0.6);
    }
}
