/*
 * Finds the screen for a name or tag that the core asks for, builds it with loadScene and places
 * it. A name goes through findRoute, which combines the table of groups, the registered detours
 * and a few special cases into a Route, and build carries that out. A tag takes a shorter way
 * through tagRoutes, without detours or any record. Two records guard against opening a screen
 * twice by name: the last one routed, and those whose constructors are still running. Screens
 * report back through screenHasLeft and g_set_doublepanel, which can lift the first of these
 * blocks.
 */
#include "logic/runtime/router.h"

#include "core/common_func.h"
#include "core/log.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/startup.h"
#include "value/run.h"
#include "value/text.h"

#include <algorithm>
#include <optional>
#include <unordered_map>

namespace {

const StartupStep loaded("script/GameUIShowPanel");

// What findRoute decides and build carries out. The file can differ from the name that was asked
// for.
struct Route {
    std::string file;
    std::vector<Value> values;
    std::optional<Point> at; // if empty, the screen places itself
    float scale = 1;
    // Added to y after placing, whether the route or the screen itself chose the position.
    float raised = 0;
};

struct Group {
    // Separated by single spaces, because groupOfName splits the text at each space to get its
    // keys.
    const char* names;
    std::optional<Point> at;
    float scale = 1;
    float raised = 0;
};

// A name must be listed here to be routed at all, even if it has a detour or a special case in
// findRoute. If a name is listed twice, the later row wins.
const Group groups[] = {
    {"RechargePanel SmallAssistant TeamCaptainApply ForgeButtonPanel BaoWuoUIPanel MainPanel "
     "MingyurPanel FirstchargePanel EverydayRechargePanel SpecialRingPanel GuiZuPrivilegePanel "
     "GuildPanel ExpRefinePanel ActiveDegreePanel BossPanel RankPanel VIPTopPanel "
     "SettingMainPanel ShopPanel OpenServerPanel GuildHegemonyPanel JiaobiaoPanel "
     "GuildAppListPanel TipsUseitemPanel TipsUseitemPanel1 BetterEquipItem strengthjadepanel "
     "LiBaoTwoPanel guilddestroyconfirm activityclosetip jyjzconfirm stopmovetip praypanel "
     "timedtaskpanel EveryDaySalaryPanel FloatPanelEx bhshfinal HeroMainPanel",
     windowPlace},
    {"MailPanel SocialPanel WelfarePanel", Point{76, 44}},
    {"ActivityMainPanel", Point{74, 44}},
    {"TreasureHuntPanel", Point{72, 15}},
    {"DigminePanel", Point{52, 50}},
    {"FivePanel", Point{9, -7}},
    {"MoneyTreePanel", Point{2, 1}},
    {"TeamPanel", Point{135, 30}},
    {"OpenRechargePanel", Point{32, 20}},
    {"timedtaskbtnpanel", Point{300, 640}},
    {"PkModePanel buffintro BuffState bossbuffintro", {}, 1, 80},
    {"wpprotectpanel", Point{65, -105}, 0.8f},
    {"activitybarpanel actbarpanel", Point{65, -133}, 0.36f},
    {"Actcbgprogresspanel ActivityTopPanel Actstdbprogresspanel ArtifactPanel ArtifactTopAct "
     "ArtifactTopDetail BagMainPanel bossinform BranchQuestTips CangqiongdaoFishProgressbar "
     "CangQiongDaoLoadingPanel CangQiongDaoPanel CangqiongdaoTreasureReward CangqiongFishPanel "
     "ChatSettingPanel chuanchengpanel Com_LjRechargePanel Com_ReRankPanel Com_zjdPanel "
     "CommonGuildShopGoods CustomerServicePanel DeadPanel DominateRoadBarrierPanel "
     "DominateRoadPanel DominateRoadResultPanel DominateRoadSettlementPanel DominateTipsOne "
     "DominateTipsTwo downloadbtn downloadpanel DressUpPanel DugDartsTips ercefanhuanPanel "
     "EveryDayActivePanel ExtremePrivilegePanel FashionDevourPanel FashionPanel FengmoguReward "
     "FloatPanelBag FloatxueyuPanel FubenRewardPanel GameStoryCover GanEnJie "
     "GuildActivityPanel GuildBuildingBossInstance GuildBuildingGuangHuan GuildJdLfPanel "
     "GuildJDmainPanel GuildJDteamPanel GuildShopPanel GuildTaskPanel GuildUpLevelPanel "
     "GuildWarehouse GuildyindaoPanel HeroHeadUIPanel HeroTransferPanel hongbaoOperatePanel "
     "HongBaoTips IllustratedHandBookPanel inspirepanel InternalworkPanel LeaderBoardPanel "
     "LeftMenuPanel lingxiaotaPanel LongChengAppDesGZ LongChengAppDesSM "
     "LongChengApplicatePanel MagicalRingPanel MagiChangeRightSzList MagiChangeRightUp "
     "MagicShowAllAttributeCp MagicShowAttributePanel MainLineExpApproachTip MS_myZadanTips "
     "MS_myZjdPanel MS_myZjdTipsPanel MyQuestionPanel mysteriousshop mysteriousshopbuy "
     "mysteriousshoptip NewFunctionGetPanel NewFunctionOpenPanel NewFunctionPrePanel "
     "NewSkillPanel NewYearACT NpcMainPanel OD_caishenPanel OD_DoubleexpPanel "
     "OD_guangyitemaiPanel OD_qixichestPanel OD_rechargesign_main OD_SummerCjPanel "
     "OD_ZanJinDanPanel OE_ShuangShiYiPanel OffLineHookUpPanel OH_caishenPanel "
     "OH_DenglubaoxiangPanel OH_DoubleexpPanel OH_ZanJinDanPanel OH_ZhuzaijingpoPanel "
     "OM_doubelexpPanel ON_LXchongzhiPanel ON_ReRankPanel OpenchongyangAct OpenHalloween "
     "OpenMidAutumnFestival OpenNationalDayAct OpenQixiAct OpenServerCHPanel OpenServerkhPanel "
     "OpenServerPanel1 OpenSeverTHPanel OpenSeverZKPanel OpenSummerAct OpenTeachersDayAct "
     "OQ_qixichestPanel OQ_RechargeRankPanel OR_SummerTehuiPanel OR_SummerZjdPanel "
     "OS_bhlbPanel OS_bsfpHFPanel OS_czxbPanel OS_jbpPanel OS_meiriPanel OS_tjhkPanel "
     "OS_xinyunzhuanpanPanel OS_yiyuanPanel OS_ZhuanpanPanel OT_cydPanel PaodianRedBagPanel "
     "PassingEquipGangwen PassingEquipPanel PassingGangwenPanel PoolingServerPanel "
     "PromoteBtnPanel PvpArenaPanel PvpScorePanel QiRiMuBiaoPanel QmMoney1Panel QmMoney2Panel "
     "QmMoneyPanel QuestionDetailPanel QuickUsePanel RandomStoneBoxPanel rankcharacterpanel "
     "RebornPanel RecycleEffectPanel RecyclePanel Regalflowerrank RegalGiftPanel "
     "RegalMainPanel Regalrichrank RegalTips RenamePanel RoleAttributeChangePanel "
     "SelectHeroPanel ShuangDanKuangHuan SkillBookGet SkillPanel SkillPanelSet SkillUpgrade "
     "StallBuy StallBuyNote StallLog StallMainPanel StallSellNote StdbPanel StoryPanel "
     "StrengthenStoneSelect SystemGift TianGuanPanel TianGuanzxTips TianxiadiyiPanel "
     "TimeCountDownPanel TipsChuangguanPanel Tipsdixia1Panel TipsdixiaPanel TipsDubuPanel "
     "TipsHundunPanel TipsJiqingPanel TipsMayaPanel TipsPanel TipsTortoiseIslandPanel "
     "TortoiseShopPanel TowerDefenceSelectUnitPanel TradeApplyListPanel TradeBankPanel "
     "TradeBankSellNote TreasurefaseUsePanel VIPExperienceCardPanel VipPrivilegePanel "
     "WarSoulConfirmPanel WeChatRedBagMainPanel WeixinPanel WingButtonPanel WingCuilianPanel "
     "YaBiaoExtPLGTipPanel YaBiaoTipsPanel YezhanlxPanel YzlxShopPanel yzlxTipsPanel "
     "ZhanhunAttributePanel zhanhundetail ZhanhunjinengPanel ZhanhunMainPanel "
     "ZhanhuntianfuPanel ZhanhunTrainPanel ZhanhunXilianPanel ZhanhunXLPanel ZhuanpanItem "
     "zhuanshengshendianPanel zhuhunpanel zhuzaopanel ZiWingJJPanel YaBiaoPanel HeroloadingPanel "
     "VipTiYanPanel",
     {}},
};

// Screens that stay open when the core hides all others. It recognises them by these tags.
const std::unordered_map<std::string, int> nameAndTagCor = {
    {"DeadPanel", TAG_DEAD_PANEL},
    {"GuiZuPrivilegePanel", TAG_PRIVILEGE_PANEL},
    {"VIPTopPanel", TAG_VIP_PANEL},
    {"HeroMainPanel", TAG_HERO_MAIN_PANEL},
    {"GuildHegemonyPanel", TAG_GUILD_HEGEMONY_PANEL},
    {"TreasureHuntPanel", TAG_TreasureHunt_Panel},
    {"ShopPanel", TAG_SHOP_PANEL},
    {"SpecialRingPanel", TAG_SPECIAL_RING_PANEL},
    {"WelfarePanel", TAG_WELFARE_PANEL},
    {"ExpRefinePanel", TAG_EXP_REFINE_PANEL},
    {"OffLineHookUpPanel", TAG_OFFLINE_HOOKUP_PANEL},
    {"VIPExperienceCardPanel", TAG_EXPERIENCE_CARD},
    {"HeroloadingPanel", TAG_HEROLOADING_PANEL},
    {"DominateRoadPanel", TAG_DOMINATEROAD_PANEL},
    {"NewSkillPanel", TAG_NEWSKILL_PANEL},
    {"Actstdbprogresspanel", TAG_ACT_STDB_PANEL},
    {"CangQiongDaoLoadingPanel", TAG_CANGQIONGDAOLOADING_PANEL},
    {"MiniMapPanelC", TAG_MINMAP_PANEL},
    {"SystemGift", TAG_SYSTEM_GIFT},
};

struct TagRoute {
    int tag;
    const char* file;
    std::optional<Point> at = {};
};

const TagRoute tagRoutes[] = {
    {TAG_TALK_PANEL, "NpcMainPanel"},
    {TAG_SHOP_PANEL, "ShopPanel", windowPlace},
    {TAG_RECHARGE_PANEL, "RechargePanel"},
    {TAG_VIP_PANEL, "VIPTopPanel", windowPlace},
    {TAG_OFFLINEEXP_PANEL, "SpecialOffersPanel"},
    {TAG_TOWER_DEFENCE_EXIT_PANEL, "TowerDefenceExitPanel"},
    {TAG_TOWER_DEFENCE_PANEL, "TowerDefencePanel"},
    {TAG_NEWFUNCTION_NOTICE_PANEL, "NewFunctionNoticePanel"},
    {TAG_REPORT_NOTGOOD_PANEL, "ChatReportPanel"},
    {TAG_FAILED_PANEL, "FailedPanel"},
    {TAG_SUCCESS_PANEL, "SuccessPanel"},
    {TAG_INSPIRE_PANEL, "inspirepanel"},
    {TAG_SZMG_AUTO_PATH, "Szmgautopath"},
    {TAG_PAO_DIAN_PANEL, "ActivityPaodianPanel"},
    {TAG_DI_XIA_TIPS_PANEL, "Tipsdixia2Panel"},
    {TAG_SKILL_SET_PANEL, "SkillPanelSet"},
};

struct OtherScreen {
    const char* instead;
    bool (*applies)();
};

// Created on first use, since Detour objects in other files may be constructed before the
// variables of this file.
std::unordered_map<std::string, OtherScreen>& detours() {
    static std::unordered_map<std::string, OtherScreen> byName;
    return byName;
}

const std::unordered_map<std::string, Group>& groupOfName() {
    static const auto table = [] {
        std::unordered_map<std::string, Group> byName;
        for (const Group& group : groups)
            for (const std::string& name : split(group.names, ' ')) byName[name] = group;
        return byName;
    }();
    return table;
}

// Value 2 of the "ui_open" event now being handled, or 0 if that value is missing or another event
// is being handled.
Value askedValue() {
    const Value asked = currentEvent().name == "ui_open" ? currentEvent().value(2) : Value();
    return asked.isNothing() ? Value(0) : asked;
}

// Empty if the name isn't in the table, or if its screen is withheld for now, as VipTiYanPanel is
// while getGuideNowState() isn't 0.
std::optional<Route> findRoute(const std::string& name) {
    const auto found = groupOfName().find(name);
    if (found == groupOfName().end()) return {};
    const auto detour = detours().find(name);
    // A detour replaces the whole route, not just the file: the other screen gets no values and
    // places itself, whatever the group says.
    if (detour != detours().end() && detour->second.applies()) return Route{detour->second.instead};
    const Group& group = found->second;
    Route route{name, {}, group.at, group.scale, group.raised};
    if (name == "TeamPanel") route.file = "TeamMainPanel";
    if (name == "FloatPanelEx") route.file = "FloatPanel";
    if (name == "WelfarePanel") route.values = {1};
    // The same file as for WelfarePanel, but with the value 5 instead of 1, and at windowPlace,
    // its own group's point, instead of {76, 44}.
    if (name == "EveryDaySalaryPanel") route = {"WelfarePanel", {5}, group.at};
    if (name == "YaBiaoPanel") route.values = {1};
    if (name == "bhshfinal" || name == "HeroloadingPanel") route.values = {askedValue()};
    if (name == "VipTiYanPanel" && CommonFunc::getGuideNowState() != 0) return {};
    return route;
}

// Null if loadScene gives no screen. Screens that place themselves are still raised: PkModePanel
// has no point in its route, so if it sets its own y to 20, it ends at 100.
ScreenPtr build(const Route& route) {
    ScreenPtr screen = loadScene(route.file, route.values);
    if (!screen) return nullptr;
    if (route.at) screen->setPosition(*route.at);
    if (route.scale != 1) screen->setScale(route.scale);
    screen->setY(screen->position().y + route.raised);
    return screen;
}

// The name is kept apart from the screen, because it is recorded before the screen exists and a
// detour may lead to another file.
struct LastRouted {
    std::string name;
    NodeRef<Screen> screen;
};
Run<LastRouted> lastRouted;
// Screens under construction. Their constructors may ask for other screens, but not for one of these again.
Run<std::vector<std::string>> building;

Run<Value> modalLayers;

} // namespace

