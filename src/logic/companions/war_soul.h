#pragma once

#include "logic/companions/user_hero.h"

#include <array>

// The companion hero has two sets of windows. Those of the hero show its `lvl` as a level. Those of the war
// soul show it as a stage from 1 to 11; there, the level of the war soul is its meridian level.
inline UserHeroPtr companion() { return g_user_hero_get_by_num(1); }

inline constexpr int mergeBuff = 100603;
inline constexpr std::int64_t aptitudePill = 50261, washingPill = 50263;
inline constexpr int talentSlots = 4, starsInStage = 10;

bool isWarSoulMerged(); // with the player. It then has no HP of its own, so it also counts as dead
bool isWarSoulDead();   // also true if there is none

// The key of the toast that says why the war soul can't be trained or washed now; "" if it can.
std::string whyNoTraining();
std::string whyNoWashing();

std::int64_t talentIn(int slot); // slot from 1; 0 if the slot isn't open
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

// The skill that the player and the companion use together. The windows of the war soul show it by the
// player's job. Where the companion's job is chosen, it depends on both jobs (from 1).
struct JointSkill {
    int id;
    const char *icon, *washingIcon;
};
JointSkill jointSkill();
inline constexpr int HeroPunchSkillType[4][4] = {
    {}, {0, 3001, 3041, 3031}, {0, 3041, 3011, 3051}, {0, 3031, 3051, 3021}};
