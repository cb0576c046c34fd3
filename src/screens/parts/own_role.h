#pragma once

// What many screens ask about the player's own role.

#include "core/enums.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"

inline std::int64_t ownGold() { return HeroData::getProp(EntityProp::attr_gold); }
inline std::int64_t ownVipLevel() { return HeroData::getProp(EntityProp::attr_vip_level); }

inline std::int64_t endOfBuff(std::int64_t buff) { // in world time
    return HeroData::getBuffStartTime(buff) + HeroData::getBuffTime(buff);
}

// Settings that the phone stores for this role. Saving writes the file at once.
inline Value savedForRole(const Key& key) { return UserData::getSubData(HeroData::getPID(), key); }
inline void saveForRole(const Key& key, const Value& value) {
    UserData::setSubData(HeroData::getPID(), key, value);
    UserData::saveData();
}
