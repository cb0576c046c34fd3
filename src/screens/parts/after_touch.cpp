/*
 * Runs `redraw` at once or, while the list is touched, leaves a repeating action on the list that
 * looks until the touch has ended. The action's tag lets a newer call replace a waiting one.
 */
#include "screens/parts/after_touch.h"

#include "engine/action.h"
#include "engine/stage.h"
#include "logic/runtime/requests.h"

namespace {
constexpr int waitingTag = 7003;

bool isTouched(const Node& list) {
    const Node* node = Stage::current().touched();
    while (node && node != &list) node = node->parent();
    return node;
}
} // namespace

void afterTouch(Node& list, Callback redraw) {
    list.stopActions(waitingTag);
    if (!isTouched(list)) return redraw();
    ignoreRepeatedTap();
    const auto look = [&list, redraw = std::move(redraw)] {
        if (isTouched(list)) return;
        list.stopActions(waitingTag);
        redraw();
    };
    list.run(forever(call(look)), waitingTag);
}
