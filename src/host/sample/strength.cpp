/*
 * Works out the role's combat attributes and combat power, and applies any change to them as a
 * difference. Both growWithLevel and replaceStrength compute the strength before and after,
 * subtract them with strengthGained and pass the result to changeStrength. That method alone
 * updates the attributes in the host's role and sends the notifications.
 */
#include "host/sample/strength.h"

#include "host/host.h"
#include "host/sample/changes.h"
#include "logic/role/combat_power.h"
#include "logic/runtime/event.h"
#include "logic/world/scene_props.h"

#include <algorithm>
#include <cmath>

using namespace Combat;

namespace {

// Leads from a new role to the sample role at level 80, and on. At level 0, the role doesn't exist yet.
std::int64_t grown(std::int64_t atFirst, std::int64_t at80, int level) {
    // Linear from level 1 to 80, and it goes on rising beyond. Multiplying before dividing keeps
    // the precision: life at level 2 is 160 + 9040 * 1 / 79 = 274. As level 0 gives 0, growing
    // from 0 to 1 adds the full starting values.
    return level < 1 ? 0 : atFirst + (at80 - atFirst) * (level - 1) / 79;
}

std::int64_t combatPowerAt(int level) { return grown(60, 36820, level); }

Strength strengthAt(int level) {
    return strengthOf(grown(160, 9200, level), grown(8, 520, level), grown(3, 310, level));
}

std::int64_t combatPowerOf(const Strength& strength) {
    // Summed as a fraction and rounded once, so that small attributes aren't lost one by one.
    double sum = 0;
    for (const auto& [attribute, amount] : strength)
        sum += g_combat_type_num(attribute, static_cast<double>(amount));
    return std::llround(sum);
}

// Like the core, reports each attribute that has changed, and then that the report is complete.
void changeStrength(const Strength& change, std::int64_t combatPower) {
    Host& host = Host::current();
    Strength& own = host.role.combat;
    if (hasEnteredGame() && !host.screen("RoleAttributeChangePanel")) openScreen("RoleAttributeChangePanel");
    for (const auto& [attribute, amount] : change) {
        if (!amount) continue;
        own[attribute] += amount;
        // Reports the new total, not the difference.
        msgChange("MsgUpdPlayerCombatDataExNotify", 0, attribute, own[attribute]);
    }
    // A lower maximum must not leave more life or magic than it allows.
    own[prop_HP] = std::min(own[prop_HP], own[prop_HPMax]);
    own[prop_MP] = std::min(own[prop_MP], own[prop_MPMax]);
    addProp(EntityProp::attr_combat_data_num, combatPower);
    msgChange("HandlemessageRefreshItemUINotify", 1);
}

} // namespace

Strength strengthOf(std::int64_t life, std::int64_t attack, std::int64_t defence) {
    // An attack of 520 gives 260 to 520 physical, 173 to 390 magic and 130 to 260 for the third
    // kind.
    return {{prop_HPMax, life},          {prop_MPMax, life / 2},       {prop_PATK_Min, attack / 2},
            {prop_PATK_Max, attack},     {prop_MATK_Min, attack / 3},  {prop_MATK_Max, attack * 3 / 4},
            {prop_TATK_Min, attack / 4}, {prop_TATK_Max, attack / 2},  {prop_PDEF_Min, defence / 2},
            {prop_PDEF_Max, defence},    {prop_MDEF_Min, defence / 3}, {prop_MDEF_Max, defence * 2 / 3}};
}

Strength strengthGained(const Strength& before, const Strength& after) {
    // An attribute that only the old strength has starts at 0 here and turns negative, so it is
    // taken away.
    Strength gained = after;
    for (const auto& [attribute, amount] : before) gained[attribute] -= amount;
    return gained;
}

Strength strengthFromRebirths(const Value& row, std::initializer_list<int> attributes) {
    Strength added;
    int entry = 0;
    for (const int attribute : attributes) {
        // Entries count from 1. The maximum goes to the attribute's number plus one, so each
        // minimum must be directly followed by its maximum in Combat.
        const Value amount = row["attr"][++entry];
        added[attribute] += amount["data"].num() + amount["min"].num();
        added[attribute + 1] += amount["max"].num();
    }
    return added;
}

// Another level also restores life and magic.
void growWithLevel(int from, int to) {
    changeStrength(strengthGained(strengthAt(from), strengthAt(to)), combatPowerAt(to) - combatPowerAt(from));
    // Healing comes after the change, so that it works with the new maximums.
    Host::current().heal();
}

void replaceStrength(const Strength& before, const Strength& after) {
    changeStrength(strengthGained(before, after), combatPowerOf(after) - combatPowerOf(before));
}
