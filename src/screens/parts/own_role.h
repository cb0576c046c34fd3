#pragma once

// What many screens ask about the player's own role.

#include "core/enums.h"
#include "logic/role/hero_data.h"

// In ingots, which players buy with real money. Coins are `attr_money`.
inline std::int64_t ownIngots() { return HeroData::getProp(EntityProp::attr_gold); }
inline std::int64_t ownVipLevel() { return HeroData::getProp(EntityProp::attr_vip_level); }

inline std::int64_t endOfBuff(std::int64_t buff) { // in world time
    return HeroData::getBuffStartTime(buff) + HeroData::getBuffTime(buff);
}
