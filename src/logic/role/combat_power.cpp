/*
 * Converts attributes to points with tables of weights and adds up the points of whole items. Each
 * attribute ends up in g_combat_type_num, which tries holy damage first, then the weights that
 * depend on the job, then the common ones. A row with a minimum and a maximum is split into two
 * attributes before that. The sums per item id are kept in equipcombatindex, which
 * g_default_combat_num_by_index fills on demand.
 */
#include "logic/role/combat_power.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/item_store.h"
#include "logic/items/legend_slot.h"
#include "logic/role/job.h"
#include "logic/state/shared_state.h"

#include <algorithm>
#include <cmath>

using namespace Combat;

namespace {

struct Weight {
    std::vector<int> attributes;
    double points;
    int step = 1; // points are given for each full step
};
const Weight weights[] = {
    {{prop_PATK_Min, prop_MATK_Min, prop_TATK_Min}, 1.5},
    {{prop_PATK_Max, prop_MATK_Max, prop_TATK_Max}, 2},
    {{prop_PDEF_Min, prop_PDEF_Max, prop_MDEF_Min, prop_MDEF_Max}, 1.5},
    {{prop_MPR}, 1},
    {{prop_Hit, prop_Dodge}, 3},
    {{prop_Crit, prop_RCrit}, 6.5},
    {{prop_CritExtraDamage, prop_crit_reduce}, 2},
    {{prop_Boss_CritExtraDamage_Add}, 0.25},
    {{prop_Boss_Crit_Add}, 30, 10},
    {{prop_neigong_reduce_damage}, 3.5, 100},
    {{prop_Hero_Damage_Add, prop_Boss_Damage_Add}, 7, 100},
    {{prop_dd_add, prop_zd_add, prop_fd_add, prop_dd_reduce, prop_zd_reduce, prop_fd_reduce}, 160, 100},
};

struct JobWeight {
    int attribute;
    double points[3]; // warrior, mage, taoist
};
// 100 points of maximum HP are worth 45 to a warrior, 100 to a mage and 60 to a taoist.
constexpr JobWeight jobWeights[] = {
    {prop_HPMax, {0.45, 1, 0.6}}, {prop_MPMax, {0.6, 0.09, 0.36}}, {prop_NP_MAX, {0.77, 1.7, 1.02}},
    {prop_HPR, {4.5, 10, 6}},     {prop_NPR, {2.25, 5, 3}},
};

// For holy damage the value itself is ignored. It comes from the steel pattern that the player is looking at.
double holyPower() {
    constexpr int lastLevel = 35;
    const LegendSlot slot{sharedState->n_GangwenIdx};
    // The slot number is checked before the slot is asked for its pattern level. No valid slot or
    // level means no points.
    if (slot.number < 1 || slot.number > legendSlots) return 0;
    const std::int64_t level = slot.patternLevel();
    if (level < 1 || level > lastLevel) return 0;
    for (const Value& row : slot.patterns()[level]["attr"].list())
        if (row["type"].num() == prop_Holy_Damage_ToMonster) return std::ceil(row["data"].real() * 1.5);
    return 0;
}

} // namespace

double g_combat_type_num(int type, double num, int job) {
    if (type == prop_Holy_Damage_ToMonster) return holyPower();
    // The job has to pass isJob before job - 1 may index the three weights; otherwise the
    // attribute is worth 0.
    for (const JobWeight& weight : jobWeights)
        if (weight.attribute == type) return isJob(job) ? num * weight.points[job - 1] : 0;
    // A step drops the remainder: 250 at 7 points per 100 gives 14. A type in neither table is
    // worth 0.
    for (const Weight& weight : weights)
        if (std::ranges::count(weight.attributes, type))
            return weight.points * (weight.step == 1 ? num : std::floor(num / weight.step));
    return 0;
}

double combatPowerOf(const Value& attribute, int job) {
    // With a min of 0 only the data is weighed, so the max of such a range adds nothing here.
    if (attribute["min"].real() != 0) return wholeCombatPowerOf(attribute, job);
    return g_combat_type_num(static_cast<int>(attribute["type"].num()), attribute["data"].real(), job);
}

double wholeCombatPowerOf(const Value& attribute, int job) {
    const int type = static_cast<int>(attribute["type"].num());
    const double least = attribute["min"].real(), most = attribute["max"].real();
    if (least == 0 && most == 0) return g_combat_type_num(type, attribute["data"].real(), job);
    // This needs the type of each maximum to follow directly after that of its minimum. A physical
    // attack of 10-20 gives 10 * 1.5 + 20 * 2 = 55.
    return g_combat_type_num(type, least, job) + g_combat_type_num(type + 1, most, job);
}

double g_get_item_combat_num(std::int64_t sid) {
    double sum = 0;
    for (const Value& attribute : gdItems[sid]["attr"].list()) sum += combatPowerOf(attribute);
    return sum;
}

double g_default_combat_num_by_index(int idx) {
    const double known = g_find_equip_combat_by_idx(idx);
    // 0 also stands for "not cached", so an item that is worth 0 is computed again on each call.
    if (known > 0) return known;
    const std::int64_t sid = gdAllUserItem[idx]->sid;
    return (*equipcombatindex)[sid] = g_get_item_combat_num(sid);
}

double g_find_equip_combat_by_idx(int idx) {
    const auto known = equipcombatindex->find(gdAllUserItem[idx]->sid);
    return known == equipcombatindex->end() ? 0 : known->second;
}
