/*
 * Holds the escort's fixed numbers and derives the day's escorts and the cart from the event
 * counters, the event table and the hero's properties. The values are read on each call, so they
 * follow the counters.
 */
#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"

// The escort's counters. x: refreshes used, y: escorts done today, z: extra escorts granted, u: deadline.
namespace Escort {
inline constexpr int startFunction = 203, goalNpc = 18101, topQuality = 5, freeRefreshes = 3;
inline constexpr int refreshCoupons = 250, refreshIngots = 20, insuranceIngots = 98;
inline constexpr int shieldSkill = 3100, guildSkill = 3101;
inline constexpr int expItem = 1, moneyItem = 2, exploitItem = 6;
enum Outcome { Delivered = 1, RobbedAnother = 2 };
} // namespace Escort

inline std::int64_t escortsADay() {
    return gdEventData[EID::mnhs]["datay"].num() + eventCounter(EID::mnhs).z;
}
// Can be negative, unlike the result of getRemainCnt, which stops at 0.
inline std::int64_t escortsLeft() { return escortsADay() - eventCounter(EID::mnhs).y; }
inline bool isEscortDoubled() { return eventState(EID::mnhs) != 0; }

bool isEscortInsured(); // the player's running escort
void setEscortInsured(bool insured);

// The property counts from 0, so 0 is quality 1, the first numeral in cartName.
inline int cartQuality() { return static_cast<int>(HeroData::getProp(EntityProp::attr_meinvhusong_mid)) + 1; }
inline std::string cartName(int quality) {
    constexpr const char* numerals[] = {"一", "二", "三", "四", "五"};
    return std::string(quality >= 1 && quality <= Escort::topQuality ? numerals[quality - 1] : "") + "级镖车";
}
