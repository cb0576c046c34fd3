#pragma once

#include "engine/node.h"
#include "logic/events/server_days.h"

#include <utility>

// Prices, offers and free counts are valid for one day, which can end while their screen is open:
//
//     onNewDay(*this, [this] { redraw(); });
//     onNewDay(*this, [this] { redraw(); }, currentOffer); // an offer that changes at another hour
//
// The server resets its counters and properties shortly after midnight and reports them with the usual
// events.
template <class Day = std::int64_t (*)()> void onNewDay(Node& screen, Callback then, Day today = serverDate) {
    screen.every(1, [today, last = today(), then = std::move(then)]() mutable {
        auto now = today();
        if (now == last) return;
        last = std::move(now);
        then();
    });
}
