/*
 * Compares, words and projects the role's rebirths and level. levelWeight packs both into one
 * number and rebirthLevelText can split it again, so the two must use the same factor.
 */
#include "logic/role/rebirth_level.h"

#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "value/text.h"

int roleRebirths() { return static_cast<int>(HeroData::getProp(EntityProp::attr_reborn)); }

// A role with 2 rebirths and level 10 weighs 2010 and passes a requirement of 1 rebirth and level
// 80, which weighs 1080. roleHasBoth would refuse it.
bool roleHasReached(std::int64_t rebirths, std::int64_t level) {
    return roleLevelWeight() >= levelWeight(rebirths, level);
}

bool roleHasBoth(std::int64_t rebirths, std::int64_t level) {
    return roleRebirths() >= rebirths && HeroData::getLevel() >= level;
}

std::int64_t levelWeight(std::int64_t rebirths, std::int64_t level) {
    return rebirths * levelsPerRebirth + level;
}

std::int64_t roleLevelWeight() { return levelWeight(roleRebirths(), HeroData::getLevel()); }

std::string rebirthLevelText(std::int64_t rebirths, std::int64_t level) {
    return rebirths > 0 ? format("%d转%d级", rebirths, level) : format("%d级", level);
}
// A weight of 2065 splits into 2 rebirths and level 65.
std::string rebirthLevelText(std::int64_t weight) {
    return rebirthLevelText(weight / levelsPerRebirth, weight % levelsPerRebirth);
}

// The level drops before the lookup, so giving up level 50 pays with entry 49.
std::int64_t levelAfterPaying(std::int64_t level, std::int64_t missingExp, const Value& expOfLevel) {
    while (missingExp > 0 && level > 0) missingExp -= expOfLevel[--level].num();
    return level;
}

LevelProgress progressAfterGaining(std::int64_t exp) {
    const int top = static_cast<int>(gdlevelupexp.value().length());
    int level = HeroData::getLevel();
    // One gain can pass several levels, each of which uses up its own entry. At the top the loop
    // ends, and whatever is left stays in `exp`.
    for (exp += GameData::getRoleCurExp().gained; level < top && exp >= gdlevelupexp[level].num(); ++level)
        exp -= gdlevelupexp[level].num();
    return {level, exp};
}
