#pragma once

#include "value/value.h"

#include <array>

// The player's role as the server last reported it. The core writes these values, which are 0 until the first
// report. Times are in seconds.
namespace HeroData {
std::int64_t getPID(); // role id
int getLevel();
int getJob();                       // CARRER_ZS, CARRER_FS or CARRER_DS of UserData
int getGender();                    // 1 male, 2 female
std::int64_t getProp(int property); // a member of EntityProp; attr_money includes the unbound money
std::int64_t getPropOr(int property, std::int64_t unset);
bool isInEvent(int event); // a member of EID

std::vector<Key> getBuffs(); // in ascending order
std::int64_t getBuffTime(std::int64_t buff);
std::int64_t getBuffStartTime(std::int64_t buff);
bool hasBuff(std::int64_t buff);

std::vector<Key> getSkills(); // in ascending order
std::int64_t getSkillExp(std::int64_t skill);
std::int64_t getSkillCD(std::int64_t skill);
bool hasSkill(std::int64_t skill);
bool hasSkillByType(int type);
bool isSkillLearned(std::int64_t skill); // at any level
bool isLearnFirstSkill();                // whether the first skill of the player's job is learned

double getGlobalCD();
std::int64_t getCommonCD(std::int64_t id);
std::int64_t getCommonCDEx(std::int64_t id);
std::int64_t getRewardTime(std::int64_t timer);
std::array<std::int64_t, 3> getRewardTimeEx(std::int64_t timer);

// For the core.
void setPID(std::int64_t role);
void setLevel(int level);
void setJob(int job);
void setGender(int gender);
void setProp(int property, std::int64_t value);
void updateBuff(std::int64_t buff, std::int64_t duration, std::int64_t startTime);
void removeBuff(std::int64_t buff);
void setSkillExp(std::int64_t skill, std::int64_t exp); // also adds a skill that the player doesn't have
void setSkillCD(std::int64_t skill, std::int64_t milliseconds);
void clearSkill(std::int64_t skill);
void clearAllSkill();
void resetGlobalCD();
void setGlobalCD(double seconds);
void setCommonCD(std::int64_t id, std::int64_t cd, std::int64_t extra);
void setRewardTime(std::int64_t timer, std::int64_t time, std::int64_t x, std::int64_t y, std::int64_t z);
void clear();
} // namespace HeroData
