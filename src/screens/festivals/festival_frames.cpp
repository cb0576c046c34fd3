// The windows of the festivals. Each festival's table says which pages it has, and when.
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/festival_events.h"
#include "logic/events/server_days.h"
#include "logic/state/world_data.h"
#include "screens/events/event_tabs.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;
using Unviewed = UnviewedPages;

// Excludes the last second of the window, unlike the rule for the festival's icon.
bool isRunning(const Value& window) {
    // `window` holds the number of a world property, whose X is the start and whose Y is the end.
    // With 1000 and 2000, the window runs from 1000 to 1999.
    const std::int64_t now = storedWorldTime();
    return getWorldDataX(window.num()) <= now && now < getWorldDataY(window.num());
}

// The property is a template argument so that each switch is a plain function without parameters,
// which a page can take as its `hasTab`. Only the value 1 switches a tab on.
template <int property> bool isSwitchedOn() { return getWorldDataX(property) == 1; }
// Counts calendar days, with the opening date as day 1: isAfterDay<7> is false through day 7 and
// true from the start of day 8.
template <int day> bool isAfterDay() { return calendarDay(serverOpenedAt(), storedWorldTime()) > day; }

// Uses the tab's position in the table. Its position among the shown tabs would hide another page's button
// whenever a tab before it is hidden.
bool hasHalloweenTab(const EventTab& tab) {
    // From day 8 on, this hides no tab. Until then the tab whose `actName` is the recharge ranking
    // stays hidden and the others show. The rows of gdHalloweenTime must therefore match the
    // positions of the tabs.
    return isAfterDay<7>() || !gdHalloweenTime[tab.position]["actName"].isText("充值排行");
}

// Gives each page its place in the Summer frame. A page not named here, a new one included, gets
// {373, 65}.
Point summerPlace(const EventTab& tab) {
    if (tab.page == "OR_doubelexpPanel") return {300, 28}; // as in the Qixi frame, which shows this page too
    return tab.page == "OR_SummerTehuiPanel" ? Point{310, 3} : Point{373, 65};
}

// The flag is a pointer to a member of UnviewedPages, so the tables below can name it without
// having the object. Each page needs a flag of its own, or viewing one would count for another.
EventPage viewedOnce(const char* page, bool Unviewed::*flag) { return {.file = page, .unviewed = flag}; }
EventPage clearingRedPoint(const char* page) { return {.file = page, .clearsRedPoint = true}; }

// Used only by the OpenTeachersDayAct frame, which goes to tab 2 when this message arrives.
constexpr TabRequest clothShowGoesOn{"msg_change", "openClothshowPag", 2};
// Shared by the OpenHalloween and GanEnJie frames, which both go to tab 2 for it.
constexpr TabRequest jadeGearIsWanted{"msg_change", "openDesignatedPag", 2};
// The recharge screen sends this message when it closes, no matter which screen opened it.
constexpr TabRequest afterRecharge(int tab = EventRefresh::OpenTab) {
    // The default stands for the tab that is open, and the ShuangDanKuangHuan and NewYearACT
    // frames use it. The OE_ShuangShiYiPanel frame asks for tab 4 instead.
    return {"ui_msg", "OE_ShuangShiYiPanel", tab};
}

// Holds what sets one festival apart from the others; frameOf() adds what they share. An entry
// that leaves out `counter` or `properties` gets no refresh for it.
struct Festival {
    ScreenInfo screen;
    const GameTable& table;
    // Tells whether an event has a reward waiting; frameOf() passes it on as `hasReward`.
    bool (*isMarked)(int event);
    // A page of the table that is missing here can still get a tab, because frameOf() sets
    // `showsAnyPage`.
    std::vector<EventPage> pages; // only the pages with special rules
    // Functions for claiming and buying on the festival's pages. Several festivals list the same
    // one, such as get_egg_score_reward, so a change to its meaning concerns all of them.
    std::vector<int> claims;
    // 0 means none. Festivals can share a counter: four of them use nationdaylxcz and three use
    // doubleonedbcz.
    int counter = 0;                  // a change of it may clear the open tab's red point
    std::vector<int> properties = {}; // a change of these updates all red points
    EventFrame frame = {};
};

