#pragma once

#include "core/enums.h"
#include "logic/events/event_counter.h"

#include <bit>

// The island's counters. x: target of the sanctuary, y: its score, u: flags of the bonfire.
namespace Island {
inline constexpr int bait = 70006, bonfireNpc = 15002, bonfiresToBuy = 3, bonfirePrice = 498;
enum BonfireOption { Accept = 1, Buy = 2 };
} // namespace Island

inline bool isBonfireAccepted() { return eventCounter(EID::cqsd).u & 1; }
inline int bonfirePurchasesLeft() {
    return Island::bonfiresToBuy - std::popcount(static_cast<unsigned>(eventCounter(EID::cqsd).u & 0b1110));
}

// The gift item in a treasure box, or 0 if `box` isn't a treasure box.
inline constexpr int specialBox = 2603;
inline std::int64_t giftOfIslandBox(std::int64_t box) {
    return box >= 2601 && box <= specialBox ? 70007 + box - 2601 : 0;
}
