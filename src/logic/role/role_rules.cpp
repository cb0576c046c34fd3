/*
 * Decides from the role's current data which attributes, ranking groups and hints apply and which
 * learned skill or buff is meant. These checks only read, while the pick-up and mage functions
 * rewrite settings in UserData. g_isChangePickUpItem and g_isChangePickUpToOld form a pair that is
 * linked by chosenPickUp, which is keyed by role so that choices of different roles don't mix.
 */
#include "logic/role/role_rules.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/role/handbook.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/tables/id_sets.h"
#include "value/run.h"

#include <map>

namespace {

// These are skill families and not ids: 11 covers the ids 110 to 119. Entry 0 only fills the place
// before job 1.
constexpr int attackSkills[] = {0, 11, 21, 31}; // by job

// Groups of a ranking that only apply once the player's level in something is above 0.
constexpr struct {
    // `level` names the property that holds the level, not a level to reach.
    int group, level;
} growingGroups[] = {
    {1011, EntityProp::attr_wing_level},
    {1013, EntityProp::attr_treasure_lv_shield},
    {1015, EntityProp::attr_treasure_lv_bloodjade},
    {1016, EntityProp::attr_treasure_lv_dragonsoul},
};

// The order matters: choices are stored in this order and restored by position.
constexpr const char* pickUpSwitches[] = {VLUserData::PICKITEM_CAILIAO_ON, VLUserData::PICKITEM_SHIYONG_ON,
                                          VLUserData::PICKITEM_SHUNHUIYAO_ON, VLUserData::PICKITEM_EQUIP_ON};

// The pick-up settings of each role before they were turned off.
Run<std::map<std::int64_t, std::vector<Value>>> chosenPickUp{Until::Reload};
Run<bool> isCharge{Until::Reload};

} // namespace

bool g_is_attribute_need_show(int idx) {
    constexpr IdSet always{
        Combat::prop_HPMax, Combat::prop_PDEF_Max, Combat::prop_MDEF_Max, Combat::prop_Hit,
        Combat::prop_Dodge, Combat::prop_Crit,     Combat::prop_RCrit,    Combat::prop_Holy_Damage_ToMonster};
    const int job = HeroData::getJob();
    // isJob must come first, because attackOf answers with the taoist's attack for an unknown job.
    return always(idx) || (isJob(job) && idx == attackOf(job).most);
}

bool g_is_attribute_min_value_need_show(int idx) {
    const int job = HeroData::getJob();
    return idx == Combat::prop_PDEF_Min || idx == Combat::prop_MDEF_Min ||
           (isJob(job) && idx == attackOf(job).least);
}

bool g_get_My_Baowu_isOpen(int type) {
    // This group depends on an opened function instead of a level. Groups that are named neither
    // here nor in growingGroups count as open.
    if (type == 1014) return gdGame::getFunctionIsOpen("cheng_jiu");
    for (const auto& growing : growingGroups)
        if (growing.group == type) return HeroData::getProp(growing.level) != 0;
    return true;
}

bool g_handBookIsUpgrade() {
    return gdGame::getFunctionIsOpen("illustrated") &&
           std::ranges::any_of(allCards(), &HandbookCard::canRaise);
}

std::optional<std::int64_t> g_isSkillLearned(std::int64_t skillEnum) {
    std::optional<std::int64_t> learned;
    // Skills come in ascending order and the last match wins, so with 141 and 143 family 14 yields
    // 143.
    for (const Key& skill : HeroData::getSkills())
        if (skill.number() / 10 == skillEnum) learned = skill.number();
    return learned;
}

// Empty for an unknown job, and also while the job's attack isn't learned.
std::optional<std::int64_t> g_get_normal_attack_skill_id(int job) {
    return isJob(job) ? g_isSkillLearned(attackSkills[job]) : std::nullopt;
}

std::int64_t g_get_Cooperation_Skill_Id() {
    for (const Key& skill : HeroData::getSkills())
        if (isCombinedAttack(gdSkills[skill]["skilltype"].num())) return skill.number();
    return 0;
}

// If both buffs are present, the lower id wins. Unlike hasBuff, this doesn't look at the duration.
std::optional<int> g_is_jinengBuff_buff_exist() {
    for (const Key& buff : HeroData::getBuffs())
        if (buff == 20406 || buff == 20407) return buff.number();
    return {};
}

void g_isChangePickUpItem() {
    const std::int64_t role = HeroData::getPID();
    std::vector<Value> choices;
    for (const char* key : pickUpSwitches) {
        // The choice must be noted before the switch is cleared, or there would be nothing to
        // restore.
        choices.push_back(UserData::getSubData(role, key).num());
        if (choices.back().num() >= 1) UserData::setSubData(role, key, 0);
    }
    chosenPickUp->try_emplace(role, choices); // a second call must not replace the player's choices by zeros
}

void g_isChangePickUpToOld() {
    const auto chosen = chosenPickUp->find(HeroData::getPID());
    // Without an earlier g_isChangePickUpItem for this role, the settings stay as they are.
    if (chosen == chosenPickUp->end()) return;
    int index = 0;
    for (const char* key : pickUpSwitches) UserData::setSubData(chosen->first, key, chosen->second[index++]);
    // Forgetting the choices lets the next g_isChangePickUpItem note new ones, since try_emplace
    // would keep an old entry.
    chosenPickUp->erase(chosen);
}

void g_fashi_reset_guaji_Skill() {
    const std::int64_t role = HeroData::getPID();
    if (HeroData::getJob() != UserData::CARRER_FS) return;
    // Only a mage who has skill 2 switched on is changed, so a repeated call does nothing.
    if (UserData::getSubData(role, VLUserData::GUAJISKILL_DANTI2).num() != 1) return;
    UserData::setSubData(role, VLUserData::GUAJISKILL_DANTI2, 0);
    UserData::setSubData(role, VLUserData::GUAJISKILL_DANTI1, 1);
}

void g_isChargeIsOpen(bool isTrade) { *isCharge = isTrade; }
bool g_isChargeGet() { return *isCharge; }
