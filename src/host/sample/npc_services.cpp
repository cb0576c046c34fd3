// The destinations of the teleporters, and the timed tasks.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/main_control.h"
#include "host/desk/way.h"
#include "host/sample/entry_rule.h"
#include "logic/role/rebirth_level.h"
#include "value/find_row.h"
#include "value/random.h"

namespace {

// request.y is the number of the destination, counted from 1: 1 leads to map 2 and 4 to map 1. The
// order of `maps` therefore has to follow the teleporter's choices.
const NpcRule regions(113, [](const Request& request) {
    constexpr int maps[] = {2, 3, 8, 1, 90, 96, 93, 101, 97, 104, 110, 107, 98, 113, 116};
    // Guards the array access below against numbers outside the list.
    require(request.y >= 1 && request.y <= std::ssize(maps), Error::FeaturesNotYetOpen);
    admitTo(maps[request.y - 1]);
    Host::current().enterMap(maps[request.y - 1]);
});

constexpr int trainingGround = 1131;

const NpcRule templeGuard(11123, entryTo({.npc = 11123, .map = trainingGround}));

// The training grounds share one map, but each rune land has its own.
const NpcRule grounds(112, [](const Request& request) {
    const Value land = gdfwzdItems[request.y];
    // A choice without a row in the table leads to the shared training ground.
    const Activity ground{.npc = 112, .map = land ? static_cast<int>(land["mapid"].num()) : trainingGround};
    admit(ground);
    require(roleHasReached(land["needlv"].num(), 0), Error::NotEnoughLevel);
    // Two passes: the first checks the whole toll and the second takes it, so a role that lacks
    // the second item doesn't lose the first.
    const std::vector<Value> toll = land["items"].list();
    for (const Value& item : toll)
        require(CommonFunc::getItemCount(item["type"].num()) >= item["count"].num(), Error::NotEnoughItem);
    for (const Value& item : toll) pay(item["type"].num(), item["count"].num());
    enterActivity(ground);
});

// A victory there brings one of the eight runes that the entry shows.
MapSetup runeLand(int map) {
    return {.map = map, .won = [map](int) {
                constexpr int firstRune = 55000, runesOfRank = 8;
                const std::int64_t rank = findRow(gdfwzdItems, {{"mapid", map}}).row["runerank"].num();
                // Rank 1 covers 55000 to 55007, and rank 2 starts at 55008. The land's rank is
                // found through its map, so each map given to runeLand needs a row with that
                // mapid.
                giveReward({firstRune + (rank - 1) * runesOfRank + randomBetween(0, runesOfRank - 1), 1});
            }};
}
const MapRule runeLands[] = {runeLand(1132), runeLand(1133)};

const SampleData timedTask([](Host&) {
    setProp(EntityProp::timed_task_0_70, CommonFunc::getWorldTime() + 36 * Seconds::hour);
});

const FunctionRule runes(FuncProp::xsrw, [](const Request& request) {
    const Value goal = gdTimedTask[request.x][request.y];
    // `goal` is tested first, so the property is looked up only for a task that exists.
    require(goal && HeroData::getProp(static_cast<int>(goal["prop"].num())) >= goal["times"].num(),
            Refused::NothingToClaim);
    // Recorded before the reward, so that a claim refused here gives nothing.
    claimTier(static_cast<int>(goal["getprop"].num()), 1);
    giveReward({goal["itemID"].num(), 1, true});
});

const LivesOnMainScreen staying{"timedtaskbtnpanel"};
const MainControl button([](Host& host) {
    if (!host.screen("timedtaskbtnpanel")) openScreen("timedtaskbtnpanel");
    Screen* shown = host.screen("timedtaskbtnpanel");
    // Opening may not have produced a screen, and the code below needs one.
    if (!shown) return;
    // The screen hides together with the core's own buttons.
    host.interface.add<Node>().every(0, [&host, own = NodeRef(*shown)] {
        // The reference is tested on each call, because this node belongs to the interface and not
        // to the screen it controls.
        if (own) own->setEnabled(host.interface.isVisible());
    });
});

const Way ways[] = {{"timedtaskpanel", {way::tap("Button_timed_task")}},
                    {"NPCWarehouseBagPanel", {way::to("NPCWarehousePanel")}}};

} // namespace
