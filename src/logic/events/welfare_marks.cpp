/*
 * Describes welfare rewards as reward tracks and works out the red points of the welfare pages.
 * Several counters keep one bit for each day or tier, with one set of bits for what is reached and
 * another for what is claimed; a red point looks for a bit in the first that is missing from the
 * second. Missed turns have no track: they are what remains of three days' allowance.
 */
#include "logic/events/welfare_marks.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/activity/escort.h"
#include "logic/events/event_counter.h"
#include "logic/money/offers.h"
#include "logic/money/welfare.h"
#include "logic/role/hero_data.h"

#include <algorithm>

using namespace EntityProp;

namespace {

// Counts the bits set for days 1 to calendar.u: u = 5 and x = 0b10110 give days 2, 3 and 5, so 3.
// The cap of 64 is the number of bits in the flags.
std::int64_t signedDays() {
    const EventCounter calendar = eventCounter(EID::gfmrqd);
    std::int64_t days = 0;
    for (int day = 1; day <= std::min<std::int64_t>(calendar.u, 64); ++day)
        days += isClaimed(calendar.x, day);
    return days;
}

bool isEscort(const Value& missed) { return missed["eventid"].num() == EID::mnhs; }
std::int64_t dailyTurns(const Value& missed) { return gdEventData[missed["eventid"].num()]["datax"].num(); }

// How many turns of the last three days are left to recover. Each day has a counter of the turns that are
// gone. The page and the red point count a negative one differently.
std::int64_t turnsLeft(const Value& missed, std::int64_t whenNegative) {
    // With 2 turns a day and counters of 1, 2 and 0, 6 - 3 = 3 turns are left. Except for the
    // escort, a table value below 1 still counts as one turn a day.
    std::int64_t left =
        3 * (isEscort(missed) ? escortsADay() : std::max<std::int64_t>(dailyTurns(missed), 1));
    const EventCounter done = eventCounter(static_cast<int>(missed["backevtid"].num()));
    for (const std::int64_t turns : {done.x, done.y, done.z}) left -= turns < 0 ? whenNegative : turns;
    return left;
}

} // namespace

const RewardTrack rechargeSignDays{
    .list = [] { return gdLjczqdreward.value(); },
    .needs = rowNumber,
    .has = heroProp(attr_ljczqd_days),
    .claimed =
        [] {
            // Each property holds 30 days, so day 31 is bit 0 of the second and moves to bit 30.
            // The masks keep higher bits of the first from passing as later days, and `word` is 64
            // bits wide so that the shift has room.
            constexpr int daysInWord = 30;
            constexpr std::int64_t word = (1 << daysInWord) - 1;
            return (HeroData::getProp(attr_ljczqd_state_lib) & word) |
                   (HeroData::getProp(attr_ljczqd_state_lib2) & word) << daysInWord;
        },
};

const RewardTrack rechargeSignExtras{
    .list = [] { return gdLjczqdrewardex.value(); },
    .needs = field("id"),
    .has = heroProp(attr_ljczqd_days),
    .claimed = heroProp(attr_ljczqd_ex_state_lib),
};

const RewardTrack signedDayRewards{
    .list = [] { return gbLjqdgb.value(); },
    .needs = field("days"),
    .has = signedDays,
    .claimed = eventY(EID::gfmrqd),
    .maxRows = 5,
};

// Bit k-1 of x unlocks gift k, and the same bit of y marks it as claimed. flagOf() turns the first
// into 1 or 0, to be compared with the required 1.
const RewardTrack sevenDayGifts{
    .list = [] { return gd7DaysReward.value(); },
    .needs = [](const RewardRow&) { return 1; },
    .hasForRow = flagOf(eventX(EID::gfmrdllb1)),
    .claimed = eventY(EID::gfmrdllb1),
};

const RewardTrack dailyOnlineRewards{
    .list = [] { return gdOnlineReward.value(); },
    .needs = [](const RewardRow& row) { return row.data["online"].num() * 60; },
    .has = eventZ(EID::gfmrzxlb1),
    .claimed = eventY(EID::gfmrzxlb1),
};

bool g_get_fl_canget_signin() {
    const EventCounter calendar = eventCounter(EID::gfmrqd);
    const bool isOpenDay = calendar.u <= calendarDays && !isClaimed(calendar.x, static_cast<int>(calendar.u));
    return isOpenDay || signedDayRewards.hasReward();
}

bool g_get_fl_canget_7_login() { return sevenDayGifts.hasReward(); }

bool g_get_fl_canget_online() {
    constexpr std::int64_t weeklyTiers = 0b1111;
    const EventCounter lastWeek = eventCounter(EID::mzzxlj);
    // For example, x = 0b0111 and z = 0b0011 leave 0b0100, so the third tier can be claimed.
    return dailyOnlineRewards.hasReward() || (lastWeek.x & ~lastWeek.z & weeklyTiers);
}

bool g_get_fl_canget_offineline() { return HeroData::getLevel() >= 45 && eventCounter(EID::lxjy).x >= 600; }

std::int64_t turnsToRecover(const Value& missed) {
    const std::int64_t daily = dailyTurns(missed);
    // For an escort with a negative table value, a negative counter takes off escortsADay() turns
    // here, while the red point passes the table value unchanged.
    return turnsLeft(missed, daily < 0 && isEscort(missed) ? escortsADay() : daily);
}

bool g_get_fl_canget_resourceback() {
    return HeroData::getLevel() >= 70 &&
           std::ranges::any_of(gdResourceBack.value().list(),
                               [](const Value& missed) { return turnsLeft(missed, dailyTurns(missed)) > 0; });
}

bool g_get_rechargeSign_state() {
    constexpr int allDays = 60;
    const std::int64_t days = HeroData::getProp(attr_ljczqd_days);
    const std::int64_t claimed = rechargeSignDays.claimed();
    for (int day = 1; day <= std::min<std::int64_t>(days, allDays); ++day)
        if (!isClaimed(claimed, day)) return true;
    // Only reached when no day is left to claim. The stored flag then matters only before day 60.
    return rechargeSignExtras.hasReward() || (days < allDays && *g_firstRedPoint_rechargeSign);
}

bool g_is_getHasBuyPrivilege(int card) {
    const int end = privilegeEndProperty(card);
    // A card without an end property gives 0 and counts as not bought. The last day itself is
    // still included.
    const std::int64_t lastDay = end ? HeroData::getProp(end) : 0;
    return lastDay != 0 && privilegeDay() <= lastDay;
}
