// The two wheels of fortune. On the sample server, they stop in a fixed order.
#include "core/common_func.h"
#include "host/core/payment.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/events/event_marks.h"
#include "logic/events/open_server_events.h"
#include "logic/state/record_lists.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using namespace FuncProp;

constexpr int slots = 8, tooFewPoints = 38;

Run<std::vector<Reward>> uncollected{Until::RoleReleased}; // prizes of the yuanbao wheel
// The slot, 1 to 8, at which the lucky wheel has stopped and whose prize is still to be collected.
// 0 means that there is none.
Run<int> luckySlot{Until::RoleReleased};

const SampleData luck([](Host&) {
    setProp(attr_tickets_number, 12);
    setCounter({EID::xydzp, 'z'}, 680);
    setWorldData(WorldProp::world_luckyDrawJackpot, 88600);
});
const RoleData winners([](Host&) {
    g_xyzp_list_add(1, 0, "一剑霜寒 40005 10", 0);
    g_xyzp_list_add(2, 1, "醉卧沙场 500", 0);
});

const OnPayment points([](std::int64_t amount) { addCounter({EID::xydzp, 'z'}, amount * ingotsForOne); });

// The text keeps the layout of the sample winners: a name, followed by an item and a count for
// wheel 0, or by a sum for wheel 1.
void announce(int wheel, const std::string& won) {
    g_xyzp_list_add(0, wheel, "我 " + won, CommonFunc::getWorldTime());
    g_dispatcherEvent("msg_change", "HandleMsgCircleHistoryNotify", std::to_string(wheel), {0, 0, 0, 0, 0});
}

// The number of spins so far decides the cost and the slot, so it is read before the counter
// rises. The slots come in the order 3, 6, 1, 4, 7, 2, 5, 8: steps of 3 around 8 slots reach each
// one once, and after eight spins the wheel refuses.
void spinLuckyWheel(const Request&) {
    const std::int64_t spins = eventCounter(EID::czzp).x;
    require(spins < slots, Refused::NoTimesLeft);
    // The points are a threshold and aren't spent. Row 1 of gdCircleCost applies to the first
    // spin.
    require(eventCounter(EID::xydzp).z >= gdCircleCost[spins + 1].num(), tooFewPoints);
    addCounter({EID::czzp});
    *luckySlot = static_cast<int>((2 + 3 * spins) % slots + 1);
    notifyFunction(luckycircle, *luckySlot);
}

void collectLuckyWheel(const Request&) {
    // Reading the slot also empties it, so one stop of the wheel can't be collected twice.
    const int slot = std::exchange(*luckySlot, 0);
    claimTier(Counter{EID::czzp, 'y'}, slot);
    const Reward prize = rewardOf(luckyWheelTier()["reward"][slot]);
    giveReward(prize);
    announce(0, format("%d %d", prize.item, prize.count));
}

void takeTickets(const Request&) {
    const std::int64_t granted = HeroData::getProp(attr_tickets_number);
    require(granted > 0, Refused::NothingToClaim);
    giveReward({wheelTicket, granted, true});
    setProp(attr_tickets_number, 0);
}

void spinYuanbaoWheel(const Request& request) {
    pay(wheelTicket, request.x);
    const std::int64_t before = eventCounter(EID::ybdzp).x;
    for (int place = 1; place <= request.x; ++place) {
        // The counter still has its old value during the loop, so place is added to it. From 0,
        // three draws stop at slots 4, 7 and 2 and put 40, 70 and 20 ingots aside for collecting.
        const std::int64_t slot = (before + place) * 3 % slots + 1;
        uncollected->push_back({ingots, 10 * slot});
        notifyFunction(openServerLunckyDraw, request.x == 1 ? 0 : place, slot);
    }
    // The times of the tiers are increments, so they are added up: with times of 10 and 20, the
    // second tier needs 30 draws. The draws of this request count too, although the counter rises
    // only at the end.
    std::int64_t needed = 0, reached = 0, bit = 1;
    for (const Value& tier : gdLuckyDrawTimesReward.value().list()) {
        needed += tier["times"].num();
        if (needed <= before + request.x) reached |= bit;
        bit <<= 1;
    }
    // y holds the tiers that are reached but not yet claimed, and z the claimed ones. Without the
    // mask, claimed tiers would be open again after each spin.
    setCounter({EID::ybdzp, 'y'}, reached & ~eventCounter(EID::ybdzp).z);
    addCounter({EID::ybdzp}, request.x);
}

void collectYuanbaoWheel(const Request&) {
    require(!uncollected->empty(), Refused::NothingToClaim);
    std::int64_t sum = 0;
    // The prizes of several requests may have gathered here. They are paid as one sum, and the
    // list is left empty for the next spin.
    for (const Reward& prize : std::exchange(*uncollected, {})) sum += prize.count;
    giveReward({ingots, sum});
    announce(1, std::to_string(sum));
}

void claimDrawTier(const Request& request) {
    require(isClaimed(eventCounter(EID::ybdzp).y, static_cast<int>(request.x)), Refused::NothingToClaim);
    claimTier(Counter{EID::ybdzp, 'z'}, request.x);
    // Takes the tier just claimed out of y at once, instead of leaving it open until the next
    // spin.
    setCounter({EID::ybdzp, 'y'}, eventCounter(EID::ybdzp).y & ~eventCounter(EID::ybdzp).z);
    giveReward(rewardOf(gdLuckyDrawTimesReward[request.x]));
}

const FunctionRule rules[] = {
    {luckycircle, spinLuckyWheel},          {luckycircle_result, collectLuckyWheel},
    {getLuckyDrawTicket, takeTickets},      {openServerLunckyDraw, spinYuanbaoWheel},
    {LuckyDrawResult, collectYuanbaoWheel}, {getLuckyDrawTimesReward, claimDrawTier},
};

const Way prize{"ZhuanpanItem",
                {way::to("OS_xinyunzhuanpanrukouPanel"), way::tap("Button_37"), way::tap("Button_30"),
                 way::tap("Image_38"), way::wait(8.5)}};

} // namespace
