#pragma once

#include "core/enums.h"

#include <string>

inline bool isJob(int job) { return job >= 1 && job <= 3; } // warrior, mage, taoist

// Each job has an attack of its own.
struct JobAttack {
    int least, most; // members of Combat
    std::string name, shortName;
};

// Screens differ in what they call the mage's.
enum class MageWord { Magic, Spell };

// What is neither warrior nor mage counts as a taoist.
inline JobAttack attackOf(int job, MageWord word = MageWord::Magic) {
    using namespace Combat;
    if (job == 1) return {prop_PATK_Min, prop_PATK_Max, "物理攻击", "物攻"};
    if (job != 2) return {prop_TATK_Min, prop_TATK_Max, "道术攻击", "道攻"};
    if (word == MageWord::Spell) return {prop_MATK_Min, prop_MATK_Max, "法术攻击", "法攻"};
    return {prop_MATK_Min, prop_MATK_Max, "魔法攻击", "魔攻"};
}
