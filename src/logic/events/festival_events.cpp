/*
 * Decides when the tabs of each festival get a red point and where its reward tracks read their
 * progress. A mark pairs a window, made of a time test and a tab number, with a test of the
 * player's state; a track brings its own window and stands in the same lists. The tests are
 * functions, so hero properties, event counters and unviewedPages are read when a mark is asked
 * for and not while the lists are built. The tracks are defined above the marks that list them
 * because objects in one source file are initialised from top to bottom.
 */
#include "logic/events/festival_events.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"

using namespace EntityProp;

namespace {

// The entry of timeID is the number of a world property whose X is the start and Y the end. The
// end is excluded: with 100 and 200, the tab runs at 100 and at 199 but not at 200. The table is a
// template argument, so each festival gets a plain function that needs only the tab.
template <GameTable& festival> bool tabRuns(int tab) {
    const std::int64_t window = festival["timeID"][tab].num(), now = storedWorldTime();
    return getWorldDataX(window) <= now && now < getWorldDataY(window);
}
constexpr auto checkSummerActBegin = tabRuns<gdSummerActData>;
constexpr auto checkValentineActBegin = tabRuns<gdValentineActData>;
constexpr auto checkTeachersDayActBegin = tabRuns<gdTeachersDayActData>;
constexpr auto checkMidAutumnFestivalActBegin = tabRuns<gdMidAutumnData>;
constexpr auto checkDouNFdayActBegin = tabRuns<gdDouNfData>;
constexpr auto getWanshengActBegin = tabRuns<gdHalloweenData>;
constexpr auto getShuangShiErActBegin = tabRuns<gdDoubleElevenData>;
constexpr auto getShuangDanActBegin = tabRuns<gdDoubledenierData>;
constexpr auto getXinChunActBegin = tabRuns<gdHappyNewYearData>;
constexpr auto getThanksActBegin = tabRuns<gdThanksgivingData>;

using Test = std::function<bool()>;
using Page = UnviewedPages;

// For tabs whose window alone decides, so the mark stays on for as long as the window is open.
bool always() { return true; }

// The test keeps the pointer to the flag, not its value, so a page that is viewed later loses its
// mark without rebuilding the list.
Test unviewed(bool Page::*page) {
    return [page] { return *unviewedPages.*page; };
}

// Whether a login box or a sale has not been taken yet.
Test notTaken(int state) {
    // Only the exact value 1 counts as taken; 0 or another number keeps the mark.
    return [state] { return HeroData::getProp(state) != 1; };
}

// The spring sales share one property of flags, and the number picks the flag to read.
Test springSale(int number) {
    return [number] { return !isClaimed(HeroData::getProp(happynewyear_attr_discount_gift_state), number); };
}

// At 0 the mark lasts until the page is viewed, at 1 it is off, and at another value it is on
// whether or not the page was viewed.
Test fashion(int state, bool Page::*page) {
    return [state, page] {
        const std::int64_t bought = HeroData::getProp(state);
        return bought == 0 ? *unviewedPages.*page : bought != 1;
    };
}

bool canBuySummerOffer() {
    constexpr int days = 7;
    const std::int64_t start = getWorldDataX(WorldProp::prop_world_summer);
    const std::int64_t day = calendarDay(start, CommonFunc::getWorldTime());
    // This has to come before the price lookup, because the day is the row number in gdSummerAct
    // and only 1 to 7 are accepted here.
    if (start <= 0 || day < 1 || day > days || !unviewedPages->g_d_os_Summer_tehui) return false;
    // On day 3 with a price of 100 the mark needs at least 100 gold and flag 3 still clear. A row
    // without a price gives no mark.
    const Value price = gdSummerAct[day]["newPrice"];
    return price && HeroData::getProp(attr_gold) >= price.num() &&
           !isClaimed(HeroData::getProp(attr_summer_one_time_hasget), static_cast<int>(day));
}

// The need is the same for each row, so the value that hasForRow gives for the row decides.
std::int64_t oneFlag(const RewardRow&) { return 1; }

// Turns a table keyed by amount into a numbered list. Keys 100 and 500, in that order, become rows
// 1 and 2 with "amount" 100 and 500.
Value byAmount(const Value& tiers) {
    Value rows = Value::table();
    for (const Key& amount : tiers.keys()) {
        // The copy keeps "amount" out of the game table itself. A tier that isn't a table still
        // gets a row, with nothing but its amount.
        Value row = tiers[amount].isTable() ? tiers[amount].copy() : Value::table();
        row.set("amount", amount);
        rows.set(rows.length() + 1, row);
    }
    return rows;
}

// The server doesn't use bit 0 of these flags: tier i has bit i.
RewardTrack doubleRecharge(EventWindow window, Value (*tiers)()) {
    return {
        .window = window,
        .list = [tiers] { return byAmount(tiers()); },
        .needs = oneFlag,
        .hasForRow = flagOf([] { return eventCounter(EID::doubleonedbcz).x >> 1; }),
        .claimed = [] { return eventCounter(EID::doubleonedbcz).y >> 1; },
    };
}

} // namespace

