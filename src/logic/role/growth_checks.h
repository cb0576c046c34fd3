#pragma once

#include "value/global.h"

#include <cstdint>

// Whether the player can improve something now. The buttons that lead there then show a red point.

// Wings
bool g_function_guangyi_jihuo();                      // activate them
bool g_function_guanyi_shengji();                     // raise their level
bool g_function_guangyi_cuilian();                    // refine them
bool g_function_guangyi_cuilian_IndexType(int track); // refine them on one of the three tracks

// The role
bool g_function_zhuansheng_shengji(); // be reborn
bool g_function_neigong_shengji();    // raise the inner power
bool g_function_jineng_shengji();     // raise a skill
bool isSkillUpgradable(std::int64_t skill);
bool g_is_PEquip_up();                       // activate, raise or forge a piece of legend equipment
bool g_function_shengxiaomedal_equip_fast(); // wear a better zodiac medal from the bag
bool isMedalWaiting(int first, int last);    // the same, but only searches these positions of the bag
bool g_function_wuxing_jihuo_shengji();      // activate or raise one of the five elements

// Treasures and artifacts
bool g_function_xueyu_jihuo_shengji();
bool g_function_shendun_jihuo_shengji();
bool g_function_longxin_jihuo_shengji();
bool g_function_qilinbi_jihuo_shengji();
bool g_function_shenqi_shengji();

// Achievements
bool g_function_chengjiu();               // claim a reward
bool g_function_xunzhang_jihuo_shengji(); // get the next star of the achievement seal
bool g_function_Cape_jihuo_shengji();

// The war soul
bool g_function_zhanhun_jihuo_shengji(); // activate it or get its next star
bool g_function_zhanhun_xilian_shengji();

// The open-server rewards for growth. The tracks are 1 shield, 2 blood jade, 3 dragon heart, 4 achievement
// seal and 5 wings.
struct GrowthRewards {
    std::int64_t reached = 0, claimed = 0; // the highest tier reached, and the flags of the claimed tiers
    const GameTable* treasure = nullptr;   // its ranks are the tiers; null if levels are
    int event = 0;                         // its counter holds the flags
};
GrowthRewards growthRewards(int track);
bool g_function_tjhk_lingqu_OsActivity(int track);
bool g_function_tjhk_lingqu_OsActivity_all(); // tracks 1 to 4, while the event runs
