#include "core/gd_game.h"
#include "logic/guild/guild_marks.h"
#include "logic/items/forge_scan.h"
#include "logic/items/item_marks.h"
#include "logic/main/main_entry.h"
#include "logic/role/growth_checks.h"
#include "logic/role/role_rules.h"

namespace {

// The scan's last answers list the forge; its tab is then chosen by exact ones.
bool hasForgeWork() {
    const bool isListed =
        g_function_hecheng() ||
        (gdGame::getFunctionIsOpen("duan_zao") &&
         (g_function_qianghua_shengji() || g_function_zhuhun_shengji() || g_function_zhuzao()));
    if (isListed) g_refresh_ForgeButton_Redpoint_all();
    return isListed;
}

// clang-format off
const MainEntry entries[] = {
    {1, "MainPanel", "", nullptr,
     {{g_function_jineng_shengji, 2}, {g_function_neigong_shengji, 3}, {g_function_guangyi_jihuo, 4},
      {g_function_guanyi_shengji, 4}, {g_function_guangyi_cuilian, 4}, {g_function_zhuansheng_shengji, 5},
      {g_function_shengxiaomedal_equip, 8}}, "角色"},
    {2, "ForgeButtonPanel", "", hasForgeWork,
     {{g_function_qianghua_shengji, 1}, {g_function_hecheng, 2}, {g_function_zhuzao, 3},
      {g_function_zhuhun_shengji, 4}}, "锻造"},
    {3, "ForgeButtonPanel", "duan_zao", nullptr, {{g_is_stone_up, 8}}, "宝石"},
    {4, "BaoWuoUIPanel", "bao_wu", nullptr,
     {{g_function_xueyu_jihuo_shengji, 1}, {g_function_shendun_jihuo_shengji, 2},
      {g_function_longxin_jihuo_shengji, 3}, {g_function_qilinbi_jihuo_shengji, 4}}, "宝物"},
    {5, "ZhanhunMainPanel", "hero", nullptr,
     {{g_function_zhanhun_jihuo_shengji, 1}, {g_function_zhanhun_xilian_shengji, 2}}, "战魂"},
    {6, "ArtifactPanel", "", nullptr, {g_function_shenqi_shengji}, "神器"},
    {7, "FivePanel", "", nullptr, {g_function_wuxing_jihuo_shengji}, "五行"},
    {8, "MingyurPanel", "", nullptr,
     {{g_function_chengjiu, 1, 1}, {g_function_xunzhang_jihuo_shengji, 1, 2},
      {g_function_Cape_jihuo_shengji, 1, 3}}, "成就"},
    {9, "IllustratedHandBookPanel", "illustrated", nullptr, {g_handBookIsUpgrade}, "图鉴"},
    {10, "GuildPanel", "", nullptr, {{g_getvalue_isGuildTuteng, 7}}, "行会"},
    {11, "PassingEquipPanel", "legend_equipment", nullptr, {g_is_PEquip_up}, "主宰装备"},
};
// clang-format on

} // namespace

MainEntries promoteEntries() { return entries; }