// This track and springDoubleRecharge read the same counter and differ only in their window and
// tiers.
const RewardTrack doubleTwelveDoubleRecharge =
    doubleRecharge({getShuangShiErActBegin, 13}, [] { return gdDoubleGold.value(); });
const RewardTrack springDoubleRecharge =
    doubleRecharge({getXinChunActBegin, 11}, [] { return gdHappyNewYear["DoubleGold"]; });

// These flags are used as they are stored, without the shift of the double recharges.
const RewardTrack springOnlineRewards{
    .window = {getXinChunActBegin, 12},
    .list = listIn(gdHappyNewYear, "OnlineTimes"),
    .needs = oneFlag,
    .hasForRow = flagOf(heroProp(attr_HappyNewYear_onLineReward_status)),
    .claimed = heroProp(attr_HappyNewYear_onLineReward_isGet),
};

// Row 3 needs a value of 3. The claimed flags are in the same counter as those of
// nationalDayDailyRecharges.
const RewardTrack springDailyRecharges{
    .window = {getXinChunActBegin, 15},
    .list = listIn(gdHappyNewYear, "lxcz"),
    .needs = rowNumber,
    .has = heroProp(womenday_lxcz_reward_status),
    .claimed = eventZ(EID::nationdaylxcz),
};

// The claimed flags are in the hero property nationdaylxcz, not in the event counter of the same
// name that the next track reads.
const RewardTrack nationalDayRecharge{
    .list = [] { return gTeacherLJCharge.value(); },
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_world_nationalday_recharge_gold),
    .claimed = heroProp(EntityProp::nationdaylxcz),
};

const RewardTrack nationalDayDailyRecharges{
    .list = [] { return gdNationaldaylxcz.value(); },
    .needs = rowNumber,
    .has = heroProp(nationalday_lxcz_reward_status),
    .claimed = eventZ(EID::nationdaylxcz),
};

// Tab 1 has to pass two checks of time: the window from timeID and the seven days in
// canBuySummerOffer.
const EventMarks summerMarks{{
    {{checkSummerActBegin, 1}, canBuySummerOffer},
    {{checkSummerActBegin, 2}, fashion(attr_summer_by_fashion, &Page::g_d_os_Summer_Cj)},
    {{checkSummerActBegin, 3}, unviewed(&Page::g_d_os_Summer_doubelExp)},
    {{checkSummerActBegin, 4}, g_get_os_Teacher_zjd},
}};

const EventMarks qixiMarks{{
    {{checkValentineActBegin, 1}, notTaken(attr_seventh_box_is_get)},
    {{checkValentineActBegin, 2}, unviewed(&Page::g_d_os_Valentine_JinZhu)},
    {{checkValentineActBegin, 3}, unviewed(&Page::g_d_os_Valentine_doubelExp)},
}};

// Tabs 4 and 6 aren't tied to the festival's window, so their own tests decide alone.
const EventMarks teachersDayMarks{{
    {{checkTeachersDayActBegin, 1}, unviewed(&Page::g_d_os_TeachersDay_doubelExp)},
    {{checkTeachersDayActBegin, 2}, unviewed(&Page::g_d_os_TeachersDay_Clothshow)},
    {{atAnyTime, 4}, g_get_os_canget_teacher_ljcz},
    {{atAnyTime, 6}, g_get_os_Teacher_zjd},
}};

const EventMarks midAutumnMarks{{
    {{checkMidAutumnFestivalActBegin, 1}, unviewed(&Page::g_d_os_midAutumnFestival_JinZhu)},
    {{checkMidAutumnFestivalActBegin, 2}, unviewed(&Page::g_os_midAutumnFestival_shuangbei)},
    {{checkMidAutumnFestivalActBegin, 3}, notTaken(attr_wing_gift_state)},
}};

const EventMarks nationalDayMarks{};

