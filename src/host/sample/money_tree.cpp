// The money tree and its red packets.
#include "host/desk/drawer.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/money/watering.h"

namespace {

constexpr int rivals = 9, growth = 5, share = 18;

// `grabs` fills this set. The ranking and the packet records read it, so both change after a grab.
Run<std::set<std::int64_t>> grabbed{Until::RoleReleased}; // red packets, by their segment of the tree

Step showPacket(std::int64_t segment) { return way::sample("MoneyTreehongbaoPanel", {segment}); }

// Adds growth up to the tree's total, then shows a packet for the segments completed by this step.
// From 70 to 75, a segment that is full at 75 appears, but one that was full at 70 doesn't. At the
// cap, `now` equals `before` and nothing appears.
void grow() {
    const std::int64_t before = getWorldDataX(EID::yqs),
                       now = std::min(before + growth, gdYQSConfig["yqs_total_exp"].num());
    setWorldData(EID::yqs, now);
    for (const Key& segment : gdYQSExpSegment.value().keys())
        if (const std::int64_t full = gdYQSExpSegment[segment]["exp"].num(); full > before && full <= now)
            showPacket(segment.number())(Host::current());
}

const SampleData grown([](Host&) { setWorldData(EID::yqs, 70); });

// Every third watering gives a double reward.
Rule watering(const Watering& kind, std::int64_t money, Reward fruit, int why) {
    return [=](const Request& request) {
        // A set request.x means a paid watering, otherwise a free one is used up. For a paid one,
        // request.y chooses ingots instead of `money`.
        if (request.x) {
            require(kind.paidUsed() < kind.cap(), Refused::NoTimesLeft);
            pay(request.y ? ingots : money, kind.price());
            addCounter({kind.paidCounter});
        } else {
            useOneOf({kind.freeCounter}, Watering::freeTimes);
        }
        // The counters already include this watering, so the third one, say 2 free and 1 paid, has
        // remainder 0 and counts twice. Coupon and ingot waterings are counted apart.
        const int times = (eventCounter(kind.freeCounter).x + kind.paidUsed()) % 3 ? 1 : 2;
        grow();
        giveReward({fruit.item, fruit.count * times}, why);
        notifyFunction(FuncProp::yqs_reward_times, times);
    };
}
// Coupons bring 5000 coins, or 10000 on a double reward. The ingot rule below brings 25 or 50
// coupons.
const FunctionRule withCoupons(couponWatering.function,
                               watering(couponWatering, coupons, {coins, 5000}, Opcode::Op_yqs_water));
const FunctionRule withIngots(ingotWatering.function,
                              watering(ingotWatering, ingots, {coupons, 25}, Opcode::Op_yqs_water_bind));

const FunctionRule ranking(FuncProp::yqs_get_rank_data, [](const Request&) {
    // Name and total share one property number, one stored as text and the other as data.
    const auto list = [](int row, const std::string& name, std::int64_t total) {
        setWorldText(WorldProp::prop_yqs_rank_begin + row, name);
        setWorldData(WorldProp::prop_yqs_rank_begin + row, total, 1);
    };
    // The totals fall from 520 in row 0 to 120 in row 8. The list of sample players must have at
    // least nine entries.
    for (int row = 0; row < rivals; ++row) list(row, samplePlayers()[row].name, 520 - 50 * row);
    // A role without packets has 36, and two grabbed packets make it 72.
    const std::int64_t own = 36 + share * std::ssize(*grabbed);
    list(rivals, Host::current().role.name, own);
    setCounter({EID::yaoqianshurank}, own);
    setCounter({EID::yaoqianshurank, 'y'}, rivals + 1);
});

const FunctionRule records(FuncProp::yqs_get_hongbao_record, [](const Request& request) {
    Host& host = Host::current();
    const bool isGrabbed = grabbed->contains(request.x);
    // Three other players have taken a share, and the bool adds the role as a fourth. Of ten
    // shares, that leaves 7 worth 126, or 6 worth 108.
    const int taken = 3 + isGrabbed;
    const auto now = static_cast<std::int64_t>(host.worldTime);
    Message told(Network::MsgYQSHongbaoRecordNotify);
    // `taken` announces how many entries follow, so it has to match the three players and the
    // optional role appended below.
    told.int32(request.x).int32(share * (10 - taken)).int32(10 - taken).int16(taken);
    for (const SamplePlayer& player : samplePlayers().first(3))
        told.int64(player.pid).string(player.name).int64(now).int32(share);
    if (isGrabbed) told.int64(host.role.id).string(host.role.name).int64(now).int32(share);
    host.deliver(told);
});

const FunctionRule grabs(FuncProp::yqs_grap_hongbao, [](const Request& request) {
    // insert reports false for a segment that is already in the set, which refuses a second grab
    // before the reward.
    require(grabbed->insert(request.x).second, Refused::AlreadyClaimed);
    giveReward({coupons, share}, Opcode::Op_yqs_grap_hongbao);
});

const DrawerRow packet{"福利", "摇钱树红包", showPacket(1), "MoneyTreehongbaoPanel"};
const Way tree{"MoneyTreePanel", {way::tap("Button_Activity6"), way::wait(1)}};

} // namespace
