#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

// A ring that the player activates for a limited time, and can upgrade while it is active.
namespace ArdentRing {

inline constexpr int buff = 100635; // lasts as long as the ring is active

inline std::int64_t level() { return eventCounter(EID::rxjz).y; } // 0 until it is first activated
inline bool isActive() { return HeroData::hasBuff(buff); }
inline bool hasExpired() { return level() > 0 && !isActive(); }

// Whether the player has the rebirths and the level for the ring's next level, if there is one.
inline bool canRise() {
    const Value next = gdArdentRing[level() + 1];
    return next && roleHasReached(next["reqreborn"].num(), next["reqlvl"].num());
}

} // namespace ArdentRing