// Tab 4 looks at its page flag only while attr_ninthday_by_fashion is 0.
const EventMarks doubleNinthMarks{{
    {{atAnyTime, 1}, g_get_os_Teacher_zjd},
    {{checkDouNFdayActBegin, 2}, unviewed(&Page::g_d_od_chongyangday_JinZhu)},
    {{checkDouNFdayActBegin, 3}, unviewed(&Page::g_d_od_chongyangday_double)},
    {{checkDouNFdayActBegin, 4}, fashion(attr_ninthday_by_fashion, &Page::g_d_os_chongyangda_Cj)},
    {{checkDouNFdayActBegin, 5}, notTaken(attr_ninthday_box_is_get)},
    {{checkDouNFdayActBegin, 6}, notTaken(ninthday_attr_wing_gift_state)},
}};

const EventMarks halloweenMarks{{
    {{atAnyTime, 1}, g_get_os_Teacher_zjd},
    {{getWanshengActBegin, 2}, unviewed(&Page::g_d_od_wansheng_JinZhu)},
    {{getWanshengActBegin, 3}, unviewed(&Page::g_d_od_wansheng_double)},
    {{getWanshengActBegin, 4}, notTaken(attr_halloween_box_is_get)},
    {{getWanshengActBegin, 5}, notTaken(halloween_attr_soul_gift_state)},
}};

// The track stands here without a tab number because its window already holds 13.
const EventMarks doubleTwelveMarks{{
    {{atAnyTime, 1}, always},
    {{getShuangShiErActBegin, 2}, notTaken(attr_doubleleven_box_is_get)},
    {{getShuangShiErActBegin, 3}, notTaken(doubleeleven_attr_beadsale_gift_state)},
    {{getShuangShiErActBegin, 4}, notTaken(doubleeleven_attr_dominatesale_gift_state)},
    {{getShuangShiErActBegin, 5}, notTaken(doubleeleven_attr_feathersale_gift_state)},
    {{getShuangShiErActBegin, 6}, notTaken(doubleeleven_attr_unicornsale_gift_state)},
    {{getShuangShiErActBegin, 7}, notTaken(doubleeleven_attr_fivesale_gift_state)},
    {{getShuangShiErActBegin, 8}, notTaken(doubleeleven_attr_annosale_gift_state)},
    {{getShuangShiErActBegin, 9}, unviewed(&Page::g_d_os_shuangshier_KuangHuan)},
    {{getShuangShiErActBegin, 11}, notTaken(doubleeleven_attr_Strongfossil_gift_state)},
    {{getShuangShiErActBegin, 12}, notTaken(doubleeleven_attr_FixDan_gift_state)},
    doubleTwelveDoubleRecharge,
    {{getShuangShiErActBegin, 14}, always},
}};

const EventMarks christmasMarks{{
    {{getShuangDanActBegin, 1}, notTaken(attr_doubledenier_box_is_get)},
    {{atAnyTime, 2}, always},
    {{getShuangDanActBegin, 3}, notTaken(doubledenier_attr_fasion_gift_state)},
    {{getShuangDanActBegin, 4}, notTaken(doubledenier_attr_huanwu_gift_state)},
    {{getShuangDanActBegin, 5}, notTaken(doubledenier_attr_title_gift_state)},
    {{getShuangDanActBegin, 10}, notTaken(doubledenier_attr_soul_gift_state)},
}};

// Tabs 3 to 5 read flags 1 to 3 of one property, and the three tracks bring tabs 11, 12 and 15.
const EventMarks springFestivalMarks{{
    {{getXinChunActBegin, 1}, notTaken(attr_happynewyear_box_is_get)},
    {{atAnyTime, 2}, always},
    {{getXinChunActBegin, 3}, springSale(1)},
    {{getXinChunActBegin, 4}, springSale(2)},
    {{getXinChunActBegin, 5}, springSale(3)},
    {{getXinChunActBegin, 10}, unviewed(&Page::g_d_od_xinchun_RedBag)},
    springDoubleRecharge,
    springOnlineRewards,
    springDailyRecharges,
}};

const EventMarks thanksgivingMarks{{
    {{atAnyTime, 1}, g_get_os_Teacher_zjd},
    {{getThanksActBegin, 2}, unviewed(&Page::g_d_od_thanks_JinZhu)},
    {{getThanksActBegin, 3}, unviewed(&Page::g_d_od_thanks_double)},
    {{getThanksActBegin, 4}, notTaken(attr_thanksgiving_box_is_get)},
    {{getThanksActBegin, 5}, notTaken(thanksgiving_attr_soul_gift_state)},
}};
