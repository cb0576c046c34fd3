// The events' golden eggs, cards, treasure bowl and sign-ins, and the names in their rankings.
#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/host.h"
#include "host/sample/server.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/events/open_server_events.h"
#include "logic/events/welfare_marks.h"
#include "logic/role/hero_data.h"
#include "logic/state/record_lists.h"
#include "logic/state/world_data.h"
#include "value/random.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;
using namespace WorldProp;

// Plays the server for the events' games, sign-ins and rankings. `rules` assigns a handler to each
// function number. A handler checks or charges first and gives the reward afterwards; a refusal
// ends it, so the steps after it don't happen. What has been claimed is kept as marks in event
// counters or in properties of the role. The sample data, drawer row, pages and ways put the role
// into states where the screens have something to show.
constexpr RewardFields cellFields{.bound = "isBind"};
constexpr const char* best[] = {"一剑霜寒", "醉卧沙场", "青衫客",  "月下独酌",
                                "铁马冰河", "小楼听雨", "踏雪无痕"};
// Stands for the player in the records of the bowl, where other winners appear by name.
constexpr const char* ownName = "我";

const SampleData luck([](Host&) {
    // Three sign-in days with two marks in the state, and an egg score of 20, give the screens
    // both claimed and open rewards.
    setProps({{attr_golden_egg_score, 20},
              {attr_ljczqd_days, 3},
              {attr_ljczqd_state_lib, 0b11},
              {attr_recharge_rank_gold, 680},
              {attr_recharge_rank_gold2, 980},
              {attr_world_happynewyear_recharge_gold, 680},
              {attr_world_happynewyear_consume_gold, 150},
              {attr_world_level_my_rank, 9}});
});
// The last two numbers are the ingots paid and won, in the same order as in `drawFromBowl`: here
// 100 brought 168.
const RoleData winner([](Host&) { g_jbp_Data(best[2], 3, 100, 168); });

const InSituation rankedMerge(Situation::MergedServer, [](Host&) {
    setWorldData(prop_world_consumerankisopen, 1);
    setWorldData(prop_world_rechargerankkisopen, 1);
});

// Festivals use the same numbers for their rankings, so this fills in the names of all of them.
void publishNames(const Request&) {
    // Each ranking takes consecutive numbers from its start, one per place, so the seven names
    // fill `first` to `first + 6`. A place that already has a name keeps it.
    for (const int first :
         {prop_world_level_start, prop_world_wing_start, prop_world_enhance_start,
          prop_world_five_combat_start, prop_world_chop_stars_start, prop_world_hero_combat_start,
          prop_world_player_combat_start, prop_world_recharge_start, prop_world_qx_recharge_start,
          prop_world_teacherday_recharge_start, prop_world_nationalday_recharge_start,
          prop_world_consume_start, prop_world_halloween_recharge_start,
          prop_world_thanksgiving_recharge_start, prop_world_doubleeleven_consume_start,
          prop_world_doubledenier_recharge_start, prop_world_doubledenier_consume_start,
          prop_world_happynewyear_recharge_start, prop_world_happynewyear_consume_start})
        for (int place = 0; place < std::ssize(best); ++place)
            if (getWorldDataS(first + place).empty()) setWorldText(first + place, best[place]);
}

void claimVip(const Request& request) {
    const bool isForAll = request.y == 1;
    // The two kinds of reward are marked in different fields of one counter, so claiming one
    // doesn't use up the other. Both are read from the same row, but from different columns.
    claimRow(isForAll ? everyoneVip : ownVip, request.x, Counter{EID::all_player_vip, isForAll ? 'x' : 'y'});
    giveReward(rewardOf(everyoneVip.list()[request.x], isForAll
                                                           ? RewardFields{"allReward", "datax", "aisBind"}
                                                           : RewardFields{"vipReward", "datay", "visBind"}));
}

void claimSignIn(const Request& request) {
    require(request.x <= rechargeSignDays.has(), Refused::NothingToClaim);
    // One property holds the marks of 30 days, so later days go into the second. Day 30 is tier 30
    // of the first, and day 31 is (31 - 1) % 30 + 1 = 1 of the second.
    claimTier(request.x <= 30 ? attr_ljczqd_state_lib : attr_ljczqd_state_lib2, (request.x - 1) % 30 + 1);
    giveReward(rewardOf(gdLjczqdreward[request.x], cellFields));
}

void claimSignInExtra(const Request& request) {
    // The row's `id` is the number of days it needs, while `request.x` is the row itself and also
    // its mark.
    require(gdLjczqdrewardex[request.x]["id"].num() <= rechargeSignDays.has(), Refused::NothingToClaim);
    claimTier(attr_ljczqd_ex_state_lib, request.x);
    giveReward(rewardOf(gdLjczqdrewardex[request.x], cellFields));
}

Rule smashesEgg(int price) {
    return [price](const Request& request) {
        // Comes before the payment, so an egg that is already smashed costs nothing.
        require(!isClaimed(eventCounter(EID::zjd).y, static_cast<int>(request.x)), Refused::AlreadyClaimed);
        pay(ingots, price);
        claimTier(Counter{EID::zjd, 'y'}, request.x);
        // The prize depends on the egg and not on chance: egg 1 takes group 2, egg 2 group 3, egg
        // 3 group 1, and egg 4 starts again with group 2. The first entry of the group is given.
        const Reward prize = rewardOf(gdGoldenEggData["ShowData"][request.x % 3 + 1][1]);
        giveReward(prize);
        addProp(attr_golden_egg_score, 10);
        notifyFunction(smash_golden_egg, request.x, prize.item, prize.count);
    };
}

