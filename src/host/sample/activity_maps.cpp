// Activities entered through the dialogs of NPCs: towers, the palace, the island, the maze, and the jail.
#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/items/shop_rules.h"
#include "logic/runtime/store.h"

namespace {

void enter(int map) { Host::current().enterMap(map); }

void handIn(int ticket) {
    constexpr int tooFewTickets = 19154;
    require(CommonFunc::getItemCount(ticket) > 0, tooFewTickets);
    pay(ticket);
}

Rule forTicket(int ticket, int map) {
    return [=](const Request&) {
        handIn(ticket);
        enter(map);
    };
}

constexpr int skyTower = 1304, temple = 1305, demonTower = 1306, island = 1307, islandTop = 1308, maze = 1309,
              palace = 136;

const NpcRule skyKeepers[] = {{11134, forTicket(51044, skyTower)}, {11136, forTicket(51069, skyTower)}};
const FunctionRule templeFloors(FuncProp::enter_zssd, forTicket(51035, temple));

const NpcRule demonKeeper(2218, [](const Request&) { enter(demonTower); });
const MapRule demons({.map = demonTower,
                      .scene = {{SceneProp::wmt_drop_remain_time, 30}},
                      .screens = {"wpprotectpanel"}});

const FunctionRule climbs(FuncProp::yctt_fast_finish, [](const Request&) {
    const std::int64_t floor = std::max<std::int64_t>(eventCounter(EID::yctt).y, 1);
    require(gdYCTTData[floor].isTable(), Refused::AtLimit);
    setCounter({EID::yctt, 'y'}, floor + 1);
});

// Reports a boss as alive, or as dead for `wait` seconds.
void setBoss(int event, std::int64_t wait) {
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_state", wait ? 0 : 1);
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", event, "world_boss_Time",
                           CommonFunc::getWorldTime() + wait);
    msgChange("HandleMessageSyncWorldBossNotifyEx");
}

MapSetup palaceTier(int map) {
    return {.map = map, .screens = {"Tipsdixia2Panel"}, .entered = [] {
                constexpr int first = 331, second = 332, wait = 90;
                setBoss(first, wait);
                setBoss(second, 0);
                whileOnMap(wait, [] { setBoss(first, 0); });
            }};
}
const MapRule palaceTiers[] = {palaceTier(palace), palaceTier(palace + 1)};
const FunctionRule palaceGate(FuncProp::GoToDXGD, [](const Request& request) {
    require(HeroData::getLevel() >= (request.x ? 75 : 50), Error::NotEnoughLevel);
    enter(request.x ? palace + 1 : palace);
});

constexpr int islandPass = 51047;
MapSetup islandFloor(int map, int event, Callback won) {
    return {.map = map,
            .event = event,
            .seconds = 1800,
            .screens = {"TortoiseLeftTipsMainPanel"},
            .entered = [won] { whileOnMap(8, won); }};
}
const MapRule islandFloors[] = {
    islandFloor(island, EID::wxlgd,
                [] {
                    addProp(EntityProp::attr_magic_value, 50);
                    giveItem(islandPass, 1);
                }),
    islandFloor(islandTop, EID::wxlgd2, [] { setSceneProp(SceneProp::wxlgd_boss_state, 1); })};
const FunctionRule stairs(FuncProp::wxlgd_go_2_floor, forTicket(islandPass, islandTop));

const MapRule mazeLevel({.map = maze, .event = EID::szmg, .seconds = 900, .screens = {"Szmgautopath"}});
const NpcRule mazeReward(2228, [](const Request& request) {
    if (request.y == 2) return enter(MapID::wc);
    claimTier(Counter{EID::skmg, 'y'}, 1);
    giveReward({coins, 100000});
});

const MapRule
    bubbles({.map = 1310, .event = EID::pdlg, .seconds = 1800, .screens = {"ActivityPaodianPanel"}});
const FunctionRule grabs(FuncProp::pd_grab_red, [](const Request& request) {
    const std::int64_t share = 10 + request.y % 20; // packets differ in their amount
    constexpr Counter lastGrabbed{EID::pdlg, 'z'};
    require(eventCounter(lastGrabbed.event).z != request.y, Refused::AlreadyClaimed);
    setCounter(lastGrabbed, request.y);
    giveReward({coupons, share});
    notifyFunction(FuncProp::pd_send_grab_result, request.y, share);
});

void lowerPk(std::int64_t by) {
    setProp(EntityProp::attr_pkvalue,
            std::max<std::int64_t>(HeroData::getProp(EntityProp::attr_pkvalue) - by, 0));
}
const FunctionRule fines(FuncProp::clear_pk_value, [](const Request& request) {
    const std::int64_t due = std::min(request.x, HeroData::getProp(EntityProp::attr_pkvalue));
    require(due > 0, Refused::AtLimit);
    pay(ingots, due);
    lowerPk(due);
});
constexpr int pkOfPotion = 100;
const ItemRule potion(50287, [](const Item& item, const Request&) {
    require(HeroData::getProp(EntityProp::attr_pkvalue) > 0, Refused::NotUsable);
    pay(item.sid);
    lowerPk(pkOfPotion);
});
const FunctionRule potionSales(potionPurchase, [](const Request& request) {
    pay(ingots, gdItems[request.x]["shopprice"].num() * request.y);
    lowerPk(pkOfPotion * request.y); // a bought potion takes effect at once
});
const FunctionRule release(FuncProp::hmjy_back, [](const Request&) { enter(MapID::wc); });

void turnRed(Host& host) {
    setProp(EntityProp::attr_pkvalue, 260);
    host.goToNpc(2232);
}

const DrawerRow rows[] = {
    {"日常活动", "十字迷宫", [](Host&) { enter(maze); }, "Szmgautopath"},
    {"日常活动", "玄武岛二层", [](Host&) { enter(islandTop); }},
    {"日常活动", "万魔塔", [](Host&) { enter(demonTower); }},
    {"日常活动", "红名", turnRed},
    {"日常活动", "停止寻路提示", way::open("stopmovetip", 1)},
};

const Way ways[] = {
    {"Tipsdixia2Panel", {way::to("TipsdixiaPanel"), way::tap("Button_go")}},
    {"TortoiseLeftTipsMainPanel", {way::to("TipsTortoiseIslandPanel"), way::tap("Button_go"), way::wait(1)}},
    {"wpprotectpanel", {way::drawer("万魔塔"), way::wait(1)}},
    {"PaodianRedBagPanel", {way::to("PaodianPanel"), way::tap("Button_YB_0"), way::drawer("泡点红包")}},
};

} // namespace
