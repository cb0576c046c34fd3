#pragma once

#include "core/enums.h"

#include <string>

inline bool isJob(int job) { return job >= 1 && job <= 3; } // warrior, mage, taoist

// Each job has its own kind of attack.
struct JobAttack {
    int least, most; // members of Combat
    std::string name, shortName;
};

// Screens use different names for the mage's attack.
enum class MageWord { Magic, Spell };

// An unknown job is treated as a taoist.
inline JobAttack attackOf(int job, MageWord word = MageWord::Magic) {
    using namespace Combat;
    if (job == 1) return {prop_PATK_Min, prop_PATK_Max, "物理攻击", "物攻"};
    if (job != 2) return {prop_TATK_Min, prop_TATK_Max, "道术攻击", "道攻"};
    if (word == MageWord::Spell) return {prop_MATK_Min, prop_MATK_Max, "法术攻击", "法攻"};
    return {prop_MATK_Min, prop_MATK_Max, "魔法攻击", "魔攻"};
}
