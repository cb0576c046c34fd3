#pragma once

#include "value/global.h"

#include <cstdint>

// Whether the player can do something for their growth now: a red point then marks the way there.

// Wings
bool g_function_guangyi_jihuo();                      // they wait to be activated
bool g_function_guanyi_shengji();                     // raise them
bool g_function_guangyi_cuilian();                    // refine them
bool g_function_guangyi_cuilian_IndexType(int track); // on one of the three tracks

// The role
bool g_function_zhuansheng_shengji(); // be reborn
bool g_function_neigong_shengji();    // raise the inner power
bool canBeReborn();                   // the same two, whether or not these functions are open yet
bool canRaiseInnerPower();
bool g_function_jineng_shengji(); // raise a skill
bool isSkillUpgradable(std::int64_t skill);
bool g_is_PEquip_up();                       // activate, raise or forge a piece of legend equipment
bool g_function_shengxiaomedal_equip_fast(); // wear a medal of the zodiac
bool isMedalWaiting(int first, int last);    // the same, for some places of the bag
bool g_function_wuxing_jihuo_shengji();      // activate or raise one of the five elements

// Treasures and artifacts
bool g_function_xueyu_jihuo_shengji();
bool g_function_shendun_jihuo_shengji();
bool g_function_longxin_jihuo_shengji();
bool g_function_qilinbi_jihuo_shengji();
bool g_function_shenqi_shengji();

// Achievements
bool g_function_chengjiu();               // take a reward
bool g_function_xunzhang_jihuo_shengji(); // win the next star of the medal
bool g_function_Cape_jihuo_shengji();

// The war soul
bool g_function_zhanhun_jihuo_shengji(); // activate it, or win its next star
bool g_function_zhanhun_xilian_shengji();

// The open-server rewards for growing: 1 shield, 2 blood jade, 3 dragon heart, 4 achievement medal, 5 wings.
struct GrowthRewards {
    std::int64_t reached = 0, claimed = 0; // the highest tier, and the flags of all
    const GameTable* treasure = nullptr;   // whose ranks are the tiers
    int event = 0;                         // whose counter holds the flags
};
GrowthRewards growthRewards(int track);
bool g_function_tjhk_lingqu_OsActivity(int track);
bool g_function_tjhk_lingqu_OsActivity_all(); // of 1 to 4, while the event runs
