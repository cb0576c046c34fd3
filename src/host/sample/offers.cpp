// The offers and rewards of a new server, and the mysterious shop.
#include "logic/money/offers.h"
#include "host/core/payment.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/items/shop_rules.h"
#include "logic/role/growth_checks.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int shopSlots = 9;

// Each refresh shows goods from further down the table.
void stockShop(std::int64_t refreshes) {
    // With an empty table the loop doesn't run, which also keeps the remainder from dividing by
    // zero. Table rows count from 1, hence the + 1: with enough goods, the first stock is rows 1
    // to 9 and the next 6 to 14.
    const auto goods = static_cast<std::int64_t>(gdMysterious.value().length());
    for (int slot = 0; goods > 0 && slot < shopSlots; ++slot)
        setProp(attr_mystery_shop_item_idx_begin + slot, (slot + 5 * refreshes) % goods + 1);
    // Clears the record of bought slots, so new goods can be bought in all of them.
    setProp(attr_mystery_shop_buystate, 0);
}

const RoleData stocked([](Host&) { stockShop(0); });

// The role has killed the first group of bosses, and half of the second.
const SampleData bossesKilled([](Host&) { setProp(attr_os_fight_boss_canget, 0b0101'1111); });

const FunctionRule buysGood(FuncProp::mystery_shop_buy, [](const Request& request) {
    // Slots count from 1 in requests and in the buy state, but the properties start at offset 0,
    // so slot 1 reads the first property.
    const int slot = static_cast<int>(request.x);
    require(slot >= 1 && slot <= shopSlots && !isClaimed(getProp(attr_mystery_shop_buystate), slot),
            Refused::AllGone);
    const Value good = gdMysterious[getProp(attr_mystery_shop_item_idx_begin + slot - 1)];
    // Payment comes before the claim, so a role that can't pay leaves the slot for sale.
    pay(good["newbuytype"].num(), priceToday(good["new"].num()));
    claimTier(attr_mystery_shop_buystate, slot);
    giveReward(rewardOf(good, {.bound = "bind"}));
});

const FunctionRule refreshesShop(FuncProp::mystery_shop_refresh, [](const Request&) {
    // The number of the refresh now asked for. Prices stop at row 20, so the 25th costs as much as
    // the 20th, while stockShop gets the true number and moves on through the goods.
    const std::int64_t number = eventCounter(EID::smsd).x + 1;
    pay(ingots, gdMysterious["needgold"][std::min<std::int64_t>(number, 20)].num());
    stockShop(number);
    addCounter({EID::smsd});
});

const FunctionRule packs({FuncProp::OpenServerActivityNew, 1}, [](const Request& request) {
    const int pack = static_cast<int>(request.y);
    const PackTier tier = currentPackTier(pack);
    // Refuses both a pack without a current tier and one whose tier has been bought.
    require(tier.data && !tier.isBought, Refused::AllGone);
    pay(ingots, tier.data["gold"].num());
    claimTier(packProperty(pack), tier.number);
    giveRewards(g_gift_pack_table(tier.data["sid"].num()));
});

const FunctionRule bosses({FuncProp::OpenServerActivityNew, 5}, [](const Request& request) {
    require(isBossGroupComplete(static_cast<int>(request.y)), Refused::NothingToClaim);
    // Claimed groups are kept in a property of their own, apart from the killed bosses, which stay
    // recorded.
    claimTier(attr_os_fight_boss_hasget, request.y);
    giveRewards(gdOpenServerData["everyoneboss"][request.y]);
});

const FunctionRule limited({FuncProp::OpenServerActivityNew, 11}, [](const Request& request) {
    const LimitedOffers today = limitedOffers();
    const Value offer = today.offers[request.z];
    // The request names the day that it was made for, so an offer from another day is refused even
    // if its number exists today.
    require(request.y == today.day && offer && !isLimitedOfferBought(static_cast<int>(request.z)),
            Refused::AllGone);
    pay(ingots, offer["nowprice"].num());
    // The offer's number picks a part of one counter: offer 1 uses x, 2 uses y and 3 uses z. A
    // fourth offer would have no part here.
    setCounter({EID::xsth, "xyz"[request.z - 1]}, 1);
    giveReward(rewardOf(offer, {.bound = "isBind"}));
});

const FunctionRule levelGifts(FuncProp::get_graduation_gift, [](const Request& request) {
    constexpr int firstBox = 50192;
    require(HeroData::getLevel() >= 70, Error::NotEnoughLevel);
    claimTier(attr_get_graduation_gift, request.x);
    // The boxes have consecutive ids: gift 1 is 50192 and gift 3 is 50194.
    giveReward({firstBox + request.x - 1, 1, true});
});

const FunctionRule rebates(FuncProp::tjhk_get_reward, [](const Request& request) {
    const GrowthRewards growth = growthRewards(static_cast<int>(request.x));
    const Value cells = gdOpenServerData["tjhk"][request.x][request.y];
    require(cells && request.y <= growth.reached, Refused::NothingToClaim);
    // This claim is kept in the counter of the growth event, not in a property of the role.
    claimTier(Counter{growth.event}, request.y);
    giveRewards(cells, {.bound = "isBind"});
});

const OnPayment fund([](std::int64_t amount) {
    // Payments of another amount are not for the fund and are left alone.
    if (amount != fundPrice) return;
    setCounter({fundRecord}, 1);
    // Part x of an instalment's counter is set here, and FundRepay sets part y when it is paid
    // out. The counters lie at fundRecord plus the instalment's number.
    for (const Instalment& one : fundInstalments()) setCounter({fundRecord + one.number}, 1);
    Host::current().answer(FuncProp::CityFund);
});

const FunctionRule instalments(FuncProp::FundRepay, [](const Request& request) {
    const std::vector<Instalment> all = fundInstalments();
    // The request carries the counter's id, so fundRecord is subtracted to get the number.
    const auto one = std::ranges::find(all, request.x - fundRecord, &Instalment::number);
    // The end test comes first, because an unknown number gives no instalment to ask.
    require(one != all.end() && one->isClaimable(), Refused::NothingToClaim);
    setCounter({fundRecord + one->number, 'y'}, 1);
    giveReward({ingots, one->amount});
});

const FunctionRule deal(FuncProp::dayily_recharge_get_reward, [](const Request&) {
    require(getProp(attr_dayily_recharge) > 0, Refused::NothingToClaim);
    claimTier(attr_dayily_recharge_hasget, 1);
    giveRewards(dailyDeal()["rewards"]);
});

const DrawerRow shop{"充值", "神秘商店", way::open("mysteriousshop"), "mysteriousshop"};

const PagesOf pages[] = {
    {"OpenSeverTHPanel", "OS_tehuiPanel OS_xianshitehui OS_smsdPanel OS_jijinfanliPanel"},
    {"OpenSeverZKPanel", "OS_mrthPanel"},
    {"OpenServerPanel", "OS_everyonebossPanel"},
    {"OpenqmthPanel", "OS_tjhkPanel"}};
const Way dialogs[] = {
    {"mysteriousshopbuy", {way::to("mysteriousshop"), way::tap("Image_icon"), way::wait(0.4)}},
    {"mysteriousshoptip", {way::to("mysteriousshop"), way::tap("Button_refresh"), way::wait(0.4)}}};

} // namespace
