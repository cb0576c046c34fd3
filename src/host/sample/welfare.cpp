// The sample role's welfare: its calendar, gifts and codes, and the server's rules for claiming them.
#include "logic/money/welfare.h"
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/item_list.h"
#include "host/sample/server.h"
#include "logic/events/welfare_marks.h"
#include "value/run.h"

namespace {

constexpr int reSignPrice = 50, stoneBox = 60003, systemGift = 6;
constexpr std::int64_t purses[] = {0, coins, coupons, ingots}; // indexed by PayType

const RoleData firstDay([](Host&) {
    setCounter({EID::gfmrqd, 'u'}, 1); // of the sign-in calendar
    setCounter({EID::gfmrdllb1}, 1);   // of the seven days of logging in
    setCounter({EID::gfmrdllb1, 'z'}, 1);
});

// Day 9 of the calendar with three days missed, the third day of logging in, and 41 minutes online.
const SampleData counters([](Host&) {
    // The lowest bit is day 1, so days 1, 2, 4, 5 and 7 are signed. Days 3, 6 and 8 are the missed
    // ones, and day 9 is still to be signed.
    setCounter({EID::gfmrqd}, 0b01011011);
    setCounter({EID::gfmrqd, 'u'}, 9);
    setCounter({EID::gfmrdllb1}, 0b111);
    // The gifts of the first two days are taken, and that of the third can still be claimed.
    setCounter({EID::gfmrdllb1, 'y'}, 0b11);
    setCounter({EID::gfmrdllb1, 'z'}, 3);
    setCounter({EID::gfmrzxlb1, 'y'}, 0b1);
    setCounter({EID::gfmrzxlb1, 'z'}, 41 * 60);
    setCounter({EID::mzzxlj}, 0b11);
    setCounter({EID::mzzxlj, 'y'}, 23 * Seconds::hour);
    constexpr int escortRecovery = 10703;
    setCounter({escortRecovery, 'z'}, -1); // a day that has nothing to recover
});

const ServerRule signs(Network::MsgReSignDayRequest, "MsgReSignDayResponse", [](const Request& request) {
    const EventCounter calendar = eventCounter(EID::gfmrqd);
    // u is the current day of the calendar. Later days are refused, and so are days whose bit in x
    // is already set.
    require(request.x >= 1 && request.x <= calendar.u && !isClaimed(calendar.x, static_cast<int>(request.x)),
            1061);
    // Signing for the current day is free. An earlier day uses up a free turn or, if none is left,
    // costs 50 ingots, and z counts it in both cases.
    if (request.x < calendar.u) {
        pay(ingots, freeReSignsLeft() > 0 ? 0 : reSignPrice);
        addCounter({EID::gfmrqd, 'z'});
    }
    claimTier(Counter{EID::gfmrqd}, request.x);
    giveReward(calendarReward(gdQdgb[request.x]));
});

const FunctionRule signedDays(FuncProp::get_sign_reward, [](const Request& request) {
    // Here x is a row of gbLjqdgb and not a day. Its claims are kept in y, apart from the signed
    // days in the x of the same event.
    require(signedDayCount() >= gbLjqdgb[request.x]["days"].num(), Refused::NothingToClaim);
    claimTier(Counter{EID::gfmrqd, 'y'}, request.x);
    giveReward(calendarReward(gbLjqdgb[request.x]));
});

const FunctionRule sevenDays(FuncProp::get_7_days_reward, [](const Request& request) {
    // The x of the event marks the days on which the role logged in, and its y the gifts taken. A
    // day without a login has no gift.
    require(isClaimed(eventCounter(EID::gfmrdllb1).x, static_cast<int>(request.x)), Refused::NothingToClaim);
    claimTier(Counter{EID::gfmrdllb1, 'y'}, request.x);
    giveRewards(sevenDayGift(request.x));
});

// The moment up to which the online time is already included in the counter. It starts at the
// login and moves on with each update.
Run<std::int64_t> onlineCountedAt{Until::RoleReleased};
const RoleData loggedIn([](Host&) { *onlineCountedAt = CommonFunc::getWorldTime(); });

const FunctionRule online(FuncProp::OnlineRepay, [](const Request& request) {
    // An x of -1 only brings the online time up to date. Other values claim that row of the
    // rewards.
    if (request.x != -1) return claimRow(dailyOnlineRewards, request.x, Counter{EID::gfmrzxlb1, 'y'});
    const std::int64_t now = CommonFunc::getWorldTime();
    // Reading the old moment and storing the new one in a single step keeps a stretch of time from
    // being counted twice. If the last update was at 40, calls at 100 and 160 add 60 seconds each.
    addCounter({EID::gfmrzxlb1, 'z'}, now - std::exchange(*onlineCountedAt, now));
});

const FunctionRule lastWeek(FuncProp::get_lj_online_reward, [](const Request& request) {
    require(isClaimed(eventCounter(EID::mzzxlj).x, static_cast<int>(request.x)), Refused::NothingToClaim);
    // The claims go to z here, because the y of this event holds a length of time.
    claimTier(Counter{EID::mzzxlj, 'z'}, request.x);
    giveRewards(rewardsIn(gdOnlineWeekReward[request.x]["reward"]));
});

Run<bool> codeIsUsed{Until::RoleReleased};
const ServerRule codes(Network::MsgGetGiftByCodeRequest, "HandleMessageGetGiftByCodeResponse",
                       [](const Request& request) {
                           require(request.field(1).text() == "VIP888", 1311);
                           // Tests the flag and sets it in one step, so a second use is refused
                           // with 1312. A wrong code has already been refused above and doesn't
                           // use up the gift.
                           require(!std::exchange(*codeIsUsed, true), 1312);
                           giveReward({coupons, 88});
                       });

const FunctionRule recovery(FuncProp::resource_back, [](const Request& request) {
    // y is the PayType. A value outside the range gets the price 0 and is refused below, which
    // also keeps the index into purses within bounds.
    const std::int64_t price =
        request.y >= PayCoins && request.y <= PayIngots ? recoveryPrice(request.z, request.y) : 0;
    require(price > 0, Refused::NothingToClaim);
    pay(purses[request.y], price);
    std::vector<Reward> items;
    // The rows are numbered from 1 without gaps; the first number without a table ends the loop.
    for (int row = 1; gdResourceBack[row].isTable(); ++row) {
        const std::int64_t runs = turnsToRecover(gdResourceBack[row]);
        // A z of 0 recovers all rows that have turns left, and another z only the row with that
        // number.
        if (runs <= 0 || (request.z && request.z != row)) continue;
        // Counts the recovered turns as taken. The rewards of one turn are multiplied instead of
        // repeated: three turns of 200 coins become one entry of 600.
        addCounter({static_cast<int>(gdResourceBack[row]["backevtid"].num())}, runs);
        for (const Reward& run : rewardsIn(gdResourceBack[row]["rewards"]))
            items.push_back({run.item, run.count * runs, run.bound});
    }
    giveRewards(items);
    sendItemList(items);
});

const FunctionRule refining(FuncProp::exp_refine, [](const Request&) {
    require(refinementsLeft() > 0, Refused::NoTimesLeft);
    // The counter rises only at the end, because nextRefinement() is asked twice without an
    // argument and must describe the same refinement for the price and for the experience.
    pay(ingots, nextRefinement()["gold"].num());
    giveReward({experience, nextRefinement()["exp"].num()});
    addCounter({EID::pjylz});
});

const FunctionRule praying(FuncProp::qf, [](const Request& request) {
    // Any x other than 1 prays for coupons. The two kinds have separate counters, so each has its
    // own number of prayers and its own place in the price table.
    const bool forCoins = request.x == 1;
    const int counter = forCoins ? EID::qf_money : EID::qf_ticket;
    // The number of the prayer about to be made, which is also its row in gdQFData. The first one
    // is 1.
    const std::int64_t number = eventCounter(counter).x + 1;
    require(number <= prayerLimit(), Refused::NoTimesLeft);
    pay(ingots, gdQFData[number]["required_gold"].num());
    // The second prayer of each five gives double: numbers 2, 7, 12 and so on, since 7 % 5 is 2.
    const std::int64_t gain =
        gdQFData[number][forCoins ? "money" : "ticket"].num() * (number % 5 == 2 ? 2 : 1);
    giveReward({forCoins ? coins : coupons, gain});
    addCounter({counter});
    // x counts the prayers, and y adds up what they have brought, doubling included.
    addCounter({counter, 'y'}, gain);
});

const FunctionRule stones(FuncProp::get_stone_gift, [](const Request& request) {
    const Value box = gdRandomStoneBoxData[request.x];
    // The price includes one stone box in addition to the ingots of the chosen row.
    pay({{stoneBox, 1}, {ingots, box["price"].num()}});
    giveReward({box["icon_sid"].num(), 1, box["isBind"] == Value(true)});
});

// These claims are kept outside the role's counters, so they are forgotten when the role is
// released.
Run<bool> level20IsClaimed{Until::RoleReleased}, systemGiftIsClaimed{Until::RoleReleased},
    goldIsReturned{Until::RoleReleased};
const FunctionRule level20(FuncProp::get_lvl20_gift, [](const Request&) {
    require(!std::exchange(*level20IsClaimed, true), Refused::AlreadyClaimed);
    giveRewards(level20Gift());
});
const FunctionRule offered(systemGift, [](const Request&) {
    require(!std::exchange(*systemGiftIsClaimed, true), Refused::AlreadyClaimed);
    giveReward({51008, 2});
    giveReward({stoneBox, 1});
});
const ServerRule goldReturn(Network::MsgGetReturnGoldRequest, "MsgGetReturnGoldResponse", [](const Request&) {
    require(!std::exchange(*goldIsReturned, true), 11012);
    giveReward({ingots, 120});
});

const DrawerRow rows[] = {{"福利", "二十级礼包", way::open("LiBaoTwoPanel"), "LiBaoTwoPanel"},
                          {"福利", "系统礼包",
                           [](Host&) {
                               // The items in this text repeat what the rule named offered gives:
                               // two of 51008 and one stoneBox. A change to one has to be made in
                               // the other as well.
                               openScreen("SystemGift", "维护补偿@gift,[51008]=2,[60003]=1", 7001,
                                          CommonFunc::getWorldTime() + 3 * Seconds::day);
                           },
                           "SystemGift"},
                          {"福利", "祈福", way::open("praypanel"), "praypanel"},
                          {"福利", "关注有礼", way::open("WeixinPanel"), "WeixinPanel"}};

const PagesOf pages{"WelfarePanel",
                    "DailyCheckInPanel LandingSevenPanel OnlineRewardPanel ACodeExchangePanel ResourceBack"};
const Way ways[] = {{"RandomStoneBoxPanel", {way::use(stoneBox)}},
                    {"stoneboxPanel", {way::sample("stoneboxPanel")}},
                    {"AwardBgPanel", {way::to("ActiveDegreePanel"), way::tap("Image_baoxiang3")}}};

} // namespace
