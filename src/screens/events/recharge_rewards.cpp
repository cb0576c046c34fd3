// Event rewards for recharging, for spending and for time online.
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/events/festival_events.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "screens/events/reward_page.h"
#include "screens/parts/own_role.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

// Names of the two mark widgets in the layouts that do not use the default ones.
constexpr ClaimMarks overMarks{"Ig_NoOver", "Ig_Over"};
constexpr int singleRechargeHelp = 127, doubleRechargeHelp = 139, onlineHelp = 141;

// Shows the dates and a countdown. The label is a parameter because one spring page names its
// countdown Label_21_0.
PageTime datesAndCountDown(EventDays days, const char* countDown = "Label_21") {
    return {std::move(days), "Label_acttime1", countDown};
}
// Passes mergedOrOpenedAt as a function, so the start is not fixed when the page table is built.
PageTime mergedWeek() { return datesAndCountDown(daysFrom(mergedOrOpenedAt)); }

// Shows a field of the row in a larger unit: "6", "6.5".
RowText inUnits(const char* label, const char* field, double unit) {
    // Captures by value, because the row text is kept in the static page table after this call
    // returns. The unit is a double, so 6500 in units of 1000 stays 6.5.
    return {label, [=](const RewardRow& row) {
                return TextRun{Value(row.data[field].real() / unit).text(), {}};
            }};
}

TextRun neededGold(const RewardRow& row) { return {format("%d元宝", row.needs), {}}; }
// Uses the row's number, where neededGold uses the amount the row needs.
TextRun neededDays(const RewardRow& row) { return {format("连续充值%d天", row.number), {}}; }

std::string timeOnline() {
    // A negative value is shown as zero; 135 minutes become 2 hours and 15 minutes.
    const std::int64_t minutes = std::max<std::int64_t>(0, HeroData::getProp(attr_HappyNewYear_onLineTime));
    return format("%d小时%d分", minutes / 60, minutes % 60);
}

// Lasts a week, whatever the length of its window. On a merged server it is counted from the merge, like its
// tab and its red point.
EventTime dailyRechargeWeek() {
    // Takes the event number from the reward track, so page and track read the same window.
    const Value window = gdOpenServerTime["activitytime"][dailyRecharges.window.event];
    EventTime time = timeFrom(mergedOrOpenedAt() + window[1].num(), Seconds::week);
    // A window without a length does not get the week: its last moment is set from the midnight of
    // its start.
    if (window[2].isNothing()) time.last = localMidnight(time.first);
    return time;
}

// Pages for recharging on consecutive days. The counter number is captured by value and read on
// each display, so the text follows the current count.
RewardPage daysInARow(ScreenInfo screen, const RewardTrack& rewards, int function, int counter,
                      PageTime time) {
    return {.screen = std::move(screen),
            .rewards = rewards,
            .function = function,
            .time = std::move(time),
            .texts = {{"Label_274", [counter] { return std::to_string(eventCounter(counter).x); }},
                      {"Label_276", [] { return format("%d元宝", rechargedToday()); }}},
            .rowTexts = {{"Label_condition", neededDays}},
            .fields = {.bound = "isBind"}};
}

// Gathers the arguments of rechargedInAll so that calls can name them and leave out the defaults.
// rewards is a reference, so the track must outlive the page made from it.
struct Total {
    ScreenInfo screen;
    const RewardTrack& rewards;
    // Set only by the two pages that claim through OpenServerActivityNew, which they share; the
    // other totals keep 0.
    int function, kind = 0;
    PageTime time;
    SpareSlots spareSlots = SpareSlots::Empty;
};

// The total shown and the rewards listed come from the same track, so they cannot drift apart.
RewardPage rechargedInAll(const Total& total) {
    return {.screen = total.screen,
            .rewards = total.rewards,
            .function = total.function,
            .kind = total.kind,
            .flight = std::nullopt,
            .time = total.time,
            .texts = {{"AtlasLabel_66", ownCount(total.rewards)}},
            .buttons = {opening("Button_52", "RechargePanel")},
            .rowTexts = {{"Label_left", neededGold}},
            .spareSlots = total.spareSlots};
}

// Differs from the recharge totals in having a reward flight and another label for the player's
// own count. Its button still opens the recharge window.
RewardPage spentInAll(const char* screen, const RewardTrack& rewards, int function, PageTime time) {
    return {.screen = screen,
            .rewards = rewards,
            .function = function,
            .flight = RewardFlight{{-741, -45}, 99},
            .time = std::move(time),
            .texts = {{"AtlasLabel_28", ownCount(rewards)}},
            .buttons = {opening("Button_52", "RechargePanel")},
            .rowTexts = {{"Label_left", neededGold}},
            .spareSlots = SpareSlots::Empty};
}

