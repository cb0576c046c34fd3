#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"
#include "screens/events/event_tabs.h"

#include <limits>

namespace {

using namespace FuncProp;

// A race stays in the column after its end, because its page shows who won.
bool hasBegun(const Value&) {
    using Seconds = std::numeric_limits<std::int64_t>;
    return isWithinDays(mergedOrOpenedAt(), Seconds::min(), Seconds::max());
}
// The window's last day counts, too.
bool isRunning(const Value& window) {
    return isWithinDays(mergedOrOpenedAt(), window[1].num(), window[2].num() + 1);
}

bool isFirstMerge() { return g_b_isMergeCnt() == 1; }
bool isFirstDay() {
    return CommonFunc::getWorldTime() < localMidnight(mergedOrOpenedAt()) + Seconds::day - 1;
}
bool isFashionLeft() { return isFirstMerge() && HeroData::getProp(EntityProp::attr_ms_buy_fashion) != 1; }
bool showsRechargeRank() {
    return isFirstMerge() && getWorldDataX(WorldProp::prop_world_rechargerankkisopen) == 1;
}

const EventTabs members[] = {
    {
        .screen = {"MergeServerPanel", nullptr, "OpenServerPkPanel"},
        .table = gdMergeServerTime,
        .pages = {{"MS_qianghuaPanel"},
                  {"MS_herolevelPanel"},
                  {"MS_wingPanel"},
                  {"MS_FiveElementsPanel"},
                  {"MS_ArtifactPanel"}},
        .isRunning = hasBegun,
        .hasReward = g_check_MergeServer_IsVisible,
        .pageAt =
            [](const EventTab&) {
                return Point{310, 3};
            },
        .claims = {merge_merge_activity, ljxf_get_reward, get_openserver_rank_data, all_player_vip},
        .opensNextReward = true,
    },
    {
        .screen = {"MergeRechargePanel", nullptr, "OpenServerPkPanel"},
        .table = gdMergeServerTime,
        .pages = {{"MS_myLeiJiChongZhiPanel"},
                  {"MS_myLeiJiXiaoFeiPanel"},
                  {"MS_myLXchongzhiPanel"},
                  {"OS_gczPanel"},
                  {"OS_czxbPanel"},
                  {"MS_mysbjyPanel", isFirstDay},
                  {"MS_myZjdPanel", isFirstMerge},
                  {"MS_myszgmPanel", isFashionLeft},
                  {"OS_KFRechargeRankPanel", showsRechargeRank}},
        .isRunning = isRunning,
        .hasReward = g_check_MergeServer_IsVisible,
        .pageAt =
            [](const EventTab& tab) {
                return tab.event == 7 || tab.event == 8 ? Point{310, 3} : Point{283, 38};
            },
        .claims = {OpenServerActivityNew, merge_ljxf_get_reward, merge_lxcz_get_reward, ljxf_get_reward,
                   get_openserver_rank_data, all_player_vip, buy_fashion, get_egg_score_reward},
        .refreshes = {{playerChanged,
                       {EntityProp::attr_os_fight_recharge_cnt, EntityProp::attr_golden_egg_score}},
                      {counterChanged, {EID::lxcz, EID::ljxf}},
                      {"is_refresh_point_bsfpHFPanel", {}, EventRefresh::OpenTab}},
    },
};

const ScreensOf<EventTabsPanel> registered{members};

} // namespace
