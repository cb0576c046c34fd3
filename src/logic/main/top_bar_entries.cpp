/*
 * Decides which buttons the top bar shows and when they glow. Each entry combines a function key,
 * an optional condition for showing it and marks for the glow. Most of the work is in the small
 * conditions above the table, which compare event counters, claim bits and the server's age with
 * the rows of the data tables. They keep no state, so a change in the counters takes effect at the
 * next query.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/events/festival_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/events/seven_day_goals.h"
#include "logic/events/welfare_marks.h"
#include "logic/main/main_entry.h"
#include "logic/money/offers.h"
#include "logic/quests/exp_refining.h"
#include "logic/role/ardent_ring.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"

#include <algorithm>

using namespace EntityProp;
using namespace WorldProp;
using CommonFunc::getWorldTime;
using HeroData::getProp;

namespace {

// Limits both how long the goals entry is shown and how many days are searched for rewards.
constexpr std::int64_t goalDays = 5;

// As a mark, this makes an entry glow for as long as it is shown.
bool always() { return true; }
// Keeps an entry's number in the table while its button stays hidden.
bool never() { return false; }
std::int64_t serverDay() { return runningDay(serverOpenedAt(), getWorldTime()); }
// Gives a mask with one bit for each tier: 3 tiers give binary 111, which is 7, and 0 tiers give
// 0. The cap of 62 keeps the shift and the subtraction within a signed 64-bit number.
std::int64_t allTiers(std::size_t tiers) { return (std::int64_t{1} << std::min<std::size_t>(tiers, 62)) - 1; }

// When entries are shown.

template <int... windows> bool isRunning() { return (isWithin(windows, getWorldTime()) || ...); }

bool isReleased() { return !CommonFunc::checkIOSisInReview(); }
bool isTreasureHuntReleased() { return !CommonFunc::NewCheckIOSisInReview(); }
bool areGoalsRunning() { return serverDay() <= goalDays; }

bool isFirstChargeLeft() {
    // One open point is enough to keep the entry: nothing recharged yet, or the first gift
    // unclaimed in either of the two properties.
    return getProp(attr_recharge_money) <= 0 || !isClaimed(getProp(attr_recharge_gift), 1) ||
           !isClaimed(getProp(attr_recharge_gift2), 1);
}

bool isDailyRechargeLeft() {
    const Value tiers = dailyRechargeTiers();
    const EventCounter today = eventCounter(EID::gfmrsc);
    // A tier whose bit is missing in y keeps the entry. With 3 tiers and y at binary 011, bit 100
    // is left over. This comes before the check of the function, so such a tier shows the entry
    // even while "shou_chong" is closed.
    if (allTiers(tiers.length()) & ~today.y) return true;
    // With all bits set, the entry stays only while today's amount is below the requirement of the
    // last tier. Rows count from 1, so the length is the index of that tier.
    return today.x < tiers[tiers.length()]["req"].num() && OpenQuery().isOpen("shou_chong");
}

// After 60 days the entry still stays while the sign-in state holds.
bool isSignInLeft() { return getProp(attr_ljczqd_days) < 60 || g_get_rechargeSign_state(); }
// A merged server goes by the time since its merge alone, however old it is. Other servers get the
// island on their eighth day.
bool isIslandOpen() { return serverMergedAt() > 0 ? get_MergeServer_time() >= 3 : serverDay() >= 8; }

// When entries glow.

bool hasActivityReward() {
    const EventCounter today = eventCounter(EID::gfmrhyd);
    int tier = 0;
    // The tier number advances inside the condition, so ++tier has to stay left of the &&, where
    // it runs for every row visited. On the right it would skip claimed rows and number the later
    // ones wrongly.
    return std::ranges::any_of(gdEventDailyReward.value().list(), [&](const Value& row) {
        return !isClaimed(today.y, ++tier) && row["actdegree"].num() <= today.x;
    });
}

bool isCityAtWar() { return eventState(EID::gcz) == 1; }
bool hasFreeWatering() {
    // The two counters are separate, so three free uses of one leave the other's untouched.
    return eventCounter(EID::yaoqianshumf).x < 3 || eventCounter(EID::yaoqianshubymf).x < 3;
}
bool hasTreasureMap() { return CommonFunc::getItemCount(51029) > 0; }

bool hasGoalReward() {
    // Looks no further than the current day: on day 3 it checks days 1 to 3, on day 30 days 1 to
    // 5. Below day 1 the loop doesn't run and the last line gives false.
    const std::int64_t days = std::min(serverDay(), goalDays);
    for (int day = 1; day <= days; ++day)
        if (g_is_qrmbicon_need_shine(day)) return true;
    return days >= 1 && g_is_qrmbicon_need_shine_activecount();
}

bool doesRingWait() { return ArdentRing::canRise() || ArdentRing::hasExpired(); }

bool canSpinLuckyWheel() {
    const std::int64_t spins = eventCounter(EID::czzp).x;
    // Costs are listed by the number of the spin: after 2 spins, z must reach the cost in row 3.
    // The limit is tested first, so after 8 spins no row 9 is looked up.
    return spins < 8 && eventCounter(EID::xydzp).z >= gdCircleCost[spins + 1].num();
}

bool hasWeekendTier() {
    // Here a set bit makes the entry glow, while for the daily recharge a missing one counts. The
    // mask drops bits beyond the table: with 4 tiers it is 15, so a y of 16 gives nothing.
    return eventCounter(EID::ybdzp).y & allTiers(gdLuckyDrawTimesReward.value().length());
}

// clang-format off
const MainEntry entries[] = {
    {1, "DominateRoadPanel", "dominate_road"},
    {2, "ActivityMainPanel", "mei_ri_huo_dong", nullptr, {g_get_hd_isOpen}},
    {3, "WelfarePanel", "fu_li", nullptr,
     {g_get_fl_canget_signin, g_get_fl_canget_7_login, g_get_fl_canget_online, g_get_fl_canget_resourceback}},
    {4, "ActiveDegreePanel", "active", nullptr, {hasActivityReward}},
    {5, "GuildHegemonyPanel", "long_cheng_zheng_ba", isReleased, {isCityAtWar}},
    {6, "MoneyTreePanel", "yaoqianshu", nullptr, {hasFreeWatering}},
    {7, "OffLineHookUpPanel", "lixianguaji"},
    {8, "QiRiMuBiaoPanel", "seven_target", areGoalsRunning, {hasGoalReward}},
    {9, "ShopPanel", "shop", isReleased},
    {10, "TreasureHuntPanel", "long_zu_bao_zang", isTreasureHuntReleased, {hasTreasureMap}},
    {11, "FirstchargePanel", "shou_chong", isFirstChargeLeft, {always}},
    {12, "EverydayRechargePanel", "", isDailyRechargeLeft, {always}},
    {13, "ExpRefinePanel", expRefiningKey, hasExpRefiningsLeft, {hasExpRefiningsLeft}},
    {14, "MagicalRingPanel", "blood_ring", nullptr, {doesRingWait}},
    {15, "OS_xinyunzhuanpanPanel", "Prepaid_phone_dial", nullptr, {canSpinLuckyWheel}},
    {16, "OS_ZhuanpanPanel", "Weekend_big_turntable", g_check_is_weekend, {hasWeekendTier, g_get_os_canget_ybzp}},
    {17, "OpenSummerAct", "", isRunning<prop_world_summer>,
     {g_get_os_SummerAvt_tehui, g_get_os_Summer_Cj, g_get_os_Summer_doubelExp, g_get_os_SummerAvt_zjd}},
    {18, "WeixinPanel", "", never},
    {19, "OpenQixiAct", "", isRunning<prop_world_seventh>,
     {g_get_os_Valentine_JinZhu, g_get_os_Valentine_doubelExp, g_get_os_Valentine_Box}},
    {20, "OpenTeachersDayAct", "", isRunning<prop_world_teacherday>,
     {g_get_os_TeachersDay_doubelExp, g_get_os_TeachersDay_Clothshow, g_get_os_Teacher_zjd,
      g_get_os_canget_teacher_ljcz}},
    {21, "", ""},
    {22, "OpenMidAutumnFestival", "", isRunning<prop_world_moon>,
     {g_get_os_midAutumnFestival_JinZhu, g_get_os_midAutumnFestival_shuangbei,
      g_get_os_midAutumnFestival_zhuzai}},
    {23, "OpenNationalDayAct", "",
     isRunning<prop_world_nationalday_rechargerank, prop_world_nationalday_doubleexp,
               prop_world_nationalday_kickegg, prop_world_nationalday_recharge>,
     {g_get_os_nationalday_double, g_get_os_nationalday_zjd, g_get_os_canget_guoqing_lxcz}},
    {24, "OpenchongyangAct", "", never},
    {25, "OD_rechargesign_main", "", isSignInLeft, {g_get_rechargeSign_state}},
    {26, "CangQiongDaoPanel", "cross_svr", isIslandOpen},
    {27, "OpenHalloween", "", isRunning<prop_world_halloween>,
     {g_get_os_wansheng_zjd, g_get_os_wansheng_JinZhu, g_get_os_wansheng_double, g_get_os_wansheng_Box,
      g_get_os_wansheng_zktm}},
    {28, "OE_ShuangShiYiPanel", "", isRunning<prop_world_doubleeleven_kickegg>,
     {g_get_os_shuangshier_JinZhu, g_get_os_shuangshier_zjd, g_get_os_shuangshier_double,
      g_get_os_shuangshier_LingZhu, g_get_os_shuangshier_ZhuZai, g_get_os_shuangshier_YuMao,
      g_get_os_shuangshier_QiLin, g_get_os_shuangshier_WuXing, g_get_os_shuangshier_ZhuHun,
      g_get_os_shuangshier_QiangHua, g_get_os_shuangshier_XiuWei}},
    {29, "GanEnJie", "", isRunning<prop_world_thanksgiving_kickegg>,
     {g_get_os_thanks_zjd, g_get_os_thanks_JinZhu, g_get_os_thanks_double, g_get_os_thanks_Box,
      g_get_os_thanks_zktm}},
    {30, "ShuangDanKuangHuan", "", isRunning<prop_world_doubledenier_kickegg>,
     {g_get_os_shuangdan_zjd, g_get_os_shuangdan_ShiZhuang, g_get_os_shuangdan_HuanWu,
      g_get_os_shuangdan_ChengHao, g_get_os_shuangdan_ZhuZai}},
    {31, "NewYearACT", "", isRunning<prop_world_happynewyear_kickegg>,
     {g_get_os_xinchun_Box, g_get_os_xinchun_ShiZhuang, g_get_os_xinchun_HuanWu, g_get_os_xinchun_ChengHao,
      g_get_os_xichun_double, g_get_os_xichun_online}},
};
// clang-format on

} // namespace

// Entries with an empty key depend on their condition alone. Entry 21 has neither, so isShown() is
// always true for it, and it names no screen to open.
MainEntries topBarEntries() { return entries; }
