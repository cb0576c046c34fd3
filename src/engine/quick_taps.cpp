#include "engine/quick_taps.h"

#include "engine/look.h"
#include "engine/stage.h"

#include <algorithm>

namespace {
constexpr double reaction = 0.4; // what a player needs to notice what a tap has changed
constexpr double longest = 2;    // after the first tap; otherwise, the game would feel dead
constexpr float farthest = 40;   // from the first tap

// The words and pictures by which a player recognizes a button. Effects don't count, because they come and go
// with each tap. Digits are left out, so that the buttons in the rows of a list look the same, and so does an
// upgrade with its next level or price.
std::string lookOf(const Widget& widget) {
    std::string look = widget.name();
    if (dynamic_cast<const Button*>(&widget)) look += contentOf(widget, false);
    std::erase_if(look, [](char c) { return c >= '0' && c <= '9'; });
    return look;
}

Rect areaOf(const Widget& widget) {
    const Point from = widget.toWorld({}), to = widget.toWorld({widget.size().w, widget.size().h});
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

// The innermost window around a node. All that lies outside of windows counts as one: the core's own widgets,
// its world, and a touch on nothing.
Node& windowAround(Node& node) {
    return node.isWindow() || !node.parent() ? node : windowAround(*node.parent());
}
} // namespace

bool QuickTaps::countsAtStart(const Stage& stage, Point at) {
    Node* touched = stage.touched();
    window = windowAround(touched ? *touched : stage.root());
    isQuick = time < quickUntil && distance(last.at, at) < farthest;
    return !isQuick || window.get() == last.window.get();
}

bool QuickTaps::countsAtEnd(const Stage& stage, const Touch& touch) {
    // Looks again, because an answer may have changed or covered the button while the finger was down.
    Widget *touched = stage.touched(), *hit = stage.widgetAt(touch.start);
    if (!isQuick || (hit == touched && !hasChanged(touched, touch.start))) {
        remember(touched, touch.at);
        return true;
    }
    // A player who is still tapping can't have read the new window yet. A swipe doesn't count as another tap,
    // so that a new list can be scrolled at once.
    const bool isSwipe = distance(touch.start, touch.at) >= dragStarts;
    if (!isSwipe && hasBroughtWindow(hit)) quickUntil = std::min(time + reaction, last.time + longest);
    return false;
}

// Whether the last tap has changed the button under the finger, or replaced it by a different one.
bool QuickTaps::hasChanged(const Widget* touched, Point start) const {
    if (!touched || !last.area.contains(start)) return false;
    const Widget* tapped = last.widget.get();
    const bool isSame = tapped && tapped->isShown() && tapped->isTouchable() && lookOf(*tapped) == last.look;
    return !isSame && lookOf(*touched) != last.look;
}

// Whether the last tap has brought another window under the finger. If it has only closed or hidden its own
// window, the player may be fighting, and the widget under the finger may be one of the core's skill buttons.
bool QuickTaps::hasBroughtWindow(Widget* hit) const {
    if (!hit) return false;
    const Node &now = windowAround(*hit), *tapped = last.window.get();
    return &now != tapped && (now.isWindow() || (tapped && tapped->isShown()));
}

void QuickTaps::remember(Widget* touched, Point at) {
    quickUntil = time + reaction;
    last = {window, at, time, touched};
    if (!touched) return;
    last.area = areaOf(*touched);
    last.look = lookOf(*touched);
}