// Neither reads nor changes lastRouted, so a screen opened by tag doesn't block the same screen by
// name.
ScreenPtr getGameUIShowPanel(int tag) {
    const auto route = std::find_if(std::begin(tagRoutes), std::end(tagRoutes),
                                    [tag](const TagRoute& row) { return row.tag == tag; });
    return route == std::end(tagRoutes) ? nullptr : build({route->file, {}, route->at});
}

// Null means that there is nothing to attach. A repeated request is refused without side effects,
// but one that fails later has already replaced lastRouted, which lifts the block from the screen
// before it.
ScreenPtr getGameUIShowPanelByName(const std::string& name) {
    if (lastRouted->name == name && lastRouted->screen) return nullptr;
    // While a screen is being built, lastRouted holds no screen for it yet, so the check above
    // couldn't stop its constructor from asking for the same name without end.
    if (std::ranges::find(*building, name) != building->end()) return nullptr;
    *lastRouted = {name, {}};
    const std::optional<Route> route = findRoute(name);
    // hasRoute looks only at the table, so a known name that findRoute withholds for now isn't
    // logged as an error.
    if (!name.empty() && !hasRoute(name) && !isLeftToTheCore(name)) Log::error("no route to screen " + name);
    building->push_back(name);
    ScreenPtr screen = route ? build(*route) : nullptr;
    building->pop_back();
    if (!screen) {
        restoreMainInterface(); // the caller may have hidden it for this screen
        return nullptr;
    }
    // If the constructor asked for another screen by name, lastRouted now describes that one.
    // Example: A asks for B while being built; the name is then B, and A isn't recorded.
    if (lastRouted->name == name) lastRouted->screen = *screen;
    // Looked up by the requested name, so a screen that a detour opens in place of HeroMainPanel
    // still gets TAG_HERO_MAIN_PANEL.
    const auto kept = nameAndTagCor.find(name);
    if (kept != nameAndTagCor.end()) screen->setTag(kept->second);
    return screen;
}

