// Purchases for real money in the sample world, and the gifts, VIP levels and privileges that come with them.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/core/payment.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/events/festival_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/money/offers.h"
#include "logic/money/vip.h"
#include "logic/tables/layout_fun.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int daysSold = 30, goldCard = 3, trialCard = 53120, noblesReward = 30003;

void givePack(std::int64_t item) { giveRewards(g_gift_pack_table(item)); }

// The month card counts as bought before, because it has no first-purchase bonus. The role also has the
// warehouse privilege.
const SampleData customer([](Host& host) {
    setProp(attr_first_hasHansel_gold, 1);
    // This property counts whole days and holds the last valid one. On day 100 it becomes 129, and
    // days 100 to 129 are the 30 that were sold.
    setProp(attr_privilege_2_expire_time,
            static_cast<std::int64_t>(host.worldTime) / Seconds::day + daysSold - 1);
});

// Another card adds its days to those of the running card, and the better of the two is kept for all of them.
void giveCard(int card) {
    // Card 1 has bit 0, card 2 bit 1 and card 3 bit 2. The same flag marks a waiting reward, which
    // rewardsPrivilege looks for later.
    const int flag = 1 << (card - 1);
    const std::int64_t now = CommonFunc::getWorldTime(), end = getProp(attr_privilege_expire_time);
    // A running card is extended from its end, an expired one from now, so time that has already
    // passed is not sold again.
    const std::int64_t newEnd = std::max(end, now) + daysSold * Seconds::day;
    // The lower number is the better card. Buying card 3 while card 1 runs keeps 1, but once card
    // 1 has expired the new card counts alone.
    const std::int64_t best = end > now ? std::min<std::int64_t>(card, getProp(attr_months_card_type)) : card;
    setProps({{attr_privilege_expire_time, newEnd},
              {attr_months_card_type, best},
              {attr_months_card_rest_days, daysRoundedUp(now, newEnd)},
              {attr_months_card_reward, getProp(attr_months_card_reward) | flag},
              {attr_privilege_boss, getProp(attr_privilege_boss) | flag}});
}

// The first purchase of a tier gives double ingots.
void giveTier(int tier, std::int64_t gold) {
    const bool first = !isClaimed(getProp(attr_first_hasHansel_gold), tier);
    giveReward({ingots, first ? 2 * gold : gold});
    if (first) claimTier(attr_first_hasHansel_gold, tier);
}

// Every product has a different price, so the amount shows what was bought.
const OnPayment goods([](std::int64_t amount) {
    // The tiers are listed in ingots, so the amount is converted before the search. A tier's
    // number is its index plus 1, and the list must keep its order or old first-purchase marks
    // would point to other tiers.
    const std::vector<std::int64_t> tiers = rechargeTiers();
    const auto tier = std::ranges::find(tiers, amount * ingotsForOne);
    if (tier != tiers.end()) giveTier(static_cast<int>(tier - tiers.begin()) + 1, *tier);
    if (amount == get_layout_int("vip", "rechangeMonthCard1")) giveReward({ingots, amount * ingotsForOne});
    // Card 3 is left out because it is paid for in ingots, through buysPrivilege.
    for (const int card : {1, 2})
        if (amount == gdPrivilegeBuy[card]["price"].num()) giveCard(card);
});

void countDayInARow() {
    addCounter({EID::lxcz});
    addCounter({EID::nationdaylxcz});
    for (const int days : {openserver_lxcz_reward_status, nationalday_lxcz_reward_status,
                           womenday_lxcz_reward_status, attr_ljczqd_days})
        addProp(days);
}

