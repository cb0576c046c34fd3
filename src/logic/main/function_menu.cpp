/*
 * Answers the core's calls about the function menu by looking up the button's tag in one table. A
 * tap has to pass the checks for a closed function, a missing medal level and a missing hero
 * before the screen opens and the main interface is hidden. The red point query uses the same
 * table, and spends calls for buttons without marks on the forge scan.
 */
#include "logic/main/function_menu.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/guild/guild_marks.h"
#include "logic/items/forge_scan.h"
#include "logic/items/item_marks.h"
#include "logic/main/main_entry.h"
#include "logic/notices/client_error.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/event.h"
#include "logic/runtime/main_interface.h"

#include <algorithm>

using namespace EntityProp;

namespace {

enum Tag { Role = 12, Fame = 15, WarSoul = 20 };
constexpr int functionNotOpen = 44; // the code of its toast

// As the bag's mark it keeps that list from being empty, so the bag never shows a red point and
// its calls don't advance the forge scan.
bool never() { return false; }

const MainEntry entries[] = {
    {8, "SocialPanel", "she_zhi"},
    {9,
     "BaoWuoUIPanel",
     "bao_wu",
     nullptr,
     {g_function_xueyu_jihuo_shengji, g_function_shendun_jihuo_shengji, g_function_longxin_jihuo_shengji,
      g_function_qilinbi_jihuo_shengji}},
    {10,
     "ForgeButtonPanel",
     "duan_zao",
     nullptr,
     {g_function_qianghua_shengji, g_function_zhuhun_shengji, g_function_hecheng, g_function_zhuzao,
      g_is_stone_up}},
    {11, "HeroMainPanel", "hero"},
    {Role,
     "MainPanel",
     "main_jue_se",
     nullptr,
     {g_function_guangyi_jihuo, g_function_guanyi_shengji, g_function_guangyi_cuilian,
      g_function_zhuansheng_shengji, g_function_neigong_shengji, g_function_jineng_shengji,
      g_function_shengxiaomedal_equip, g_is_PEquip_up}},
    {13, "SettingMainPanel", "she_jiao"},
    {14, "GuildPanel", "guild", nullptr, {g_getvalue_isGuildTuteng}},
    {Fame,
     "MingyurPanel",
     "xueyu",
     nullptr,
     {g_function_chengjiu, g_function_xunzhang_jihuo_shengji, g_function_Cape_jihuo_shengji}},
    {16, "MailPanel", "mail"},
    {17, "RankPanel", "rank"},
    {18, "HeroMainPanel", "hero"},
    {19, "BagMainPanel", "bei_bao", nullptr, {never}},
    {WarSoul,
     "ZhanhunMainPanel",
     "warsoul",
     nullptr,
     {g_function_zhanhun_jihuo_shengji, g_function_zhanhun_xilian_shengji}},
    {21, "ArtifactPanel", "artifacts", nullptr, {g_function_shenqi_shengji}},
    {22, "FivePanel", "wu_xing", nullptr, {g_function_wuxing_jihuo_shengji}},
    {23, "DominateRoadPanel", "dominate_road"},
    {24, "IllustratedHandBookPanel", "illustrated", nullptr, {g_handBookIsUpgrade}},
};

const MainEntry* entryOf(int tag) {
    const auto found = std::ranges::find(entries, tag, &MainEntry::number);
    return found == std::end(entries) ? nullptr : found;
}

// Fame needs a medal level above 0 besides its open function. The tap and the red point both ask
// here, so a button that would only show the toast has no red point.
bool lacksSeal(int tag) { return tag == Fame && HeroData::getProp(attr_achievement_medal_level) <= 0; }

} // namespace

MainEntries functionMenuEntries() { return entries; }

void g_top_button_call_back(int tag) {
    const MainEntry* entry = entryOf(tag);
    if (!entry) return;
    const bool hasHero = g_user_hero_get_count() > 0;
    // A hero opens WarSoul even while its function is closed. Without a hero, a closed function
    // gives the toast, and an open one leads to the loading panel below.
    if (!gdGame::getFunctionIsOpen(entry->key) && !(tag == WarSoul && hasHero))
        return g_dispatcherEvent("ui_notify", "", "", {functionNotOpen, entry->key, 0, 0, 0});
    if (lacksSeal(tag)) return g_client_errorcode_notify_with_str("功能尚未开启");
    // Returns before hideMainInterface(), so the main interface stays visible behind this panel.
    if (tag == WarSoul && !hasHero) return openScreen("HeroloadingPanel");
    openScreen(entry->screen);
    hideMainInterface();
}

bool g_get_function_show_redpoint(int tag) {
    const MainEntry* entry = entryOf(tag);
    // Role is the one button whose red point also requires its function to be open. The lookup can
    // fail here, and an unknown tag then goes on to the scan like a button without marks.
    if (entry && !entry->marks.empty())
        return (tag != Role || gdGame::getFunctionIsOpen(entry->key)) && !lacksSeal(tag) && entry->isMarked();
    // The parity of the tag shares the work between the two searches: 8, 16 and 18 advance
    // Enhance, while 11, 13, 17 and 23 advance Gems. Giving marks to one of these buttons takes
    // its calls away from the scan.
    advanceForgeScan(tag % 2 == 0 ? SlotSearch::Enhance : SlotSearch::Gems);
    return false;
}

bool g_get_function_show_guild_redbackpoint(bool shown) { return g_getvalue_isGuildRedbag() || shown; }

std::string g_get_boss_head_icon(int bossid) {
    const Value monster = gdMonsters[bossid];
    // A monster without a row still gets a path, ending in boss_touxiang.png.
    if (!monster) Log::info("no head icon for monster " + std::to_string(bossid));
    return "data-a/ui/unplist/boss_" + (monster ? monster["anim"].text() : "touxiang") + ".png";
}

void g_reset_player_attrs() {
    for (const int property :
         {attr_rebornrqeitem, attr_pkvalue, attr_combat_data_num, attr_horse_exp, attr_guild_contribution})
        HeroData::setProp(property, -1);
}
