// All festivals run at once, on their third day. Sets the sample role's progress and handles its claims.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/core/payment.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/events/event_marks.h"
#include "logic/events/festival_events.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using namespace WorldProp;

// Opens the festival windows around the present time, gives the role some recharge and online
// progress, and answers the claims made on it. A timer adds the online minutes and unlocks tiers
// while its window runs, and a payment can bring a red packet. The claim rules check a row against
// this progress and mark it in a property or counter, so the values set at the start decide what
// is still open to claim.
const SampleData festivals([](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    // Counts through property numbers, so each number between the two ends is treated as a window.
    for (int window = prop_world_golden_egg; window <= prop_world_womenday_salelegend; ++window) {
        setWorldData(window, now - 2 * Seconds::day);
        // Index 1 holds the end. With the start two days back, the window lasts seven days and now
        // lies in its third.
        setWorldData(window, now + 5 * Seconds::day, 1);
    }
    for (const int ranking :
         {prop_world_doubledenier_rechargerankkisopen, prop_world_doubledenier_consumerankisopen,
          prop_world_HappyNewYear_rechargerankisopen, prop_world_HappyNewYear_consumerankisopen})
        setWorldData(ranking, 1);
});

const SampleData ownFestivals([](Host&) {
    // Of the online tiers, 0b111 unlocks three and 0b001 marks the first as claimed, which leaves
    // two to claim.
    setProps({{attr_world_teachersday_recharge_gold, 680},
              {attr_world_nationalday_recharge_gold, 680},
              {nationalday_lxcz_reward_status, 2},
              {womenday_lxcz_reward_status, 2},
              {attr_HappyNewYear_onLineTime, 125},
              {attr_HappyNewYear_onLineReward_status, 0b111},
              {attr_HappyNewYear_onLineReward_isGet, 0b001}});
    setCounter({EID::nationdaylxcz}, 2);
    setCounter({EID::nationdaylxcz, 'z'}, 1);
    setCounter({EID::doubleonedbcz}, 0b10);
});

Rule doubledGold(const RewardTrack& rewards) {
    return [&rewards](const Request& request) {
        const std::vector<RewardRow> tiers = rewards.rows();
        const auto tier = std::ranges::find(tiers, request.x, field("amount"));
        // The request names a tier by its amount, not its number. The test for the end must come
        // first, because an unknown amount leaves no tier to look at.
        require(tier != tiers.end() && tier->isReached(), Refused::NothingToClaim);
        claimTier(Counter{EID::doubleonedbcz, 'y'}, tier->number + 1); // bit 0 is unused
        giveReward({ingots, tier->data["getGold"].num()});
    };
}

bool isRunning(int window) { return isWithin(window, CommonFunc::getWorldTime()); }

// The minutes online unlock one tier after another.
void countMinute() {
    // The next call is booked before the window is checked, so the clock keeps going while the
    // festival is closed.
    Host::current().later(Seconds::minute, countMinute);
    if (!isRunning(prop_world_happynewyear_online)) return;
    // The unlocked tiers are worked out anew from the whole total, not added one by one: the first
    // counted minute turns 125 into 126 and replaces the status set at the start.
    const std::int64_t minutes = HeroData::getProp(attr_HappyNewYear_onLineTime) + 1;
    setProps(
        {{attr_HappyNewYear_onLineReward_status, tiersReached(springOnlineRewards, "requirement", minutes)},
         {attr_HappyNewYear_onLineTime, minutes}});
}
const RoleData online([](Host& host) { host.later(Seconds::minute, countMinute); });

// The amount paid is ignored, so each payment within the window brings one packet.
const OnPayment redPackets([](std::int64_t) {
    constexpr std::int64_t redPacket = 50589;
    if (isRunning(prop_world_happynewyear_redpackage)) giveReward({redPacket, 1, true});
});

// The National Day and the spring daily recharges both mark their claims in this counter.
constexpr Counter daysClaimed{EID::nationdaylxcz, 'z'};

// nationalday_lxzc serves two kinds of claim, and the page name in the key tells those of
// ON_LjRechargePanel from the daily ones.
const FunctionRule rules[] = {
    {FuncProp::teacherday_lxcz_get_reward, claimsRow(teachersDayRecharge, attr_teachersday_reward_state_lib)},
    {FuncProp::nationalday_lxzc, claimsRow(nationalDayDailyRecharges, daysClaimed)},
    {{FuncProp::nationalday_lxzc, "ON_LjRechargePanel"},
     claimsRow(nationalDayRecharge, EntityProp::nationdaylxcz)},
    {FuncProp::womenday_lxzc, claimsRow(springDailyRecharges, daysClaimed)},
    {FuncProp::happynewyear_getOnlinereward,
     claimsRow(springOnlineRewards, attr_HappyNewYear_onLineReward_isGet)},
    {FuncProp::happynewyear_getdoublegold, doubledGold(springDoubleRecharge)},
    {FuncProp::doubleeleven_getdoublegold, doubledGold(doubleTwelveDoubleRecharge)},
};

const PagesOf pages[] = {
    {"OpenTeachersDayAct", "Com_LjRechargePanel"},
    {"OpenNationalDayAct", "ON_LXchongzhiPanel ON_LjRechargePanel"},
    {"OE_ShuangShiYiPanel", "OE_DoubleCharge"},
    {"NewYearACT", "OY_OnLinePanel OY_DoubleCharge OT_LianxuChongZhiPanel"},
};

} // namespace