void countForEvents(std::int64_t amount) {
    const std::int64_t gold = amount * ingotsForOne, cents = amount * 100;
    // The counter holds the ingots bought today, and totals raises it after this call. Zero
    // therefore means the first payment of the day. If it were raised earlier, no day would be
    // counted.
    if (eventCounter(EID::gfmrsc).x == 0) countDayInARow();
    // The ranking periods have consecutive properties, so period 1 uses attr_recharge_rank_gold
    // itself and period 2 the one after it.
    for (const int total : {attr_recharge_rank_gold + rechargeRankPeriod() - 1, attr_world_qx_recharge_gold,
                            attr_world_teachersday_recharge_gold, attr_world_nationalday_recharge_gold,
                            attr_world_halloween_recharge_gold, attr_world_doubledenierext_gold_cnt,
                            attr_world_happynewyear_recharge_gold})
        addProp(total, gold);
    // The tiers depend on this one payment, not on a sum. The old bits are kept with an OR, so a
    // small payment after a large one does not remove a tier.
    setCounter({EID::dbcz}, eventCounter(EID::dbcz).x | tiersReached(singleRecharges, "rechargeCnt", gold));
    // Tiers start at bit 1.
    const std::int64_t doubled = tiersReached(springDoubleRecharge, "amount", cents) << 1;
    setCounter({EID::doubleonedbcz}, eventCounter(EID::doubleonedbcz).x | doubled);
}

const OnPayment totals([](std::int64_t amount) {
    const std::int64_t gold = amount * ingotsForOne, total = getProp(attr_recharge_money) + gold;
    // The climb starts at the present level, so a level from the trial card is not lowered. One
    // large payment can pass several levels, and the missing row after the highest level ends the
    // loop.
    std::int64_t level = getProp(attr_vip_level);
    while (gdVIP[level + 1] && gdVIP[level + 1]["money"].num() <= total) ++level;
    setProp(attr_vip_level, level);
    countForEvents(amount);
    addProp(attr_dayily_recharge, gold);
    addProp(attr_os_fight_recharge_cnt, gold);
    addCounter({EID::gfmrsc}, gold);
    setProp(attr_recharge_money, total); // last: screens redraw on this one
});

Rule firstGift(std::int64_t item, std::int64_t needs, int claimed) {
    return [=](const Request&) {
        // The total is kept in ingots, so the amount needed is also in ingots and not in money.
        require(getProp(attr_recharge_money) >= needs, Refused::NothingToClaim);
        claimTier(claimed, 1);
        givePack(item);
    };
}
const FunctionRule firstGifts[] = {
    {FuncProp::first_recharge_gift, firstGift(53026, 10000, attr_recharge_gift)},
    {FuncProp::first_recharge_gift2, firstGift(70022, 20000, attr_recharge_gift2)}};

const FunctionRule dailyGift(FuncProp::MRSC, [](const Request& request) {
    // A number without a row gives an empty value, which the next line refuses before it reads the
    // row.
    const Value tier = dailyRechargeTiers()[request.x];
    require(tier && eventCounter(EID::gfmrsc).x >= tier["req"].num(), Refused::NothingToClaim);
    // The x part of this counter holds the day's ingots and the y part the tiers already claimed.
    claimTier(Counter{EID::gfmrsc, 'y'}, request.x);
    givePack(tier["sid"].num());
});

// The topic carries a 1, so this rule answers only gift requests whose x is 1. The VIP level
// wanted is in y.
const ServerRule vipGift({Network::MsgGetGiftRequest, 1}, "MsgGetGiftResponse", [](const Request& request) {
    require(request.y >= 1 && request.y <= vipProgress().level, Error::NotEnoughVipLevel);
    // Tier 1 of this property belongs to the first recharge gift, so the gift of VIP 1 is tier 2
    // and that of VIP 3 is tier 4.
    claimTier(attr_recharge_gift, request.y + 1);
    givePack(gdVIP[request.y]["vipgifts"].num());
});

const ItemRule trial(trialCard, [](const Item& card, const Request&) {
    require(vipProgress().level < 1, Refused::NotUsable);
    takeFrom(card, 1);
    setProp(attr_vip_level, 1);
});

