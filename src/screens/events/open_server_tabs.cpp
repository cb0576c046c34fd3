/*
 * Describes the tabbed event windows of a newly opened or merged server as data: each array entry
 * names a window's pages, tells when its events run and where a page is placed, and lists the
 * server functions and changes it deals with. The small functions above the array are stored in
 * the entries as callbacks, so they read server state when called, not when the array is built.
 * One static object hands the array to EventTabsPanel at start-up. Page names such as
 * LeiJiChongZhiPanel and ON_ConsumptionRankPanel are also screen names registered by the ranking
 * and reward screens, so a rename has to be made in both places.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/state/world_data.h"
#include "screens/events/event_tabs.h"
#include "screens/parts/news.h"

namespace {

// Measures the window from the opening of the server; fields 1 and 2 of the table row are passed
// on as they are.
bool runsSinceOpening(const Value& window) {
    return isWithinDays(serverOpenedAt(), window[1].num(), window[2].num());
}
// Same test counted from the merge. Only OpenqmthPanel uses it, although it reads the same table
// as the other windows.
bool runsSinceMerge(const Value& window) {
    return isWithinDays(serverMergedAt(), window[1].num(), window[2].num());
}
// Only the exact value 1 shows the page; 0 or 2 hides it.
bool showsSpendingRank() { return getWorldDataX(WorldProp::prop_world_consumerankisopen) == 1; }

constexpr Point left{283, 38}, right{310, 3};
// The tab is ignored here, but pageAt calls for this signature.
Point onTheLeft(const EventTab&) { return left; }
Point onTheRight(const EventTab&) { return right; }
// The || chain is evaluated before ?:, so event 6 gives (283, 38) and event 7 gives (310, 3).
Point byEvent(const EventTab& tab) {
    return tab.event == 5 || tab.event == 6 || tab.event == 12 ? left : right;
}
// Matches the page by its name, so this string must stay equal to the one in the OpenqmthPanel
// entry.
Point byPage(const EventTab& tab) { return tab.page == "ON_ConsumptionRankPanel" ? Point{370, 63} : left; }

using namespace FuncProp;

// Third field of the three item refreshes for cardTicket.
constexpr int cardTab = 28; // where a ticket turns a card
constexpr int growthTab = 6;

// Designated initialisers must keep the order in which EventTabs declares its fields. In a page
// entry, nullptr only holds the second place so that a third field can follow. A refresh entry
// pairs a message with the values it concerns; its optional third field is either a tab number or
// EventRefresh::OpenTab.
const EventTabs members[] = {
    {
        .screen = {"OpenServerPanel", nullptr, "OpenServerPkPanel"},
        .table = gdOpenServerTime,
        .pages = {{"OS_KFRechargeRankPanel"},
                  {"OS_tianguanPanel"},
                  {"OS_gczPanel"},
                  {"OS_everyonebossPanel"},
                  {"OS_QmVipPanel"},
                  {"LeiJiChongZhiPanel"},
                  {"LeiJiXiaoFeiPanel"}},
        .isRunning = runsSinceOpening,
        .hasReward = g_check_openSever_IsVisible,
        .pageAt = byEvent,
        .claims = {OpenServerActivityNew, ljxf_get_reward, get_openserver_rank_data, all_player_vip},
        .refreshes = {{worldChanged, {WorldProp::prop_world_vip_cnt}},
                      {playerChanged,
                       {EntityProp::attr_os_fight_recharge_cnt, EntityProp::attr_os_fight_boss_canget}},
                      {counterChanged, {EID::lxcz, EID::ljxf}}},
    },
    {
        .screen = {"OpenRechargePanel", nullptr, "OpenServerPkPanel"},
        .table = gdOpenServerTime,
        .pages = {{"OS_mylevelPanel"},
                  {"OS_wingPanel"},
                  {"OS_herolevelPanel"},
                  {"OS_hanghuiPanel"},
                  {"OS_tujianPanel"}},
        .isRunning = runsSinceOpening,
        .hasReward = g_check_openSever_IsVisible,
        .pageAt = onTheLeft,
        .claims = {OpenServerActivityNew, ljxf_get_reward, get_openserver_rank_data, all_player_vip,
                   hhjj_get_reward, tjjj_get_reward},
        .opensNextReward = true,
        .choosesAgain = true,
    },
    {
        .screen = {"OpenSeverTHPanel", nullptr, "OpenServerPkPanel"},
        .table = gdOpenServerTime,
        .pages = {{"OS_xianshitehui"},
                  {"OS_xinyunzhuanpanrukouPanel", g_check_is_weekend},
                  {"OS_jijinfanliPanel", nullptr, g_get_os_jjfl_topBtShow},
                  {"OS_smsdPanel"},
                  {"OS_tehuiPanel", nullptr, g_get_os_canget_tehui},
                  {"OS_jbpPanel"},
                  {"OS_DanbiChongzhiPanel"},
                  {"OS_TiantianDafuwengPanel"},
                  {"OS_bsfpHFPanel"}},
        .isRunning = runsSinceOpening,
        .hasReward = g_check_openSever_IsVisible,
        .pageAt = onTheRight,
        .claims = {OpenServerActivityNew, dayily_recharge_get_reward, FundRepay, getLuckyDrawTicket,
                   beast_card_convert, beast_card_turn, CityFund, singleRecharge, rich_man_get_score_reward,
                   rich_man_get_dice_reward, tjjj_get_reward},
        .refreshes = {{playerChanged, {EntityProp::attr_tickets_number}},
                      {itemCounted, {cardTicket}, cardTab},
                      {itemAdded, {cardTicket}, cardTab},
                      {itemRemoved, {cardTicket}, cardTab},
                      {counterChanged,
                       {EID::dbcz, EID::richcz, EID::richtz, EID::richjf},
                       EventRefresh::OpenTab},
                      {"is_refresh_point_bsfpHFPanel", {}, EventRefresh::OpenTab}},
    },
    {
        .screen = {"OpenSeverZKPanel", nullptr, "OpenServerPkPanel"},
        .table = gdOpenServerTime,
        .pages = {{"OS_oncelifetimePanel"}, {"OS_mrthPanel"}, {"OS_czxbPanel"}},
        .isRunning = runsSinceOpening,
        .hasReward = g_check_openSever_IsVisible,
        .pageAt = byEvent,
        .claims = {one_time_buy, dayily_recharge_get_reward},
        .opensNextReward = true,
        .refreshes = {{"update_player_money", {}, EventRefresh::OpenTab}},
        .keepsRedPoints = true,
    },
    {
        .screen = {"OpenqmthPanel", "OpenRechargePanel", "OpenServerPkPanel"},
        .table = gdOpenServerTime,
        .pages = {{"OS_tjhkPanel"}, {"LXchongzhiPanel"}, {"ON_ConsumptionRankPanel", showsSpendingRank}},
        .isRunning = runsSinceMerge,
        .hasReward = g_check_openSever_IsVisible,
        .pageAt = byPage,
        .claims = {OpenServerActivityNew, lxcz_get_reward, tjhk_get_reward, ljxf_get_reward, all_player_vip,
                   beast_card_convert, beast_card_turn, dayily_recharge_get_reward},
        .opensNextReward = true,
        .choosesAgain = true,
        .refreshes = {{functionAnswered, {treasure_upgrade}, growthTab},
                      {playerChanged, {EntityProp::attr_achievement_medal_level}}},
    },
};

// Must stay below the array: objects in one source file are initialised from top to bottom.
const ScreensOf<EventTabsPanel> registered{members};

} // namespace
