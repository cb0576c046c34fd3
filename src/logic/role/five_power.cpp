#include "logic/role/five_power.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"

#include <algorithm>
#include <cmath>

std::int64_t fiveElementsCombat() {
    using namespace Combat;
    const int job = HeroData::getJob();
    const auto worth = [job](int element, std::initializer_list<int> attributes, const char* field = "data",
                             double times = 1) {
        const Value row =
            gdFiveTypeData[element][HeroData::getProp(EntityProp::attr_five_wood_lvl + element)];
        double sum = 0;
        for (const int attribute : attributes)
            sum += g_combat_type_num(attribute, static_cast<double>(row[field].num()) * times, job);
        return sum;
    };
    const double life = job == 1 ? 1.35 : job == 2 ? 0.6 : 1;
    return static_cast<std::int64_t>(
        std::ceil(worth(0, {prop_HPMax}, "data", life) + worth(1, {prop_RCrit}) +
                  worth(2, {prop_PATK_Min, prop_PATK_Max}) + worth(3, {prop_PDEF_Min, prop_PDEF_Max}) +
                  worth(3, {prop_MDEF_Min, prop_MDEF_Max}, "data_ex") + worth(4, {prop_Crit})));
}

int CalculationFivePowerLevel() {
    using namespace EntityProp;
    std::int64_t lowest = HeroData::getProp(attr_five_wood_lvl);
    for (int next = 1; next < 5; ++next) // the core decides their order
        lowest = std::min(lowest, HeroData::getProp(attr_five_wood_lvl + next));
    return static_cast<int>(lowest);
}

bool isFivePowerOpen(int tier, int level) {
    const Value needed = gdFivePowerOpen[tier];
    return needed && level >= needed.num();
}

std::int64_t FivePowerBonus::operator()(int level) const {
    std::int64_t sum = 0;
    for (int tier = 0; tier < fivePowerTiers; ++tier)
        if (isFivePowerOpen(tier, level)) sum += gdFivePowerTypeData[tier][level][field].num();
    return sum;
}