// Ends are whole days. On day 100, an end of 90 becomes 99 + 30 = 129, while a running end of 110
// becomes 140.
void prolong(int privilege) {
    const int end = privilegeEndProperty(privilege);
    setProp(end, std::max(getProp(end), privilegeDay() - 1) + daysSold);
}

// x is 3 for the card that costs gold, 1 for all noble privileges and 0 for the one in y.
const FunctionRule buysPrivilege(FuncProp::privilege_buy, [](const Request& request) {
    constexpr int all[] = {1, 2, 3};
    if (request.x == goldCard) {
        pay(ingots, gdPrivilegeBuy[goldCard]["price"].num());
        return giveCard(goldCard);
    }
    if (request.x == 1) {
        // One price covers all three privileges, but each is prolonged from its own end, so they
        // may still run out on different days.
        pay(ingots, allPrivilegesPrice());
        for (const int privilege : all) prolong(privilege);
        return;
    }
    const int privilege = static_cast<int>(request.y);
    // An unknown privilege has no end property. This check must come before the payment, or
    // prolong would write to property 0.
    require(privilegeEndProperty(privilege) != 0, Refused::NothingToClaim);
    pay(ingots, privilegePrice(privilege));
    prolong(privilege);
});

// The request does not distinguish a card from a noble privilege, so both give their reward.
const FunctionRule rewardsPrivilege(FuncProp::privilege_reward, [](const Request& request) {
    const int number = static_cast<int>(request.x);
    const std::int64_t cards = getProp(attr_months_card_reward);
    // The two marks have opposite meanings. A set bit of a card means that its reward is waiting,
    // while a set bit of a noble privilege means that today's reward was taken.
    const bool ofCard = isClaimed(cards, number);
    const bool ofNoble = g_is_getHasBuyPrivilege(number) && !isClaimed(eventCounter(EID::mrpgift).x, number);
    require(ofCard || ofNoble, Refused::NothingToClaim);
    if (ofCard) {
        setProp(attr_months_card_reward, cards - g_get_stateByLshift(cards, number));
        // Card 1 gives 300 coupons, card 2 gives 200 and card 3 gives 100.
        giveReward({coupons, 100 * (4 - number)});
    }
    if (ofNoble) {
        claimTier(Counter{EID::mrpgift}, number);
        giveReward({noblesReward, 1, true});
    }
});

void offerTrialCard(Host&) {
    giveItem(trialCard);
    openScreen("VIPExperienceCardPanel", trialCard);
}

const DrawerRow rows[] = {
    {"充值", "至尊特权", way::open("ExtremePrivilegePanel"), "ExtremePrivilegePanel"},
    {"充值", "贵族特权", way::open("GuiZuPrivilegePanel"), "GuiZuPrivilegePanel"},
    {"充值", "VIP体验卡", offerTrialCard, "VIPExperienceCardPanel"},
    {"充值", "VIP体验通知", way::open("VipTiYanPanel"), "VipTiYanPanel"},
};

// The new scene is added to the page's parent, not to the page, so it stays when the page closes.
// The page has to close last, because its parent is read from it.
void showComparison(Host& host) {
    Screen& page = reach(host, "VIPWelfarePanel");
    addScene(*page.parent(), "VIPPrivilegeDownPanel");
    page.close();
}

const Way ways[] = {
    {"FirstchargePanel", {way::tap("Button_Activity11")}},
    {"EverydayRechargePanel", {way::tap("Button_Activity12")}},
    {"RechargePanel", {way::open("RechargePanel"), way::wait(0.4)}},
    {"VIPTopPanel VIPWelfarePanel", {way::to("RechargePanel"), way::tap("Button_privilege")}},
    {"VIPPrivilegeDownPanel", {showComparison, way::wait(0.4)}},
    {"VIPRechargePanel", {way::sample("VIPRechargePanel")}},
    {"VipPanel", {way::sample("VipPanel"), way::wait(0.4)}},
    {"VipPrivilegePanel", {way::to("VipPanel"), way::tap("Button_privilege"), way::wait(0.4)}},
};

} // namespace
