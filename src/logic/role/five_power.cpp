/*
 * Finds the lowest level of the five elements and adds up a bonus over the tiers that a level
 * unlocks.
 */
#include "logic/role/five_power.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"

#include <algorithm>

int CalculationFivePowerLevel() {
    using namespace EntityProp;
    // Levels 7, 5, 9, 6 and 8 give 5, so only raising the second would change the result.
    std::int64_t lowest = HeroData::getProp(attr_five_wood_lvl);
    for (int next = 1; next < 5; ++next) // the five properties are consecutive
        lowest = std::min(lowest, HeroData::getProp(attr_five_wood_lvl + next));
    return static_cast<int>(lowest);
}

bool isFivePowerOpen(int tier, int level) {
    const Value needed = gdFivePowerOpen[tier];
    // A tier without a row stays locked.
    return needed && level >= needed.num();
}

std::int64_t FivePowerBonus::operator()(int level) const {
    std::int64_t sum = 0;
    // All unlocked tiers are read at the same level. Bonuses of 100 and 50 give 150, which is
    // 1.5%.
    for (int tier = 0; tier < fivePowerTiers; ++tier)
        if (isFivePowerOpen(tier, level)) sum += gdFivePowerTypeData[tier][level][field].num();
    return sum;
}
