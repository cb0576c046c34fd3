#pragma once

// What many screens ask about the player's own role.

#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"

inline std::int64_t ownCoins() { return HeroData::getProp(EntityProp::attr_money); }
inline std::int64_t ownIngots() { return HeroData::getProp(EntityProp::attr_gold); } // cost real money
inline std::int64_t rechargedToday() { return eventCounter(EID::gfmrsc).x; }         // in ingots
inline std::int64_t ownVipLevel() { return HeroData::getProp(EntityProp::attr_vip_level); }
inline std::int64_t ownCombatPower() { return HeroData::getProp(EntityProp::attr_combat_data_num); }

inline std::int64_t endOfBuff(std::int64_t buff) { // in world time
    return HeroData::getBuffStartTime(buff) + HeroData::getBuffTime(buff);
}
