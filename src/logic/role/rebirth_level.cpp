#include "logic/role/rebirth_level.h"

#include "core/enums.h"
#include "logic/role/hero_data.h"

int heroRebirths() { return static_cast<int>(HeroData::getProp(EntityProp::attr_reborn)); }

bool heroHasReached(std::int64_t rebirths, std::int64_t level) {
    return heroRebirthAndLevel() >= rebirthAndLevel(rebirths, level);
}

bool heroHasBoth(std::int64_t rebirths, std::int64_t level) {
    return heroRebirths() >= rebirths && HeroData::getLevel() >= level;
}

std::int64_t rebirthAndLevel(std::int64_t rebirths, std::int64_t level) { return rebirths * 100000 + level; }

std::int64_t heroRebirthAndLevel() { return rebirthAndLevel(heroRebirths(), HeroData::getLevel()); }

std::int64_t levelAfterPaying(std::int64_t level, std::int64_t missingExp, const Value& expOfLevel) {
    while (missingExp > 0 && level > 0) missingExp -= expOfLevel[--level].num();
    return level;
}