void claimEggChest(const Request& request) {
    // The score isn't spent. The marks in `attr_golden_egg_get_reward` keep a chest from being
    // claimed twice.
    claimRow(goldenEggScores, request.x, attr_golden_egg_get_reward);
    giveRewards(goldenEggScores.list()[request.x]["rewards"]);
}

void turnCard(const Request& request) {
    // The ticket is paid before the draw, so without one no prize is picked. The result is sent
    // after the reward, when the item is already in the store.
    pay(cardTicket);
    const Value prize = randomOf(gdBeastCard[request.x]["reward"].list());
    giveReward({prize["id"].num(), 1, prize["bind"] == 1});
    notifyFunction(beast_card_result, prize["id"].num(), 1);
}

void exchangeCards(const Request& request) {
    // This check also protects the search further down, which has no end of its own and relies on
    // the role having a zodiac card.
    require(canExchangeCards(static_cast<int>(request.x)), Refused::NothingToClaim);
    for (const Value& cost : gdBeastCardConvert[request.x]["cost"].list())
        pay(cost["sid"].num(), cost["cnt"].num());
    // This exchange takes one card of any kind. The search goes up from the first zodiac card and
    // pays with the first one that the role has.
    if (request.x == anyCardExchange) {
        int card = firstZodiacCard;
        while (CommonFunc::getItemCount(card) == 0) ++card;
        pay(card);
    }
    giveRewards(gdBeastCardConvert[request.x]["reward"], cellFields);
}

void drawFromBowl(const Request& request) {
    if (request.x == 0) return; // a request for the records, which are already in the store
    // x counts the draws so far, so after two draws this is row 3. When the table has no further
    // row, the draws are used up.
    const Value draw = gdJbp[eventCounter(EID::jbp).x + 1];
    require(bool(draw), Refused::NoTimesLeft);
    pay(ingots, draw["useGold"].num());
    giveReward({ingots, request.y});
    setCounter({EID::jbp, 'y'}, request.y);
    addCounter({EID::jbp});
    g_jbp_Data(ownName, 0, draw["useGold"].num(), request.y);
}

// Smashing an egg costs 998 by default. The two entries that also name a panel charge 200 for
// requests from there.
const FunctionRule rules[] = {
    {get_openserver_rank_data, publishNames},
    {FuncProp::all_player_vip, claimVip},
    {ljcz_get_reward, claimSignIn},
    {ljcz_get_reward_ex, claimSignInExtra},
    {smash_golden_egg, smashesEgg(998)},
    {{smash_golden_egg, "OR_SummerZjdPanel"}, smashesEgg(200)},
    {{smash_golden_egg, "MS_myZjdPanel"}, smashesEgg(200)},
    {reset_golden_egg,
     [](const Request&) {
         // Clears the marks of the smashed eggs but not the score, so a new round adds to the
         // points already earned.
         setCounter({EID::zjd, 'y'}, 0);
     }},
    {get_egg_score_reward, claimEggChest},
    {beast_card_turn, turnCard},
    {beast_card_convert, exchangeCards},
    {jubaopen, drawFromBowl},
};

const DrawerRow tickets{"活动", "获得翻牌券", [](Host&) { giveItem(cardTicket); }};

// Some ranking pages below need this first, because `rankedMerge` opens the rankings for a merged
// server.
const std::vector<Step> merged = {way::in(Situation::MergedServer)};

// A panel may have several entries, so that one of its pages can ask for steps that the others
// don't need.
const PagesOf pages[] = {
    {"OpenServerPanel", "OS_KFRechargeRankPanel OS_QmVipPanel"},
    {"OpenSeverTHPanel", "OS_xinyunzhuanpanrukouPanel OS_TiantianDafuwengPanel OS_bsfpHFPanel OS_jbpPanel"},
    {"OpenServerkhPanel", "OS_KFRankPanel"},
    {"OpenqmthPanel", "ON_ConsumptionRankPanel"},
    {"MergeRechargePanel", "MS_myZjdPanel"},
    {"OpenSummerAct", "OR_SummerZjdPanel"},
    {"OpenQixiAct", "OQ_RechargeRankPanel"},
    {"OpenTeachersDayAct", "Com_ReRankPanel Com_zjdPanel"},
    {"OpenNationalDayAct", "ON_ReRankPanel ON_ZanJinDanPanel"},
    {"OpenchongyangAct", "OD_ZanJinDanPanel"},
    {"OpenHalloween", "OH_ZanJinDanPanel"},
    {"OpenHalloween", "OH_RechargeRankPanel", merged},
    {"GanEnJie", "OG_ZaJinDanPanel"},
    {"GanEnJie", "OG_XiaoFeiRank", merged},
    {"OE_ShuangShiYiPanel", "OE_ZaJinDanPanel"},
    {"OE_ShuangShiYiPanel", "OE_RechargeRankPanel", merged},
    {"ShuangDanKuangHuan", "OK_ZaJinDanPanel OK_RechargeRankPanel OK_XiaoFeiRank"},
    {"NewYearACT", "OY_zajindan OY_ChargeRank OY_XiaoFeiRank"},
};

const Way ways[] = {
    {"OS_xinyunzhuanpanPanel", {way::tap("Button_Activity15"), way::wait(2)}},
    {"OD_rechargesign_main", {way::tap("Button_Activity25")}},
    {"MS_myZadanTips", {way::to("OY_zajindan"), way::tap("Button_64")}},
    {"MS_myZjdTipsPanel",
     {way::to("OY_zajindan"),
      [](Host&) {
          // Sets two marks directly, without paying for eggs, so the panel already has smashed
          // ones when the button is tapped.
          setCounter({EID::zjd, 'y'}, 0b101);
      },
      way::tap("Button_101")}},
    {"OH_rechargesign_main", {[](Host& host) { host.attach(loadScene("OH_rechargesign_main")); }}},
};

} // namespace
