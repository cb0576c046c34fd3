/*
 * Calculates the rewards, prices and remaining attempts that the welfare screens show. The inputs
 * are event counters, hero properties and the game tables; nothing is stored or sent from here.
 * Amounts are mostly whole numbers, so the places where a division drops its remainder affect the
 * result.
 */
#include "logic/money/welfare.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "logic/quests/exp_refining.h"
#include "logic/role/hero_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "value/text.h"

#include <algorithm>
#include <bit>
#include <cmath>

using namespace EntityProp;
using HeroData::getProp;

// Each signed day is a set bit in x. The mask keeps the lowest 30 bits, so that others don't count
// as days: with bits 0, 1 and 3 set, the result is 3.
int signedDayCount() {
    return std::popcount(static_cast<std::uint32_t>(eventCounter(EID::gfmrqd).x) &
                         ((1u << calendarDays) - 1));
}

// The allowance comes from the row of the VIP level, and z counts the part that is used up.
// Without a VIP level there is none.
std::int64_t freeReSignsLeft() {
    const std::int64_t vip = getProp(attr_vip_level);
    return vip >= 1 ? gdVIP[vip]["numberofcomplement"].num() - eventCounter(EID::gfmrqd).z : 0;
}

Reward calendarReward(const Value& row) { return rewardOf(row, {"itemID", "number", "bind"}); }

std::vector<Reward> sevenDayGift(std::int64_t day) {
    std::vector<Reward> rewards;
    for (const Value& cell : gd7DaysReward[day]["reward"].list()) {
        // The item is either a plain id or a table that rewardOf resolves. Count and binding come
        // from the cell in both cases.
        const Value item = cell["item"];
        rewards.push_back({item.isTable() ? rewardOf(item).item : item.num(), cell["cnt"].num(),
                           cell["isBind"] == Value(true)});
    }
    return rewards;
}

std::vector<Reward> level20Gift() {
    constexpr int pieces = 6;
    const int own = byJobAndGender(HeroData::getJob(), HeroData::getGender());
    std::vector<Reward> gift;
    for (int piece = 1; piece <= pieces; ++piece) {
        // The layout texts jiangli1 to jiangli6 name the rows of gdRewardEx. Within a row, job and
        // gender select the piece.
        const Value item = gdRewardEx[getLayoutString("common", format("jiangli%d", piece))]["reward"][own];
        gift.push_back({item["type"].num(), 1, item["isBind"] == Value(true)});
    }
    return gift;
}

std::int64_t recoveryPrice(std::int64_t row, std::int64_t payType) {
    std::int64_t price = 0, number = 0;
    // Rows are counted from 1 in the order of the list. Negative turns count as 0, so that they
    // can't lower the sum of the other rows.
    for (const Value& missed : gdResourceBack.value().list())
        if (++number == row || row == 0)
            price += std::max<std::int64_t>(turnsToRecover(missed), 0) * missed["consume"][payType].num();
    return price;
}

std::int64_t offlineSeconds() { return HeroData::getLevel() >= 35 ? eventCounter(EID::lxjy).x : 0; }

OfflineClaim offlineClaim(std::int64_t tier) {
    // Counts at most 72 hours, and less than ten minutes earns nothing. One hour gives 900000
    // experience. Tier 2 doubles it to 1800000 for 27 ingots, rounded up, and tier 3 raises it to
    // 4500000 for 90.
    const std::int64_t minutes = std::min<std::int64_t>(offlineSeconds() / 60, 72 * 60);
    const std::int64_t exp = minutes < 10 ? 0 : minutes * 15000;
    const auto priced = [](std::int64_t amount, double forOneIngot) {
        return OfflineClaim{amount, std::llround(std::ceil(static_cast<double>(amount) / forOneIngot))};
    };
    return tier == 2 ? priced(2 * exp, 66666.7) : tier == 3 ? priced(5 * exp, 50000) : OfflineClaim{exp, 0};
}

bool checkCanGetOffExp() {
    return GameData::getRoleCurExp().gained >= gdlevelupexp[HeroData::getLevel()].num();
}

std::vector<Reward> getGuajiRewards(const Value& spot, std::int64_t multiplier,
                                    std::int64_t multipliedSeconds) {
    constexpr std::int64_t unit = 300, longest = 8 * Seconds::hour;
    const std::int64_t start = getProp(attr_guaji_start_time), card = getProp(attr_months_card_type);
    const std::int64_t seconds = std::min(CommonFunc::getWorldTime() - start + 1, longest);
    if (start <= 0 || !spot.isTable() || seconds < unit) return {};
    const double bonus = card > 0 ? gdPrivilege[card]["lincome"].real() : 0;
    const auto raised = [bonus](std::int64_t amount) {
        return static_cast<std::int64_t>(static_cast<double>(amount) * (1 + bonus));
    };
    std::vector<Reward> rewards = rewardsIn(spot["rewards"]);
    // The card's bonus raises the number of five-minute units, and the fraction is dropped before
    // the multiplication. One hour has 12 units; a bonus of 0.1 makes it 13.2, so each item is
    // given 13 times.
    for (Reward& reward : rewards) reward.count *= raised(seconds / unit);
    // The multiplied time is part of the total. With 3600 seconds, 1200 of them doubled, there are
    // 8 plain units and 4 * 2 multiplied ones, 16 in all. The limit of 0 matters when the total
    // was cut to eight hours and the multiplied time is longer.
    const std::int64_t plain = std::max<std::int64_t>(seconds - multipliedSeconds, 0);
    rewards.push_back(
        {1, raised(spot["exp"].num() * (plain / unit + multipliedSeconds / unit * multiplier))});
    return rewards;
}

std::int64_t refinementsLeft() {
    const Value most = gdEventData[EID::pjylz]["datax"];
    return (most.isNothing() ? mostExpRefinings : most.num()) - expRefiningsDone();
}

Value nextRefinement() { return gdExpRefineData[1][expRefiningsDone() + 1]; }

std::int64_t prayerLimit() { return gdQFVipData[getProp(attr_vip_level)].num(); }
