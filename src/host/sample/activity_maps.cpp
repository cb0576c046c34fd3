// Activities entered through the dialogs of NPCs: towers, the palace, the island, the maze, and the jail.
#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/entry_rule.h"
#include "host/sample/victories.h"
#include "logic/items/shop_rules.h"
#include "logic/role/rebirth_level.h"

namespace {

// Only builds the check and the payment. They run when the returned callback is called, so the
// ticket is captured by value.
Callback handIn(int ticket) {
    return [ticket] {
        constexpr int tooFewTickets = 19154;
        require(CommonFunc::getItemCount(ticket) > 0, tooFewTickets);
        pay(ticket);
    };
}

constexpr Activity skyTower{.npc = 11134, .map = 1304}, upperSkyTower{.npc = 11136, .map = 1312},
    temple{.npc = 11131, .map = 1305}, demonTower{.npc = 2218, .map = 1306},
    maze{.event = EID::szmg, .npc = 2020}, ladder{.event = EID::yctt, .map = 1314};
constexpr int island = 1307, islandTop = 1308, palace = 136, pool = 1310;

const NpcRule keepers[] = {{skyTower.npc, entryTo(skyTower, handIn(51044))},
                           {upperSkyTower.npc, entryTo(upperSkyTower, handIn(51069))},
                           {demonTower.npc, entryTo(demonTower)},
                           {maze.npc, entryTo(maze)}};
const FunctionRule templeFloors(FuncProp::enter_zssd, entryTo(temple, handIn(51035)));

const MapRule demons({.map = demonTower.map,
                      .scene = {{SceneProp::wmt_drop_remain_time, 30}},
                      .screens = {"wpprotectpanel"}});
// A victory stores the time at which the cooldown ends, five minutes from now, and not its length.
const MapRule ghouls({.map = 1313, .event = EID::swd, .seconds = usualStay, .won = [](int) {
                          setProp(EntityProp::attr_ghoul_cool_time,
                                  CommonFunc::getWorldTime() + 5 * Seconds::minute);
                      }});

// The sky ladder: each victory leads to the next floor.
std::int64_t ladderFloor() { return std::max<std::int64_t>(eventCounter(EID::yctt).y, 1); }
// A counter still at 0 counts as floor 1, so the first victory stores 2.
void climb(int) { setCounter({EID::yctt, 'y'}, ladderFloor() + 1); }
void checkFloor() {
    const Value floor = gdYCTTData[ladderFloor()];
    // Past the last floor the table has no row. This has to be checked before the requirements are
    // read from it.
    require(floor.isTable(), Refused::AtLimit);
    require(roleHasBoth(floor["req_reborn"].num(), floor["req_lvl"].num()), Error::NotEnoughLevel);
}
const MapRule ladderFloors({.map = ladder.map, .event = ladder.event, .seconds = usualStay, .won = climb});
const EntryRule climbs(ladder.event, [](const Request&) {
    checkFloor();
    enterActivity(ladder);
});
// Skips the fight, but keeps the check for entering and moves the counter as a victory does: from
// floor 4 the next one is 5.
const FunctionRule leaps(FuncProp::yctt_fast_finish, [](const Request&) {
    checkFloor();
    climb(0);
    win(ladder);
});

Activity palaceOn(int map) { return {.npc = 11121, .map = map}; }

// Gives the boss the value 90 and hands the reset to 0 to whileOnMap() with the same 90 seconds.
void killBoss(int boss) {
    constexpr int wait = 90;
    setBoss(boss, wait);
    whileOnMap(wait, [boss] { setBoss(boss, 0); });
}

// On entry the first boss counts as killed and the second is set to 0. The second falls when the
// fight ends, and only then is the tier won. The map is captured by value because these callbacks
// run long after this function has returned.
MapSetup palaceTier(int map) {
    return {.map = map, .screens = {"Tipsdixia2Panel"}, .entered = [map] {
                constexpr int first = 331, second = 332;
                killBoss(first);
                setBoss(second, 0);
                fight(fightSeconds, [tier = palaceOn(map)](int) {
                    killBoss(second);
                    win(tier);
                });
            }};
}
// The two tiers lie on neighbouring map numbers, 136 and 137. The gate below relies on this.
const MapRule palaceTiers[] = {palaceTier(palace), palaceTier(palace + 1)};
const FunctionRule palaceGate(FuncProp::GoToDXGD, [](const Request& request) {
    // An x of 0 asks for the lower tier, from level 50; any other x asks for the upper one, from
    // level 75.
    require(HeroData::getLevel() >= (request.x ? 75 : 50), Error::NotEnoughLevel);
    // entryTo() returns a handler for the chosen tier, which is called at once with the same
    // request.
    entryTo(palaceOn(request.x ? palace + 1 : palace))(request);
});

constexpr int islandPass = 51047;
// Both floors share their length, screen and fight. They differ in the map, the event and what a
// victory does.
MapSetup islandFloor(int map, int event, Won won) {
    return {.map = map,
            .event = event,
            .seconds = 1800,
            .screens = {"TortoiseLeftTipsMainPanel"},
            .entered = [won] { fight(fightSeconds, won); }};
}
// The reward includes the pass that the stairs to the second floor take away again.
const MapRule firstFloor(islandFloor(island, EID::wxlgd, [](int) {
    addProp(EntityProp::attr_magic_value, 50);
    win({.event = EID::wxlgd, .map = island}, {{islandPass, 1}});
}));
const MapRule topFloor(islandFloor(islandTop, EID::wxlgd2, [](int) {
    setSceneProp(SceneProp::wxlgd_boss_state, 1);
    win({.event = EID::wxlgd2, .map = islandTop});
}));
const FunctionRule stairs(FuncProp::wxlgd_go_2_floor, [](const Request&) {
    // The second pair of parentheses runs the callback that handIn() returns. Without it nothing
    // would be checked or paid.
    handIn(islandPass)();
    enterEvent(EID::wxlgd2); // from the first floor, so the role is already inside
});

constexpr Counter mazeReward{EID::skmg, 'y'}; // 1 once the role has taken it
const MapRule
    mazeLevel({.map = 1309, .event = EID::szmg, .seconds = 900, .screens = {"Szmgautopath"}, .entered = [] {
                   // Each entry clears the mark, so the reward can be taken once more on every
                   // visit.
                   setCounter(mazeReward, 0);
               }});
const NpcRule mazeClerk(2228, [](const Request& request) {
    // Choice 2 leaves without touching the reward; any other choice goes on to claim it.
    if (request.y == 2) return leaveInstance();
    claimTier(mazeReward, 1);
    win(maze, {{coins, 100000}});
});

// The longer the role stays, the more experience it gathers.
void gatherExp() {
    constexpr int secondsAPayout = 10;
    // The first call only schedules, so the first payout comes after 10 seconds and not on entry.
    whileOnMap(secondsAPayout, [] {
        for (const Reward& exp : rewardsOf({.event = EID::pdlg, .map = pool})) {
            giveReward(exp);
            // Keeps a running total beside the reward itself.
            addProp(EntityProp::attr_wqpd_all_exp, exp.count);
        }
        // Each payout schedules the next one. The chain breaks as soon as one callback is not run.
        gatherExp();
    });
}
const MapRule bubbles({.map = pool,
                       .event = EID::pdlg,
                       .seconds = 1800,
                       .screens = {"ActivityPaodianPanel"},
                       .entered = gatherExp});
const FunctionRule grabs(FuncProp::pd_grab_red, [](const Request& request) {
    // The remainder lies between 0 and 19 for a packet number from 0 up, so the share is 10 to 29:
    // packet 25 gives 10 + 5 = 15.
    const std::int64_t share = 10 + request.y % 20; // packets differ in their amount
    constexpr Counter lastGrabbed{EID::pdlg, 'z'};
    // The counter keeps the number of the latest packet, so asking for the same one again is
    // refused.
    require(eventCounter(lastGrabbed.event).z != request.y, Refused::AlreadyClaimed);
    setCounter(lastGrabbed, request.y);
    giveReward({coupons, share});
    notifyFunction(FuncProp::pd_send_grab_result, request.y, share);
});

// Never goes below zero: 60 lowered by 100 gives 0.
void lowerPk(std::int64_t by) {
    setProp(EntityProp::attr_pkvalue,
            std::max<std::int64_t>(HeroData::getProp(EntityProp::attr_pkvalue) - by, 0));
}
const FunctionRule fines(FuncProp::clear_pk_value, [](const Request& request) {
    // Costs one ingot a point, and never more points than the role has: with a value of 260, a
    // request for 300 pays 260.
    const std::int64_t due = std::min(request.x, HeroData::getProp(EntityProp::attr_pkvalue));
    // Refuses a role without PK points as well as a request for zero or fewer.
    require(due > 0, Refused::AtLimit);
    pay(ingots, due);
    lowerPk(due);
});
constexpr int pkOfPotion = 100;
const ItemRule potion(50287, [](const Item& item, const Request&) {
    // Comes before the payment, so a role without PK points keeps its potion.
    require(HeroData::getProp(EntityProp::attr_pkvalue) > 0, Refused::NotUsable);
    pay(item.sid);
    lowerPk(pkOfPotion);
});
const FunctionRule potionSales(potionPurchase, [](const Request& request) {
    pay(ingots, gdItems[request.x]["shopprice"].num() * request.y);
    lowerPk(pkOfPotion * request.y); // a bought potion takes effect at once
});
const FunctionRule release(FuncProp::hmjy_back, [](const Request&) { Host::current().enterMap(MapID::wc); });

// Gives the role points to pay off, so that there is something to try at this NPC.
void turnRed(Host& host) {
    setProp(EntityProp::attr_pkvalue, 260);
    host.goToNpc(2232);
}

const DrawerRow rows[] = {
    {"日常活动", "十字迷宫", [](Host&) { enterActivity(maze); }, "Szmgautopath"},
    {"日常活动", "玄武岛二层", [](Host&) { enterEvent(EID::wxlgd2); }},
    {"日常活动", "万魔塔", [](Host&) { enterActivity(demonTower); }},
    {"日常活动", "红名", turnRed},
    {"日常活动", "停止寻路提示", way::open("stopmovetip", 1)},
};

// The route to "wpprotectpanel" names the drawer row "万魔塔" above, so the two texts have to match.
const Way ways[] = {
    {"Tipsdixia2Panel", {way::to("TipsdixiaPanel"), way::tap("Button_go")}},
    {"TortoiseLeftTipsMainPanel", {way::to("TipsTortoiseIslandPanel"), way::tap("Button_go"), way::wait(1)}},
    {"wpprotectpanel", {way::drawer("万魔塔"), way::wait(1)}},
    {"PaodianRedBagPanel", {way::to("PaodianPanel"), way::tap("Button_YB_0"), way::drawer("泡点红包")}},
};

} // namespace
