/*
 * Lists the lines of the promote pop-up with the marks that show them and the tabs they lead to.
 * Marks are tried in order, so if the role line's marks for tabs 2 and 8 both hold, it opens tab
 * 2. The forge line first relies on an estimate from stored results, and its full scan is needed
 * only when that estimate holds.
 */
#include "core/gd_game.h"
#include "logic/guild/guild_marks.h"
#include "logic/items/forge_scan.h"
#include "logic/items/item_marks.h"
#include "logic/main/main_entry.h"
#include "logic/role/growth_checks.h"
#include "logic/role/role_rules.h"

namespace {

// Uses the results of the last scan.
bool seemsToHaveForgeWork() {
    // The forge line has no key of its own, so the check for the open function is made here.
    // g_function_hecheng() stands outside it and can show the line even while "duan_zao" is
    // closed.
    return g_function_hecheng() ||
           (gdGame::getFunctionIsOpen("duan_zao") &&
            (g_function_qianghua_shengji() || g_function_zhuhun_shengji() || g_function_zhuzao()));
}

// clang-format off
const PromoteEntry entries[] = {
    {1, "角色", "MainPanel", "",
     {{g_function_jineng_shengji, 2}, {g_function_neigong_shengji, 3}, {g_function_guangyi_jihuo, 4},
      {g_function_guanyi_shengji, 4}, {g_function_guangyi_cuilian, 4}, {g_function_zhuansheng_shengji, 5},
      {g_function_shengxiaomedal_equip, 8}}},
    {.number = 2, .caption = "锻造", .screen = "ForgeButtonPanel", .key = "",
     .marks = {{g_function_qianghua_shengji, 1}, {g_function_hecheng, 2}, {g_function_zhuzao, 3},
               {g_function_zhuhun_shengji, 4}},
     .estimate = seemsToHaveForgeWork, .scan = g_refresh_ForgeButton_Redpoint_all},
    {3, "宝石", "ForgeButtonPanel", "duan_zao", {{g_is_stone_up, 8}}},
    {4, "宝物", "BaoWuoUIPanel", "bao_wu",
     {{g_function_xueyu_jihuo_shengji, 1}, {g_function_shendun_jihuo_shengji, 2},
      {g_function_longxin_jihuo_shengji, 3}, {g_function_qilinbi_jihuo_shengji, 4}}},
    {5, "战魂", "ZhanhunMainPanel", "hero",
     {{g_function_zhanhun_jihuo_shengji, 1}, {g_function_zhanhun_xilian_shengji, 2}}},
    {6, "神器", "ArtifactPanel", "", {g_function_shenqi_shengji}},
    {7, "五行", "FivePanel", "", {g_function_wuxing_jihuo_shengji}},
    {8, "成就", "MingyurPanel", "",
     {{g_function_chengjiu, 1, 1}, {g_function_xunzhang_jihuo_shengji, 1, 2},
      {g_function_Cape_jihuo_shengji, 1, 3}}},
    {9, "图鉴", "IllustratedHandBookPanel", "illustrated", {g_handBookIsUpgrade}},
    {10, "行会", "GuildPanel", "", {{g_getvalue_isGuildTuteng, 7}}},
    {11, "主宰装备", "PassingEquipPanel", "legend_equipment", {g_is_PEquip_up}},
};
// clang-format on

} // namespace

// The lines refer to functions and static text, and the span stays valid as long as the program
// runs.
std::span<const PromoteEntry> promoteEntries() { return entries; }
