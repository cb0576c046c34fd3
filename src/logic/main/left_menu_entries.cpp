#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_marks.h"
#include "logic/events/menu_icons.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/main/main_entry.h"
#include "logic/role/growth_checks.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"

#include <algorithm>

using namespace WorldProp;
using CommonFunc::getWorldTime;

namespace {

bool isFirstWeek(std::int64_t since) { return runningDay(since, getWorldTime()) <= 7; }
bool isNewlyOpened() { return serverMergedAt() == 0 && isFirstWeek(serverOpenedAt()); }
bool isNewlyMerged() { return serverMergedAt() > 0 && isFirstWeek(serverMergedAt()); }
bool isOpeningCarnival() { return isNewlyOpened() && !CommonFunc::checkIOSisInReview(); }
bool isFirstMergeCarnival() { return isNewlyMerged() && getWorldDataX(prop_world_merge_cnt) == 1; }

bool isGiftLeft() { return g_get_fuli_icon_show().claimed < 7; }
bool isGiftWaiting() { return g_get_fuli_icon_show().state == 1; }

bool isWeChatRunning() {
    constexpr int windows[] = {prop_world_wechat_ljdl, prop_world_wechat_schb, prop_world_wechat_pttq,
                               prop_world_wechat_zlhb};
    const auto held =
        std::span(windows).first(std::min(std::size(windows), gdweChatAct_kfsj.value().length()));
    return std::ranges::any_of(held, [](int window) { return isWithin(window, getWorldTime()); });
}

template <bool SharedState::*seen> bool isUnseen() { return !(*sharedState.*seen); }
template <auto mark> bool afterFirstMerge() { return g_b_isMergeCnt() == 1 && mark(); }

// clang-format off
const MainEntry entries[] = {
    {1, "WelfarePanel", "fu_li", isGiftLeft, {isGiftWaiting}, "", 2},
    {2, "OpenServerPanel1", "open_service", isOpeningCarnival,
     {isUnseen<&SharedState::g_b_isOpenopenserverpale>, g_get_os_canget_mylevel, g_get_os_canget_herolevel,
      g_get_os_canget_wing, g_get_os_canget_hhjj, g_get_os_canget_picture, g_get_os_canget_boss,
      g_get_os_canget_tianguan, g_get_os_canget_ljcz, g_get_os_canget_ljxf, g_get_os_canget_qmvip},
     "btn_img_kaifukuanghuan.png"},
    {2, "OpenServerkhPanel", "open_service", isFirstMergeCarnival,
     {isUnseen<&SharedState::g_b_isOpenQMKHPanel>, g_function_tjhk_lingqu_OsActivity_all, g_get_os_canget_lxcz},
     "btn_img_qmkh.png"},
    {3, "OS_meiriPanel", "Daily_deals", nullptr,
     {isUnseen<&SharedState::g_b_isOpenMRTHPanel>, g_ssfp_redPoint, g_get_os_canget_ybzp,
      g_get_os_jjfl_openRecharge, g_get_os_canget_dbcz, g_get_os_canget_ttfw}},
    {4, "OS_yiyuanPanel", "Onedollar_package", isNewlyOpened,
     {isUnseen<&SharedState::g_b_isOpenYYLBPanel>, g_get_os_canget_mrth}},
    {5, "PoolingServerPanel", "MergeActivity", isNewlyMerged,
     {isUnseen<&SharedState::g_b_isOpenPoolingServerPanel>, g_get_MS_canget_ljcz, g_get_MS_canget_ljxf,
      g_get_MS_canget_lxcz, afterFirstMerge<g_get_MS_canget_Qianghua>, afterFirstMerge<g_get_MS_canget_wing>,
      afterFirstMerge<g_get_MS_canget_herolevel>, afterFirstMerge<g_get_MS_canget_WXLevel>,
      afterFirstMerge<g_get_MS_canget_SQLevel>, afterFirstMerge<g_get_MS_canget_zjd>}},
    {6, "WeChatRedBagMainPanel", "weixin_gift", isWeChatRunning,
     {isUnseen<&SharedState::g_b_isOpenWeChatPanel>, g_WeChat_LJDL_Act, g_WeChat_SCLB_Act, g_WeChat_ZLHB_Act,
      g_WeChat_PTTQ_Act}},
};
// clang-format on

} // namespace

MainEntries leftMenuEntries() { return entries; }
