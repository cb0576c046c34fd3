/*
 * Reads an element's level and fragments from the player's properties, compares them with the
 * tables and weighs all five elements as combat power. The type is both the offset into the
 * properties and a key of the tables, so the order of the enum has to match them.
 */
#include "logic/role/five_element.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

#include <cmath>

std::int64_t FiveElement::level() const { return HeroData::getProp(EntityProp::attr_five_wood_lvl + type); }
std::int64_t FiveElement::fragments() const {
    return HeroData::getProp(EntityProp::attr_five_wood_cnt + type);
}
Value FiveElement::row(std::int64_t at) const { return gdFiveTypeData[type][at]; }

double FiveElement::value(std::int64_t at) const {
    const int job = type == Wood ? HeroData::getJob() : 0;
    // Together with the job's weight for maximum HP this almost evens out the jobs: data of 100
    // gives 135 * 0.45 = 60.75, 60 * 1 = 60 or 100 * 0.6 = 60 points.
    return row(at)["data"].real() * (job == 1 ? 1.35 : job == 2 ? 0.6 : 1);
}

bool FiveElement::canActivate() const {
    const Value asks = gdFiveOpen[type];
    // The level is open_level in this table but openlevel in the rows that meetsNext reads.
    // Fragments play no part in this check.
    return level() <= 0 && asks && roleHasBoth(asks["open_reborn_level"].num(), asks["open_level"].num());
}

bool FiveElement::meetsNext() const {
    const Value asks = next();
    return asks && fragments() >= asks["num"].num() &&
           roleHasBoth(asks["open_reborn_level"].num(), asks["openlevel"].num());
}

std::int64_t fiveElementsCombat() {
    using namespace Combat;
    // An element is listed once for each property that it raises, so fire's value counts as both
    // minimum and maximum attack. isExtra takes the value from data_ex instead of data.
    constexpr struct {
        int element, property;
        bool isExtra = false;
    } weighed[] = {{FiveElement::Wood, prop_HPMax},
                   {FiveElement::Water, prop_RCrit},
                   {FiveElement::Fire, prop_PATK_Min},
                   {FiveElement::Fire, prop_PATK_Max},
                   {FiveElement::Earth, prop_PDEF_Min},
                   {FiveElement::Earth, prop_PDEF_Max},
                   {FiveElement::Earth, prop_MDEF_Min, true},
                   {FiveElement::Earth, prop_MDEF_Max, true},
                   {FiveElement::Gold, prop_Crit}};
    double sum = 0;
    for (const auto& [type, property, isExtra] : weighed) {
        const FiveElement element{type};
        const std::int64_t level = element.level();
        const double value = isExtra ? element.row(level)["data_ex"].real() : element.value(level);
        sum += g_combat_type_num(property, value, HeroData::getJob());
    }
    return static_cast<std::int64_t>(std::ceil(sum));
}
