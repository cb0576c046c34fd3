// What the sample role gets for the items that it uses. Items that belong to one area have their rules there.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/sample/server.h"
#include "host/sample/walking.h"
#include "logic/items/item_rules.h"
#include "screens/parts/own_role.h"
#include "value/random.h"

#include <algorithm>

namespace {

using namespace EntityProp;

// Turns used items into properties, experience, coins, buffs, healing or travel. Each rule ties
// item ids or a category to a handler, which gives the effect and calls `useUp` for the number in
// `request.z`. The amount for pills and gifts is the item's `datax` times that number, so three
// items with a `datax` of 50 bring 150. Checks come before the effects, so a refused use changes
// nothing.
std::int64_t amountIn(const Item& items, const Request& request) {
    return gdItems[items.sid]["datax"].num() * request.z;
}

void prolongBuff(std::int64_t buff, std::int64_t seconds) {
    // Adds to the time that is left instead of replacing it. With 1200 seconds left, another 3600
    // make 4800. A buff that has already ended counts as 0 left, not as a negative time, so it
    // gets the full 3600.
    giveBuff(buff, std::max<std::int64_t>(endOfBuff(buff) - CommonFunc::getWorldTime(), 0) + seconds);
}

// Pills and gifts

ItemRule::Use raises(int property) {
    return [property](const Item& pills, const Request& request) {
        addProp(property, amountIn(pills, request));
        useUp(pills, request);
    };
}
const ItemRule pills[] = {{30042, raises(attr_xiuwei_value)},
                          {50106, 50108, raises(attr_stone_value)},
                          {50115, 50117, raises(attr_treasure_exp_guanzhi)},
                          {50118, 50120, raises(attr_treasure_exp_dragonsoul)},
                          {50122, 50124, raises(attr_achievement_integral)},
                          {50147, 50149, raises(attr_zhenqi)},
                          {60007, 60009, raises(attr_treasure_exp_kilin)}};

// Uses up only as many pills as the player may still take today. Counts them first, because the toast for
// their loss also says how many are left.
const ItemRule dailyPills(50142, 50143, [](const Item& pills, Request request) {
    // Each kind of pill has its own counter, numbered from its sid: 50142 counts under 150142.
    const Counter usedToday{static_cast<int>(100000 + pills.sid)};
    const std::int64_t left = gdItems[pills.sid]["usecnt"].num() - eventCounter(usedToday.event).x;
    require(left > 0, Refused::NoTimesLeft);
    // `request` is a copy here, so it can be lowered for the steps below. If 10 pills are
    // requested and 3 are left for today, the counter, the gain and the loss all use 3.
    request.z = std::min(request.z, left);
    addCounter(usedToday, request.z);
    raises(attr_xiuwei_value)(pills, request);
});

void gainExp(const Item& items, const Request& request) {
    giveReward({experience, amountIn(items, request)});
    useUp(items, request);
}
const ItemRule expGift(50138, [](const Item& gifts, const Request& request) {
    require(HeroData::getLevel() >= 50, Error::NotEnoughLevel);
    gainExp(gifts, request);
});
// The toast for these pills also announces fourfold experience for an hour.
const ItemRule expPill(30003, [](const Item& pills, const Request& request) {
    constexpr int fourfoldExp = 4005;
    prolongBuff(fourfoldExp, Seconds::hour * request.z);
    gainExp(pills, request);
});

const ItemRule bagOfCoins(50102, [](const Item& bags, const Request& request) {
    giveReward({coins, 10000 * request.z});
    useUp(bags, request);
});

// Potions and scrolls

void heal(const Item& potions, const Request& request) {
    Host::current().heal();
    useUp(potions, request);
}
// The third rule names its potion by id, next to the two that go by category. `heal` restores the
// role once, however many potions are used up.
const ItemRule healing[] = {{ItemRule::Kind{ItemCategory::MEDICINE, 1}, heal},
                            {ItemRule::Kind{ItemCategory::MEDICINE, 2}, heal},
                            {30046, heal}};

void takeEffect(const Item& items, const Request& request) {
    // For these items `datax` is the number of the buff, not an amount. The number of items sets
    // the time, one hour for each.
    prolongBuff(gdItems[items.sid]["datax"].num(), Seconds::hour * request.z);
    useUp(items, request);
}
const ItemRule buffs[] = {{50125, 50129, takeEffect}, {60001, 60002, takeEffect}};

ItemRule::Use leads(void (*travel)(Host&)) {
    return [travel](const Item& scroll, const Request& request) {
        // The map is checked while the scroll is still in the bag, so a refusal doesn't cost one.
        // The scroll is used up before `travel` moves the role.
        require(canuseitem(scroll.iid), Refused::NotOnThisMap);
        useUp(scroll, request);
        travel(Host::current());
    };
}
void jump(Host& host) {
    // The walk has to end first, or it could carry on from the old cell after the jump.
    standStill();
    host.role.cell = {randomBetween(20, 140), randomBetween(20, 140)};
    msgChange("HandleMessagePlayerMoveNotify");
}
void returnToTown(Host& host) { host.enterMap(2, {80, 72}); }
const ItemRule scrolls[] = {{50158, leads(jump)}, {50159, leads(returnToTown)}};

} // namespace
