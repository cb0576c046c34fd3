#pragma once

#include "logic/role/hero_data.h"

#include <optional>

// Rules about the player that the core and several screens share.

// Which changed attributes are told to the player, by member of Combat; a minimum only with its maximum.
bool g_is_attribute_need_show(int idx);
bool g_is_attribute_min_value_need_show(int idx);

bool g_get_My_Baowu_isOpen(int type); // whether there is anything to compare in a group of a ranking
bool g_handBookIsUpgrade();           // whether a page of the handbook can be upgraded

// Skills. The last digit of a skill is its level, the rest its family.
std::optional<std::int64_t> g_isSkillLearned(std::int64_t skillEnum); // the skill of a family
std::optional<std::int64_t> g_get_normal_attack_skill_id(int job);    // for the attack button
inline std::optional<std::int64_t> g_get_my_lieyanjianfa_id() { return g_isSkillLearned(14); }
inline std::optional<std::int64_t> g_get_my_shipotianjing_id() { return g_isSkillLearned(16); }
inline std::optional<std::int64_t> g_get_my_mofadun_id() { return g_isSkillLearned(22); }
std::int64_t g_get_Cooperation_Skill_Id(); // the combined attack that the player has learned, else 0
inline bool g_hasSkill(std::int64_t skillID) { return HeroData::hasSkill(skillID); }
std::optional<int> g_is_jinengBuff_buff_exist(); // the buff that the player has

// Switches over saved settings; whoever uses them saves the file.
void g_isChangePickUpItem();      // picks up nothing for a while
void g_isChangePickUpToOld();     // the player's own choices again
void g_fashi_reset_guaji_Skill(); // a mage fights alone with the first single-target skill, not the second

// A flag that only the core sets and reads.
void g_isChargeIsOpen(bool isTrade);
bool g_isChargeGet();
