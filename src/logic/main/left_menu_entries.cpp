/*
 * Decides which buttons the left menu shows, when they glow and what they open. The conditions are
 * plain functions without arguments, so they read the server's opening and merge times, the event
 * data and the shared flags afresh whenever an entry is asked. A server counts as either unmerged
 * or merged, and this is what keeps the two entries for button 2 from showing together.
 */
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

// Each entry stays as long as its pages. Only those of the opening carnival end at midnight, the others a
// full week after the opening or the merge.
bool isNewlyOpened() { return serverMergedAt() == 0 && runningDay(serverOpenedAt(), getWorldTime()) <= 7; }
// Needs a merge time above 0 where isNewlyOpened() needs exactly 0, so the two can't both hold.
bool isNewlyMerged() { return serverMergedAt() > 0 && runningDay(serverMergedAt(), getWorldTime()) <= 7; }
// Both day counts must be within 7. On a server opened at 20:00, the calendar count reaches 8 at
// midnight, 20 hours before the running count does, so the carnival ends first.
bool isOpeningCarnival() {
    return isNewlyOpened() && calendarDay(serverOpenedAt(), getWorldTime()) <= 7 &&
           !CommonFunc::checkIOSisInReview();
}
// After a second merge the count is 2: button 5 can show again, but this carnival can't.
bool isFirstMergeCarnival() { return isNewlyMerged() && getWorldDataX(prop_world_merge_cnt) == 1; }

// The entry disappears once seven gifts are claimed, even if its mark would still hold.
bool isGiftLeft() { return g_get_fuli_icon_show().claimed < 7; }
bool isGiftWaiting() { return g_get_fuli_icon_show().state == 1; }

bool isWeChatRunning() {
    // The event data may hold fewer windows than the array lists. Asking the span for more than
    // the array has would be undefined, hence the smaller of both sizes. With a length of 2, just
    // the first two windows are tested, and with 0 the result is false.
    const auto held =
        std::span(weChatWindows).first(std::min(std::size(weChatWindows), gdweChatAct_kfsj.value().length()));
    return std::ranges::any_of(held, [](int window) { return isWithin(window, getWorldTime()); });
}

// Makes a plain condition out of a flag, which holds until the flag is set. It stands first in the
// lists of marks below, so while it holds, the reward checks after it aren't run.
template <bool SharedState::*seen> bool isUnseen() { return !(*sharedState.*seen); }

const MainEntry entries[] = {
    {.number = 1,
     .screen = "WelfarePanel",
     .key = "fu_li",
     .shownWhile = isGiftLeft,
     .marks = {isGiftWaiting},
     .tab = 2},
    {.number = 2,
     .screen = "OpenServerPanel1",
     .key = "open_service",
     .shownWhile = isOpeningCarnival,
     .marks = {isUnseen<&SharedState::g_b_isOpenopenserverpale>, g_get_os_canget_mylevel,
               g_get_os_canget_herolevel, g_get_os_canget_wing, g_get_os_canget_hhjj, g_get_os_canget_picture,
               g_get_os_canget_boss, g_get_os_canget_tianguan, g_get_os_canget_ljcz, g_get_os_canget_ljxf,
               g_get_os_canget_qmvip},
     .picture = "btn_img_kaifukuanghuan.png"},
    {.number = 2,
     .screen = "OpenServerkhPanel",
     .key = "open_service",
     .shownWhile = isFirstMergeCarnival,
     .marks = {isUnseen<&SharedState::g_b_isOpenQMKHPanel>, g_function_tjhk_lingqu_OsActivity_all,
               g_get_os_canget_lxcz},
     .picture = "btn_img_qmkh.png"},
    {.number = 3,
     .screen = "OS_meiriPanel",
     .key = "Daily_deals",
     .marks = {isUnseen<&SharedState::g_b_isOpenMRTHPanel>, g_ssfp_redPoint, g_get_os_canget_ybzp,
               g_get_os_jjfl_openRecharge, g_get_os_canget_dbcz, g_get_os_canget_ttfw}},
    {.number = 4,
     .screen = "OS_yiyuanPanel",
     .key = "Onedollar_package",
     .shownWhile = isNewlyOpened,
     .marks = {isUnseen<&SharedState::g_b_isOpenYYLBPanel>, g_get_os_canget_mrth}},
    {.number = 5,
     .screen = "PoolingServerPanel",
     .key = "MergeActivity",
     .shownWhile = isNewlyMerged,
     .marks = {isUnseen<&SharedState::g_b_isOpenPoolingServerPanel>, g_get_MS_canget_ljcz,
               g_get_MS_canget_ljxf, g_get_MS_canget_lxcz, afterFirstMerge<g_get_MS_canget_Qianghua>,
               afterFirstMerge<g_get_MS_canget_wing>, afterFirstMerge<g_get_MS_canget_herolevel>,
               afterFirstMerge<g_get_MS_canget_WXLevel>, afterFirstMerge<g_get_MS_canget_SQLevel>,
               afterFirstMerge<g_get_MS_canget_zjd>}},
    {.number = 6,
     .screen = "WeChatRedBagMainPanel",
     .key = "weixin_gift",
     .shownWhile = isWeChatRunning,
     .marks = {isUnseen<&SharedState::g_b_isOpenWeChatPanel>, g_WeChat_LJDL_Act, g_WeChat_SCLB_Act,
               g_WeChat_ZLHB_Act, g_WeChat_PTTQ_Act}},
};

} // namespace

// The span points into the static table, so it can be kept without copying the entries.
MainEntries leftMenuEntries() { return entries; }