// Claims are keyed by the amount field of the row. helpAt is passed on to the help button, and
// only one of the two pages gives it.
RewardPage doubledGold(const char* screen, const RewardTrack& rewards, int function, int window,
                       std::optional<Point> helpAt = {}) {
    return {.screen = screen,
            .rewards = rewards,
            .function = function,
            .key = "amount",
            .flight = std::nullopt,
            .time = {.days = whileWithin(window), .countDown = "Label_36"},
            .buttons = {explaining("Button_19", doubleRechargeHelp, helpAt)},
            .list = "ListViewF_0",
            .order = RowOrder::ScrolledToClaim,
            .rowTexts = {inUnits("AtlasLabel_18", "amount", 100), inUnits("AtlasLabel_aim", "getGold", 1)},
            .marks = overMarks};
}

// Several numbers are shared: ON_LXchongzhiPanel and OT_LianxuChongZhiPanel read the same counter,
// and nationalday_lxzc serves two national day pages, so a change to either affects both pages.
// dailyRechargeWeek is passed without being called, which leaves its table and server times unread
// until they are needed.
const RewardPage pages[] = {
    daysInARow("LXchongzhiPanel", dailyRecharges, lxcz_get_reward, EID::lxcz,
               datesAndCountDown(dailyRechargeWeek)),
    daysInARow("MS_myLXchongzhiPanel", mergedDailyRecharges, merge_lxcz_get_reward, EID::lxcz, mergedWeek()),
    daysInARow({"ON_LXchongzhiPanel", nullptr, "ON_LianxuChongZhiPanel"}, nationalDayDailyRecharges,
               nationalday_lxzc, EID::nationdaylxcz,
               datesAndCountDown(untilEndOf(prop_world_nationalday_recharge))),
    daysInARow("OT_LianxuChongZhiPanel", springDailyRecharges, womenday_lxzc, EID::nationdaylxcz,
               datesAndCountDown(untilEndOf(prop_world_womenday_lxcz), "Label_21_0")),

    rechargedInAll({.screen = "LeiJiChongZhiPanel",
                    .rewards = totalRecharge,
                    .function = OpenServerActivityNew,
                    .kind = 9,
                    .time = datesAndCountDown(daysFrom(serverOpenedAt)),
                    .spareSlots = SpareSlots::Hidden}),
    rechargedInAll({.screen = "MS_myLeiJiChongZhiPanel",
                    .rewards = mergedRecharge,
                    .function = OpenServerActivityNew,
                    .kind = 12,
                    .time = mergedWeek()}),
    rechargedInAll({.screen = {"Com_LjRechargePanel", nullptr, "OT_LeiJiChongZhiPanel"},
                    .rewards = teachersDayRecharge,
                    .function = teacherday_lxcz_get_reward,
                    .time = {.days = untilEndOf(prop_world_teacherday), .countDown = "Label_21"}}),
    rechargedInAll({.screen = {"ON_LjRechargePanel", nullptr, "ON_LeiJiChongZhiPanel"},
                    .rewards = nationalDayRecharge,
                    .function = nationalday_lxzc,
                    .time = {.days = untilEndOf(prop_world_nationalday_recharge), .countDown = "Label_21"}}),

    spentInAll("LeiJiXiaoFeiPanel", totalSpending, ljxf_get_reward, datesAndCountDown(openServerWindow(17))),
    spentInAll("MS_myLeiJiXiaoFeiPanel", mergedSpending, merge_ljxf_get_reward, mergedWeek()),

    doubledGold("OE_DoubleCharge", doubleTwelveDoubleRecharge, doubleeleven_getdoublegold,
                prop_world_doubleeleven_doublerec),
    doubledGold("OY_DoubleCharge", springDoubleRecharge, happynewyear_getdoublegold,
                prop_world_happynewyear_doublerecharge, Point{-10, 215}),

    {.screen = "OS_DanbiChongzhiPanel",
     .rewards = singleRecharges,
     .function = singleRecharge,
     .flight = std::nullopt,
     .time = {},
     .buttons = {opening("Button_re", "RechargePanel"), explaining("Button_19", singleRechargeHelp)},
     .list = "ListViewF",
     .rowTexts = {inUnits("AtlasLabel_18", "rechargeCnt", 1000)},
     .cells = singleRechargeRewards,
     .marks = overMarks},
    {.screen = "OY_OnLinePanel",
     .rewards = springOnlineRewards,
     .function = happynewyear_getOnlinereward,
     .flight = std::nullopt,
     .time = {.days = whileWithin(prop_world_happynewyear_online), .countDown = "txt_timeleft_0"},
     .texts = {{"timecunt", timeOnline}},
     .buttons = {explaining("Button_19", onlineHelp)},
     .list = "ListViewF",
     .order = RowOrder::ScrolledToClaim,
     .rowTexts = {inUnits("AtlasLabel_18", "requirement", 60)},
     .cells = cellsIn("reward"),
     .marks = overMarks},
};

// Stays last, so that the page table is complete when it is registered.
const ScreensOf<RewardPagePanel> registered{pages};

} // namespace
