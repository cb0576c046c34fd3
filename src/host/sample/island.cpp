// The island on the cross server: the crossing, fishing, boxes and the bonfire.
#include "logic/activity/island.h"
#include "core/common_func.h"
#include "core/cross_server.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/item_offers.h"
#include "host/sample/walking.h"
#include "logic/enums.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "value/text.h"

using namespace EntityProp;

namespace {

// Plays the server's part on the island: it lets the role in, runs fishing, boxes and the bonfire,
// and sends the role home. Two rules lead to `land`, one at once and one after a delay, and
// arriving on the map runs `welcome`. Progress is kept in counters of the event `EID::cqsd`: x
// doubles as the mark of a first visit, y is the score and u holds the bonfire claims. The drawer
// rows and ways call `land` through `beOnIsland` to bring up the island's screens.
constexpr int islandMap = 120, homeMap = 2, firstQuest = 2471, reward = 305, sanctuaryTarget = 100,
              rod = 101080;
constexpr double crossingSeconds = 1.5;
constexpr Host::Cell landing{80, 72}; // on both maps
constexpr Counter score{EID::cqsd, 'y'}, bonfire{EID::cqsd, 'u'};

// The pills must fill on later visits too, so `fillPills` comes before the early return. The rest
// happens once, because x becomes 100 here and is no longer 0 next time. The score starts at 60,
// so a first catch makes it 70.
void welcome() {
    fillPills();
    if (eventCounter(EID::cqsd).x != 0) return; // this isn't the first visit
    setCounter({EID::cqsd}, sanctuaryTarget);
    setCounter(score, 60);
    gdvorlen::set_data("activity", format("event_state_%d", EID::cqsd), 1);
    setQuest(QuestProp::line_CangQiong, {firstQuest, QuestProp::state_Available, 0, reward}, 0);
    giveReward({Island::bait, 2});
}
const MapRule
    island({.map = islandMap, .screens = {"CangqiongFishPanel"}, .entered = welcome, .onCrossServer = true});

constexpr Activity visit{.event = EID::cqsd, .npc = 2048, .map = islandMap};
void land() { enterActivity(visit, landing); }

const EntryRule landsAtOnce(EID::cqsd, [](const Request&) { land(); });
const ServerRule crosses(Network::MsgGetCrossInfoReq, [](const Request& request) {
    // `resultOf` turns a refusal by `admit` into a number. With 0 the role lands after 1.5
    // seconds; with another number it stays where it is and the layer is told why.
    const int refused = resultOf([](const Request&) { admit(visit); }, request);
    if (!refused) return Host::current().later(crossingSeconds, land);
    finish("HandleMessageGetCrossInfoFailed");
    uiNotify("", "", refused);
});

const FunctionRule fishes(FuncProp::cross_fishing, [](const Request&) {
    pay(Island::bait);
    // Both callbacks of `gather` clear the fishing flag through this, so it doesn't stay set after
    // a catch or when `reelIn` runs alone.
    const auto reelIn = [] { setProp(attr_in_fishing, 0); };
    const auto haul = [reelIn] {
        reelIn();
        giveReward({coins, 20000, true});
        addCounter(score, 10);
    };
    gather(10.3, haul, reelIn);
    setProp(attr_in_fishing, 1);
    CommonFunc::setDress(HeroModelType::Type_Weapon, rod);
    openScreen("CangqiongdaoFishProgressbar");
});

// `request.y` is the option that the player chose. It multiplies the contents of the box.
const FunctionRule boxes(FuncProp::cross_pickup_treasure_box, [](const Request& request) {
    require(giftOfIslandBox(request.x), Refused::NothingToClaim);
    pay(ingots, request.x == specialBox ? 688 : request.y == 2 ? 388 : request.y == 3 ? 998 : 0);
    for (const Reward& reward : g_gift_pack_table(giftOfIslandBox(request.x)))
        giveReward({reward.item, reward.count * request.y, reward.bound});
    addCounter(score, 20);
});

const NpcRule warms(Island::bonfireNpc, [](const Request& request) {
    if (request.y == Island::Accept) {
        claimTier(bonfire, 1);
        return giveReward({50213, 1, true});
    }
    require(bonfirePurchasesLeft() > 0, Refused::NoTimesLeft);
    pay(ingots, Island::bonfirePrice);
    // Tier 1 belongs to the accepted bonfire above, so bought ones start at 2. With all purchases
    // left the sum is 2 + 0, with one used it is 2 + 1.
    claimTier(bonfire, 2 + Island::bonfiresToBuy - bonfirePurchasesLeft());
    giveReward({50214, 1, true});
});

void beOnIsland(Host& host) {
    // A role that is already on the island keeps its place and doesn't enter the map again.
    if (host.role.map != islandMap) land();
}

Step digUp(int box) {
    // The callback of `gather` is empty, so this shows the digging without paying out a box.
    return [box](Host& host) {
        beOnIsland(host);
        gather(6, {});
        openScreen("Actcbgprogresspanel", box);
    };
}

const DrawerRow rows[] = {
    {"苍穹岛", "上岛或离岛", way::open("CangQiongDaoPanel")},
    {"苍穹岛", "直接上岛", beOnIsland, "CangqiongFishPanel CangqiongtaskItem CangqiongtaskItem2"},
    {"苍穹岛", "挖普通宝箱", digUp(2601)},
    {"苍穹岛", "挖至尊宝箱", digUp(specialBox)}};

const Way ways[] = {
    {"CangQiongDaoLoadingPanel", {way::to("CangQiongDaoPanel"), way::tap("Button_cangqiong")}},
    {"CangqiongdaoFishProgressbar", {beOnIsland, way::tap("Button_fish"), way::wait(6)}},
    {"CangqiongdaoTreasureReward", {digUp(2601), way::wait(5.5)}}};

} // namespace

void CommonFunc::LeaveCrossServer() {
    Host& host = Host::current();
    host.called("LeaveCrossServer");
    // When the host isn't answering, the call is recorded but the role stays on the island.
    if (!host.answers) return;
    host.later(0.15, [] {
        finish("HandleMessageLeaveCrossResponse");
        Host::current().enterMap(homeMap, landing);
    });
}

void CommonFunc::setRoleAutoMoveToFishState(bool on, int direction) {
    Host::current().called(format("setRoleAutoMoveToFishState %d %d", on ? 1 : 0, direction));
    onArrival(on ? Callback([] { g_send_func_msg(FuncProp::cross_fishing); }) : nullptr);
}

// If the role's equipment has this look anyway, nothing is stored, so that the next piece becomes visible.
void CommonFunc::setDress(int layer, std::int64_t look) {
    std::int64_t& covering = Host::current().role.looks[static_cast<std::size_t>(layer)];
    // The old covering has to go first. Otherwise `getDressId` could report it instead of the look
    // of the equipment.
    covering = 0;
    if (getDressId(layer) != look) covering = look;
}
