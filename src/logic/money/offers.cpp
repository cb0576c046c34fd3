/*
 * Works out what the player can buy or claim, by combining rows of the game tables with hero
 * properties, event counters and the age of the server. The functions here only read this state,
 * so a page has to ask again after an update from the server. Packs, bosses, groups and
 * instalments are numbered from 1, and their numbers also select the claim bits and the table
 * rows.
 */
#include "logic/money/offers.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/text/time_text.h"

#include <algorithm>
#include <ranges>

using namespace EntityProp;
using HeroData::getProp;

namespace {
constexpr int week = 7, privileges = 3;
} // namespace

std::vector<std::int64_t> rechargeTiers() {
    std::vector<std::int64_t> tiers;
    for (const Key& row : gdRechargeHansel.value().keys())
        tiers.push_back(gdRechargeHansel[row]["gold"].num());
    std::ranges::sort(tiers);
    return tiers;
}

Value dailyRechargeTiers() {
    const std::int64_t day = g_get_openServer_time();
    Value tiers;
    // The bands must be in ascending order of reqdays. With limits of 7 and 14, day 8 gets the
    // second band. On a server older than the last limit, the loop runs out and the last band
    // stays selected.
    for (const Value& band : gdMRCZ.value().list()) {
        tiers = band["rewards"];
        if (band["reqdays"].num() >= day) break;
    }
    return tiers;
}

int privilegeEndProperty(int privilege) {
    constexpr int ends[] = {attr_privilege_1_expire_time, attr_privilege_2_expire_time,
                            attr_privilege_3_expire_time};
    // 0 means that there is no such privilege.
    return privilege >= 1 && privilege <= std::ssize(ends) ? ends[privilege - 1] : 0;
}

std::int64_t privilegeDay() { return localMidnight(storedWorldTime()) / Seconds::day; }
bool hasAllPrivileges() {
    return std::ranges::all_of(std::views::iota(1, privileges + 1), g_is_getHasBuyPrivilege);
}
std::int64_t privilegePrice(int privilege) {
    // new_price is the price for renewing, old_price the one for a player who doesn't have the
    // privilege.
    return gdPrivilegeBuy[privilege][g_is_getHasBuyPrivilege(privilege) ? "new_price" : "old_price"].num();
}
std::int64_t allPrivilegesPrice() {
    return gdPrivilegeBuy[1][hasAllPrivileges() ? "group_second_price" : "group_new_price"].num();
}

int packProperty(int pack) {
    constexpr int bought[packCount] = {attr_os_fight_tehui_hasget1, attr_os_fight_tehui_hasget2,
                                       attr_os_fight_tehui_hasget3, attr_os_fight_tehui_hasget4,
                                       attr_os_fight_tehui_hasget5, attr_os_fight_tehui_hasget6};
    return pack >= 1 && pack <= packCount ? bought[pack - 1] : 0;
}

PackTier currentPackTier(int pack) {
    const Value tiers = gdOpenServerData["tehui"][pack]["rewards"];
    const std::int64_t bought = getProp(packProperty(pack));
    // Stops at the first tier that isn't bought, or at the last one because no row follows it. If
    // tiers 1 and 2 of three are bought, the result is tier 3, not bought. If all three are, it is
    // tier 3 again, but bought.
    int tier = 1;
    while (isClaimed(bought, tier) && tiers[tier + 1]) ++tier;
    return {tier, tiers[tier], isClaimed(bought, tier)};
}

LimitedOffers limitedOffers() {
    const std::int64_t now = CommonFunc::getWorldTime(), day = daysRoundedUp(serverOpenedAt(), now);
    if (day <= week) return {static_cast<int>(day), gdOpenServerData["xsth"][day]["os_items"]};
    // Sunday is weekday 0, but its row is 7. Both periods share the rows 1 to 7 and differ in the
    // field that they read.
    const int weekday = localTime(now).weekday == 0 ? week : localTime(now).weekday;
    return {weekday, gdOpenServerData["xsth"][weekday]["items"]};
}

bool isLimitedOfferBought(int offer) {
    const EventCounter bought = eventCounter(EID::xsth);
    // One counter holds the three offers of the day in x, y and z.
    return (offer == 1 ? bought.x : offer == 2 ? bought.y : bought.z) != 0;
}

bool isBossKilled(int group, int position) {
    // The groups follow each other in one property: position 3 of group 2 is number (2 - 1) * 4 +
    // 3 = 7.
    return isClaimed(getProp(attr_os_fight_boss_canget), (group - 1) * bossesInGroup + position);
}

bool isBossGroupComplete(int group) {
    return std::ranges::all_of(std::views::iota(1, bossesInGroup + 1),
                               [group](int position) { return isBossKilled(group, position); });
}

bool isBossGroupClaimed(int group) { return isClaimed(getProp(attr_os_fight_boss_hasget), group); }

int claimableBossGroup() {
    for (int group = 1; group <= bossGroups; ++group)
        if (isBossGroupComplete(group) && !isBossGroupClaimed(group)) return group;
    return 0;
}

std::vector<Instalment> fundInstalments() {
    constexpr int count = 10;
    std::vector<Instalment> all;
    for (int number = 1; number <= count; ++number) {
        // Instalment 3 has the number 11403, both as a row of gdFundData and as an event counter.
        // In the counter, x tells whether it is open and y whether it is claimed.
        const Value row = gdFundData[fundRecord + number];
        const EventCounter state = eventCounter(fundRecord + number);
        const std::int64_t level = row["reqlvl"].num(), rebirths = row["reqreborn"].num();
        all.push_back({number, level, rebirths,
                       gdFundRepay[row["repayNo"].num()]["reward"][1]["itemCnt"].num(), state.x > 0,
                       state.y > 0, roleHasReached(rebirths, level)});
    }
    return all;
}

bool isFundBought() { return eventCounter(fundRecord).x > 0; }

std::int64_t dailyDealBegin() {
    constexpr int event = 20;
    return serverOpenedAt() + gdOpenServerTime["activitytime"][event][1].num();
}

Value dailyDeal() {
    const Value days = gdOpenServerData["dayily_recharge"];
    // Before the deal begins, the first row is shown. Without the lower limit, a start that is a
    // day or more away would give row 0 or less.
    const std::int64_t passed = std::max<std::int64_t>(CommonFunc::getWorldTime() - dailyDealBegin(), 0);
    return days[std::min<std::int64_t>(passed / Seconds::day + 1, days.length())];
}
