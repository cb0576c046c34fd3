#include "screens/parts/scroll_hints.h"

#include "engine/action.h"

namespace {

void bob(Widget& arrow, float height) {
    const Point rest = arrow.position();
    const auto to = [&](float part) { return moveTo(0.2, rest + Point{0, part * height}); };
    arrow.run(forever(sequence({to(1), to(0.5f), to(0), to(1), delay(0.2)})));
}

} // namespace

void showScrollHints(ScrollView& list, Widget& towardsStart, Widget& towardsEnd) {
    bob(towardsStart, -10);
    bob(towardsEnd, 10);
    list.onScroll([&] {
        towardsStart.setVisible(list.offset().y > 0);
        towardsEnd.setVisible(list.offset().y < list.range().y);
    });
}
