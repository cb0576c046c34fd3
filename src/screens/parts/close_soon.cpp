/*
 * Marks the screen as closing, takes the callbacks off its touchable widgets and lets a timer
 * close it. The mark is attached to the screen itself, and it makes a second call return before it
 * could start another timer.
 */
#include "screens/parts/close_soon.h"

namespace {

constexpr double lingerSeconds = 0.2;
constexpr const char* closingMark = "closing";

void deafen(Node& node) {
    for (const NodePtr& child : node.children()) deafen(*child);
    auto* widget = dynamic_cast<Widget*>(&node);
    // Asked before the callbacks are removed, since the answer can depend on them.
    if (!widget || !widget->isTouchable()) return;
    // Without callbacks it would let touches through, unless it is touchable explicitly.
    widget->setTouchable(true);
    widget->onTap({});
    widget->onTouch({});
    if (auto* box = dynamic_cast<CheckBox*>(widget)) box->onChange({});
}

} // namespace

void closeSoon(Screen& screen, Callback closed) {
    if (isClosing(screen)) return;
    screen.attachValue(closingMark, 1);
    deafen(screen);
    screen.after(lingerSeconds, [&screen, closed = std::move(closed)] {
        screen.close();
        if (closed) closed();
    });
}

bool isClosing(const Screen& screen) { return bool(screen.attachedValue(closingMark)); }
