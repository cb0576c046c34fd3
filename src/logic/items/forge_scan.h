#pragma once

#include <cstdint>

std::int64_t topEnhanceLevel(); // the last row of gdEquipEnhance leads to it

// Whether the forge has work for the player, and whether a medal of the zodiac waits in the bag. Walking the
// bag is too slow for each question, so a scan looks at a few places a step, and an answer changes only when
// its walk is complete. The answer for gems is g_is_stone_up in item_marks.h.
bool g_function_qianghua_shengji(); // enhance a slot
bool g_function_zhuhun_shengji();   // infuse a piece with souls
bool g_function_hecheng();          // compose three pieces into one
bool g_function_zhuzao();           // forge a piece
bool g_function_shengxiaomedal_equip();

// One step through the bag, and one through the slots for either of their two searches.
enum class SlotSearch { Enhance, Gems };
void advanceForgeScan(SlotSearch search);

void g_refresh_ForgeButton_Redpoint_all(); // makes all answers exact now, but that for medals
