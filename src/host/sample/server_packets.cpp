// The pool of red packets that the whole server shares.
#include "core/common_func.h"
#include "host/desk/main_control.h"
#include "host/desk/way.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/state/record_lists.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using namespace WorldProp;

// The amounts belong to the first three sample players, in this order. `pause` is in the unit of
// getWorldTime.
constexpr std::int64_t sentByOthers[] = {2000, 800, 300}, share = 28, pause = 1800;

// Builds the whole ranking anew from the fixed amounts and the player's own total, so it can be
// called again after every change of that total.
void listHonours(Host& host) {
    struct Giver {
        std::int64_t sent, id;
        std::string name;
    };
    std::vector<Giver> givers;
    for (const std::int64_t sent : sentByOthers) {
        // One giver is added per pass, so the size counts 0, 1, 2 and serves as the index of the
        // player.
        const SamplePlayer& player = samplePlayers()[givers.size()];
        givers.push_back({sent, player.pid, player.name});
    }
    if (const std::int64_t own = HeroData::getProp(attr_qmhb_send_redmoney))
        givers.push_back({own, host.role.id, host.role.name});
    // The player is added last and the sort is stable, so a tie leaves the player behind: an own
    // total of 800 ranks third, one of 1000 second.
    std::ranges::stable_sort(givers, std::greater(), &Giver::sent);
    // The ranks take consecutive properties, three of them or four once the player has given
    // something.
    for (int property = prop_qmhb_rank_begin; const Giver& giver : givers) {
        setWorldData(property, giver.id);
        setWorldText(property++, giver.name);
    }
}

void addToPool(std::int64_t amount) {
    setWorldData(prop_qmhb_red_all_money, getWorldDataX(prop_qmhb_red_all_money) + amount);
}

// What the packets paid out: 12, 21 and 30.
std::int64_t takenFrom(std::size_t packet) { return static_cast<std::int64_t>(12 + 9 * packet); }

const RoleData records([](Host& host) {
    listHonours(host);
    for (std::size_t k = 0; k < std::size(sentByOthers); ++k) {
        g_qmgb_donate_record_add(samplePlayers()[k].name, sentByOthers[k]);
        // The takers are the players after the three givers, so at least six sample players are
        // needed.
        g_qmgb_accept_record_add(samplePlayers()[k + 3].name, takenFrom(k));
    }
});

const SampleData pool([](Host&) {
    // Starts the pool with what is left of the three packets: 1988 + 779 + 270 = 3037.
    for (std::size_t k = 0; k < std::size(sentByOthers); ++k) addToPool(sentByOthers[k] - takenFrom(k));
    const SamplePlayer& first = samplePlayers().front();
    setWorldData(prop_qmhb_first_person, first.pid);
    setWorldData(prop_qmhb_first_person, first.job, 1);
    setWorldData(prop_qmhb_first_person, first.gender, 2);
    setWorldText(prop_qmhb_first_person, first.name);
});

const FunctionRule sends(FuncProp::qmhb_send_red_packet, [](const Request& request) {
    // A negative amount would shrink both the pool and the sender's total.
    require(request.x > 0, Error::NotEnoughGold);
    pay(ingots, request.x);
    addProp(attr_qmhb_send_redmoney, request.x);
    addToPool(request.x);
    g_qmgb_donate_record_add(Host::current().role.name, request.x);
    // Comes after addProp, because the ranking reads the total that was just raised.
    listHonours(Host::current());
});

const FunctionRule grabs(FuncProp::qmhb_grab_red_packet, [](const Request&) {
    const std::int64_t now = CommonFunc::getWorldTime();
    // The property holds the time from which the next grab is allowed. A grab at 10000 stores
    // 11800, and one at exactly 11800 passes.
    require(HeroData::getProp(attr_qmhb_cool_time) <= now, Refused::NoTimesLeft);
    // The share is fixed, so a pool of 28 can still be emptied, while 27 stays where it is.
    require(getWorldDataX(prop_qmhb_red_all_money) >= share, Refused::AllGone);
    addToPool(-share);
    setProps({{attr_qmhb_cool_time, now + pause}, {attr_qmhb_last_gold, share}});
    giveReward({ingots, share}, Opcode::Op_qmhb_grab_packet);
    g_qmgb_accept_record_add(Host::current().role.name, share);
    notifyFunction(FuncProp::qmhb_grab_red_packet, share);
});

const MainControl button([](Host& host) { addOpener(host, "全民红包", {380, 96}, "QmMoney2Panel"); });

// Raises the recharge total to at least 60 and never lowers it: 0 becomes 60, 500 stays. The way
// to QmMoney1Panel runs this first, so the tap on Button_26 finds a recharge.
void hasRecharged(Host&) {
    setProp(attr_recharge_money, std::max<std::int64_t>(HeroData::getProp(attr_recharge_money), 60));
}

const Way ways[] = {{"QmMoneyPanel", {way::to("QmMoney2Panel"), way::tap("Button_rank"), way::wait(0.3)}},
                    {"HongBaoTips", {way::to("QmMoneyPanel"), way::tap("Button_1")}},
                    {"QmMoney1Panel", {hasRecharged, way::to("QmMoney2Panel"), way::tap("Button_26")}},
                    {"hongbaoOperatePanel", {way::to("QmMoney1Panel"), way::tap("Image_18")}}};

} // namespace
