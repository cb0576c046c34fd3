#pragma once

#include <cstdint>

inline constexpr int soulStone = 51031, forgingStone = 51032; // the materials for infusing and forging

std::int64_t topEnhanceLevel(); // one above the last row of gdEquipEnhance, which holds the step to it

// Whether the player can do something at the forge, or wear a better zodiac medal from the bag. Searching the
// whole bag on each call would be too slow. Instead a scan checks a few cells per step, and these functions
// return the result of the last complete scan. The one for gems is g_is_stone_up in item_marks.h.
bool g_function_qianghua_shengji(); // enhance a slot
bool g_function_zhuhun_shengji();   // infuse a piece with souls
bool g_function_hecheng();          // compose three pieces into one
bool g_function_zhuzao();           // forge a piece
bool g_function_shengxiaomedal_equip();

// Advances the scan of the bag by one step, and also one of the two scans of the equipment slots.
enum class SlotSearch { Enhance, Gems };
void advanceForgeScan(SlotSearch search);

void g_refresh_ForgeButton_Redpoint_all(); // runs all scans to the end at once, except the one for medals
