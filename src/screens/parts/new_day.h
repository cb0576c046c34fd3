#pragma once

#include "logic/events/server_days.h"
#include "screens/parts/follow.h"

// Prices, offers and free counts are valid for one day, which can end while their screen is open:
//
//     onNewDay(*this, [this] { redraw(); });
//     onNewDay(*this, [this] { redraw(); }, currentOffer); // an offer that changes at another hour
//
// The server resets its counters and properties shortly after midnight and reports them with the usual
// events.
template <class Day = std::int64_t (*)()> void onNewDay(Node& screen, Callback then, Day today = serverDate) {
    follow(screen, today, std::move(then), 1);
}