// Turns a festival into the description that EventTabsPanel works from. The argument is a
// temporary in `members`, so nothing in the result may point into it; the table is no problem,
// because the festival only refers to it.
EventTabs frameOf(const Festival& festival) {
    std::vector<EventRefresh> news;
    // This refresh concerns only the open tab and only clears its red point, unlike the one for
    // properties below, which names no tab. Without the test, a festival with no counter would
    // listen for counter 0.
    if (festival.counter)
        news.push_back({.source = counterChanged,
                        .about = {festival.counter},
                        .tab = EventRefresh::OpenTab,
                        .onlyClearsRedPoint = true});
    if (!festival.properties.empty()) news.push_back({playerChanged, festival.properties});
    // A single column, `timeID`, names the window that isRunning() tests. A festival that needs a
    // second column or its own places for pages cannot be built by this function as it stands.
    return {.screen = festival.screen,
            .table = festival.table,
            .pages = festival.pages,
            .showsAnyPage = true,
            .windows = {"timeID"},
            .isRunning = isRunning,
            .hasReward = festival.isMarked,
            .claims = festival.claims,
            .refreshes = news,
            .frame = festival.frame};
}

// The Summer frame is written out because it needs what frameOf() does not offer: a second window
// column, `activitytime`, and places for its pages. It does not set `showsAnyPage`, so it lists
// OR_SummerZjdPanel even though that page has no special rule. In the other frames, the rank pages
// listed under `pages` depend on a switch or on the server's age. OG_DengLuPanel appears twice: in
// GanEnJie it is built under its own name, in the last frame as OE_DengLuPanel.
const EventTabs members[] = {
    {
        .screen = "OpenSummerAct",
        .table = gdSummerActData,
        .pages = {viewedOnce("OR_SummerTehuiPanel", &Unviewed::g_d_os_Summer_tehui),
                  viewedOnce("OR_SummerCjPanel", &Unviewed::g_d_os_Summer_Cj),
                  viewedOnce("OR_doubelexpPanel", &Unviewed::g_d_os_Summer_doubelExp),
                  {"OR_SummerZjdPanel"}},
        .windows = {"timeID", "activitytime"},
        .isRunning = isRunning,
        .hasReward = g_check_SummerAct_IsVisible,
        .pageAt = summerPlace,
        .claims = {summer_one_time_buy, summer_buy_fashion, get_egg_score_reward},
        .frame = EventFrame{.tabImage = "Image_name", .pageHolder = nullptr, .value2KeepsFirst = true},
    },
    frameOf({
        .screen = "OpenQixiAct",
        .table = gdValentineActData,
        .isMarked = g_check_ValentineAct_IsVisible,
        .pages = {viewedOnce("OQ_jinzhuPanel", &Unviewed::g_d_os_Valentine_JinZhu),
                  viewedOnce("OR_doubelexpPanel", &Unviewed::g_d_os_Valentine_doubelExp)},
        .claims = {seventh_get_box, summer_buy_fashion, summer_one_time_buy},
    }),
    frameOf({
        .screen = "OpenTeachersDayAct",
        .table = gdTeachersDayActData,
        .isMarked = g_check_TeachersDayAct_IsVisible,
        .pages = {viewedOnce("OT_doubelexpPanel", &Unviewed::g_d_os_TeachersDay_doubelExp),
                  viewedOnce("OT_ClothshowPanel", &Unviewed::g_d_os_TeachersDay_Clothshow)},
        .claims = {get_egg_score_reward, OpenServerActivityNew, teacherday_lxcz_get_reward},
        .properties = {attr_world_teachersday_recharge_gold, attr_recharge_money, attr_golden_egg_score},
        .frame = {.request = clothShowGoesOn},
    }),
    frameOf({
        .screen = {"OpenMidAutumnFestival", nullptr, "OpenZhongqiuAct"},
        .table = gdMidAutumnData,
        .isMarked = g_check_midAutumnFestival_IsVisible,
        .pages = {viewedOnce("OM_caishenPanel", &Unviewed::g_d_os_midAutumnFestival_JinZhu),
                  viewedOnce("OM_doubelexpPanel", &Unviewed::g_os_midAutumnFestival_shuangbei)},
        .claims = {get_egg_score_reward, teacherday_Buy_WingSale},
        .properties = {attr_world_teachersday_recharge_gold},
    }),
    frameOf({
        .screen = "OpenNationalDayAct",
        .table = gdnationalday_data,
        .isMarked = g_check_nationalday_IsVisible,
        .pages = {viewedOnce("ON_DoubleexpPanel", &Unviewed::g_d_os_nationalday_double)},
        .claims = {get_egg_score_reward, nationalday_lxzc},
        .counter = EID::nationdaylxcz,
        .properties = {attr_golden_egg_score, attr_world_nationalday_recharge_gold},
    }),
    frameOf({
        .screen = "OpenchongyangAct",
        .table = gdDouNfData,
        .isMarked = g_check_Dounf_IsVisible,
        .pages = {viewedOnce("OD_DoubleexpPanel", &Unviewed::g_d_od_chongyangday_double),
                  viewedOnce("OD_caishenPanel", &Unviewed::g_d_od_chongyangday_JinZhu),
                  viewedOnce("OD_SummerCjPanel", &Unviewed::g_d_os_chongyangda_Cj),
                  clearingRedPoint("OD_guangyitemaiPanel")},
        .claims = {get_egg_score_reward, teacherday_Buy_WingSale, ninthday_buy_fashion},
        .counter = EID::nationdaylxcz,
        .properties = {attr_golden_egg_score, attr_world_nationalday_recharge_gold, attr_ninthday_box_is_get},
    }),
    frameOf({
        .screen = "OpenHalloween",
        .table = gdHalloweenData,
        .isMarked = g_check_wansheng_IsVisible,
        .pages = {viewedOnce("OH_DoubleexpPanel", &Unviewed::g_d_od_wansheng_double),
                  viewedOnce("OH_caishenPanel", &Unviewed::g_d_od_wansheng_JinZhu),
                  clearingRedPoint("OH_DenglubaoxiangPanel"), clearingRedPoint("OH_ZhuzaijingpoPanel")},
        .claims = {get_egg_score_reward, teacherday_Buy_WingSale, ninthday_buy_fashion, seventh_get_box},
        .counter = EID::nationdaylxcz,
        .properties = {attr_golden_egg_score, attr_world_nationalday_recharge_gold,
                       attr_halloween_box_is_get},
        .frame = {.hasTab = hasHalloweenTab, .request = jadeGearIsWanted},
    }),
    frameOf({
        .screen = "GanEnJie",
        .table = gdThanksgivingData,
        .isMarked = g_check_thanks_IsVisible,
        .pages = {viewedOnce("OG_DoubleEXP", &Unviewed::g_d_od_thanks_double),
                  viewedOnce("OG_CaiShenPanel", &Unviewed::g_d_od_thanks_JinZhu),
                  clearingRedPoint("OG_DengLuPanel"),
                  clearingRedPoint("OG_ZheKouSel"),
                  {.file = "OG_XiaoFeiRank", .hasTab = isAfterDay<15>}},
        .claims = {get_egg_score_reward, thanksgiving_buy_material, thanksgiving_buy_box_key,
                   thanksgiving_get_box},
        .counter = EID::nationdaylxcz,
        .properties = {attr_golden_egg_score, thanksgiving_attr_soul_gift_state,
                       attr_thanksgiving_box_is_get},
        .frame = {.defaultTab = 2, .request = jadeGearIsWanted},
    }),
    frameOf({
        .screen = "ShuangDanKuangHuan",
        .table = gdDoubledenierData,
        .isMarked = g_check_shuangdan_IsVisible,
        .pages = {{.file = "OK_myfationPanel", .getsPosition = true},
                  {"OK_XiaoFeiRank", isSwitchedOn<prop_world_doubledenier_consumerankisopen>},
                  {"OK_RechargeRankPanel", isSwitchedOn<prop_world_doubledenier_rechargerankkisopen>}},
        .claims = {doubledenier_get_box, doubledenier_buy_box_key, doubledenier_buy_material,
                   doubledenier_buy_fasion, doubledenier_buy_huanwu, doubledenier_buy_title},
        .counter = EID::doubleonedbcz,
        .properties = {doubledenier_attr_soul_gift_state, doubledenier_attr_fasion_gift_state,
                       doubledenier_attr_huanwu_gift_state, doubledenier_attr_title_gift_state,
                       attr_doubledenier_box_is_get},
        .frame = {.everyPageClearsRedPoint = true, .request = afterRecharge()},
    }),
    frameOf({
        .screen = "NewYearACT",
        .table = gdHappyNewYearData,
        .isMarked = g_check_xinchun_IsVisible,
        .pages = {viewedOnce("OY_NewYearRedbag", &Unviewed::g_d_od_xinchun_RedBag),
                  {.file = "OY_myfationPanel", .getsPosition = true},
                  {"OY_XiaoFeiRank", isSwitchedOn<prop_world_HappyNewYear_consumerankisopen>},
                  {"OY_ChargeRank", isSwitchedOn<prop_world_HappyNewYear_rechargerankisopen>}},
        .claims = {happynewyear_getdoublegold, happynewyear_get_box, happynewyear_buy_box_key,
                   happynewyear_getOnlinereward, happynewyear_discountSales, womenday_lxzc},
        .counter = EID::doubleonedbcz,
        .properties = {happynewyear_attr_discount_gift_state, attr_happynewyear_box_is_get,
                       attr_HappyNewYear_onLineTime},
        .frame = {.everyPageClearsRedPoint = true, .request = afterRecharge()},
    }),
    frameOf({
        .screen = "OE_ShuangShiYiPanel",
        .table = gdDoubleElevenData,
        .isMarked = g_check_shuangshier_IsVisible,
        .pages = {clearingRedPoint("OE_DoubleCharge"),
                  {.file = "OE_KuangHuanPanel", .isAlwaysShown = true, .clearsRedPoint = true},
                  {.file = "OE_ZheKouTeMaiPanel", .clearsRedPoint = true, .getsPosition = true},
                  {.file = "OG_DengLuPanel", .builtAs = "OE_DengLuPanel"},
                  {.file = "OE_RechargeRankPanel", .hasTab = isAfterDay<7>}},
        .claims = {doubleeleven_buy_beadsale, doubleeleven_buy_dominatesale, doubleeleven_buy_feathersale,
                   doubleeleven_buy_unicornsale, doubleeleven_buy_fivesale, doubleeleven_buy_annosale,
                   doubleeleven_getdoublegold, doubleeleven_buy_Strongfossil, doubleeleven_buy_FixDan},
        .counter = EID::doubleonedbcz,
        .properties = {doubleeleven_attr_beadsale_gift_state, doubleeleven_attr_dominatesale_gift_state,
                       doubleeleven_attr_feathersale_gift_state, doubleeleven_attr_unicornsale_gift_state,
                       doubleeleven_attr_fivesale_gift_state, doubleeleven_attr_annosale_gift_state,
                       doubleeleven_attr_FixDan_gift_state, doubleeleven_attr_Strongfossil_gift_state,
                       attr_doubleleven_box_is_get},
        .frame = {.list = "ListView_btn_0", .pageHolder = "layer_point_0", .request = afterRecharge(4)},
    }),
};

// Must stay below `members`: it reads the array, which the calls of frameOf() fill while the
// program starts.
const ScreensOf<EventTabsPanel> registered{members};

} // namespace
