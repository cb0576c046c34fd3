/*
 * Tells a list's direction from where its two arrows lie, keeps them bobbing, and shows each one
 * only while there is more to scroll its way.
 */
#include "screens/parts/scroll_hints.h"

#include "engine/action.h"

#include <cmath>

namespace {

void bob(Widget& arrow, Point by) {
    const Point rest = arrow.position();
    const auto to = [&](float part) { return moveTo(0.2, rest + by * part); };
    arrow.run(forever(sequence({to(1), to(0.5f), to(0), to(1), delay(0.2)})));
}

} // namespace

Callback showScrollHints(ScrollView& list, Widget& towardsStart, Widget& towardsEnd) {
    const Point apart = towardsEnd.toWorld({}) - towardsStart.toWorld({});
    const bool sideways = std::abs(apart.x) > std::abs(apart.y);
    const Point inwards = sideways ? Point{10, 0} : Point{0, -10};
    bob(towardsStart, inwards);
    bob(towardsEnd, inwards * -1);
    // The callback refers to the list and the arrows without owning them, so the returned copy
    // must not be called after they are gone.
    const Callback follow = [&, along = sideways ? &Point::x : &Point::y] {
        towardsStart.setVisible(list.offset().*along > 0);
        towardsEnd.setVisible(list.offset().*along < list.range().*along);
    };
    list.onScroll(follow);
    follow();
    return follow;
}