bool hasRoute(const std::string& name) { return groupOfName().contains(name); }

// The core shows some of these. The others do nothing.
bool isLeftToTheCore(const std::string& name) {
    static const std::vector<std::string> names =
        split("ArenaFightPanel BagUnlock ChatPanel FloatPanel ItemBindListPanel MonthCardDayRewardPanel "
              "NewGiftPanel NewServicePacksPanel PanLongEquipPanel ShiFangEquipPanel TaskPanel VLTips "
              "ZhuShenEquipPanel "
              // opened by npc_talk_handler
              "ConvoyBeautyPanel EmigratedPanel EquipDecomposePanel MatchupsPanel NPCbagPanel SpiderPanel "
              "WorshipPanel "
              // opened by the first page of the guild, but only on an answer to a request that is never sent
              "GuildRecordPanel",
              ' ');
    return std::ranges::count(names, name) || name.starts_with("jiehunerciqueding");
}

// A later detour for the same name replaces the earlier one. The text of instead isn't copied, so
// it must outlive the lookups, as a string literal does.
Detour::Detour(const char* name, const char* instead, bool (*applies)()) {
    detours()[name] = {instead, applies};
}

// The result changes with the detours and leaves out names that are withheld now. A file can occur
// twice: both WelfarePanel and EveryDaySalaryPanel lead to WelfarePanel.
std::vector<std::string> routedScreens() {
    std::vector<std::string> files;
    for (const TagRoute& route : tagRoutes) files.push_back(route.file);
    for (const auto& entry : groupOfName())
        if (const std::optional<Route> route = findRoute(entry.first)) files.push_back(route->file);
    return files;
}

bool g_check_is_hide_panel(int tag) {
    return std::none_of(nameAndTagCor.begin(), nameAndTagCor.end(),
                        [tag](const auto& kept) { return kept.second == tag; });
}

void allowLastScreenAgain() { *lastRouted = {}; }

// Called by Screen::onExit. Without it, a screen that is off the stage but not yet destroyed would
// go on blocking its name.
void screenHasLeft(const Screen& screen) {
    if (lastRouted->screen.get() == &screen) allowLastScreenAgain();
}

// The count can't fall below 0: lowering it by 2 from 1 gives 0, not -1.
void g_set_doublepanel(int change) {
    const std::int64_t count = std::max<std::int64_t>(0, modalLayers->num() + change);
    *modalLayers = count;
    // Raising the count keeps the block, because a screen adds its layers in onEnter, after the
    // router has recorded it.
    if (change < 0 || count == 0) allowLastScreenAgain();
}

Value g_get_doublepanel() { return *modalLayers; }
