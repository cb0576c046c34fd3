#include "screens/parts/after_touch.h"

#include "engine/action.h"
#include "engine/stage.h"

namespace {
constexpr int waitingTag = 7003;
}

void afterTouch(Node& list, Callback redraw) {
    list.stopActions(waitingTag);
    if (!Stage::current().touched()) return redraw();
    const auto look = [&list, redraw = std::move(redraw)] {
        if (Stage::current().touched()) return;
        list.stopActions(waitingTag);
        redraw();
    };
    list.run(forever(call(look)), waitingTag);
}
