#pragma once

#include "logic/role/hero_data.h"

#include <optional>

// Rules about the player that the core and several screens share.

// Whether a change of an attribute, a member of Combat, is shown to the player. A minimum is only shown
// together with its maximum.
bool g_is_attribute_need_show(int idx);
bool g_is_attribute_min_value_need_show(int idx);

bool g_get_My_Baowu_isOpen(int type); // whether the player has anything to compare in this group of a ranking
bool g_handBookIsUpgrade();           // whether a card of the handbook can be upgraded

// Skills. The last digit of a skill id is the level, and the other digits are the family.
std::optional<std::int64_t> g_isSkillLearned(std::int64_t skillEnum); // the player's skill in this family
std::optional<std::int64_t> g_get_normal_attack_skill_id(int job);    // for the attack button
inline std::optional<std::int64_t> g_get_my_lieyanjianfa_id() { return g_isSkillLearned(14); }
inline std::optional<std::int64_t> g_get_my_shipotianjing_id() { return g_isSkillLearned(16); }
inline std::optional<std::int64_t> g_get_my_mofadun_id() { return g_isSkillLearned(22); }
std::int64_t g_get_Cooperation_Skill_Id(); // the combined attack that the player has learned, or 0
inline bool g_hasSkill(std::int64_t skillID) { return HeroData::hasSkill(skillID); }
std::optional<int> g_is_jinengBuff_buff_exist(); // which of the buffs 20406 and 20407 the player has

// These change saved settings. The caller must save the file.
void g_isChangePickUpItem();      // turns off picking up items for a while
void g_isChangePickUpToOld();     // restores the player's own choices
void g_fashi_reset_guaji_Skill(); // a mage's automatic fight uses single-target skill 1 instead of skill 2

// A flag that only the core sets and reads.
void g_isChargeIsOpen(bool isTrade);
bool g_isChargeGet();
