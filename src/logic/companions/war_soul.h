#pragma once

#include "logic/companions/user_hero.h"

#include <array>

// The companion hero has two sets of windows. Its `lvl` is a level in the hero's, and a stage from 1 to 11 in
// the war soul's; its meridian level there is the war soul's level here.
inline UserHeroPtr companion() { return g_user_hero_get_by_num(1); }

inline constexpr int MergeBuff = 100603;
inline constexpr std::int64_t AptitudePill = 50261, WashingPill = 50263;
inline constexpr int TalentSlots = 4, StarsInStage = 10;

bool isWarSoulMerged(); // with the player; it then has no life of its own
bool isWarSoulDead();   // also when there is none

// Keys of the toasts that say why it can't be raised now; "" when it can.
std::string whyNoTraining();
std::string whyNoWashing();

std::int64_t talentIn(int slot); // from 1; 0 for a slot that is not open
int filledTalentSlots();

// Ten levels are a stage: level 10 is the tenth star of stage 1. Level 0 has neither.
std::int64_t stageOfLevel(std::int64_t level);
std::int64_t starOfLevel(std::int64_t level);

// The fields of a row of gdWSBaseData, and the property that holds what washing adds to each.
struct BaseValue {
    const char *name, *field;
    int washed;
};
extern const std::array<BaseValue, 9> warSoulBaseValues;

// What the player and the companion strike together: by the player's job in the war soul's windows, and by
// the jobs of both, from 1, where the companion's class is chosen.
struct JointSkill {
    int id;
    const char *icon, *washingIcon;
};
JointSkill jointSkill();
inline constexpr int HeroPunchSkillType[4][4] = {
    {}, {0, 3001, 3041, 3031}, {0, 3041, 3011, 3051}, {0, 3031, 3051, 3021}};
