// The sample role's daily activities: what is running, the activity points and their chests, and the
// notifications of single activities.
#include "host/sample/daily_activities.h"

#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/growth.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/notices/func_dialogs.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"

namespace {

// Keeps the role's daily tasks and pays out the chests for activity points. A counter has two
// halves: for a task, x is the progress and y marks it as done, while for points, x is the sum and
// y records the claimed chests. Tasks end in completeTask, whether they are counted up, bought or
// completed at login, and this feeds both the daily and the total points. The chests of both kinds
// are checked and paid in open.
constexpr Counter points{EID::gfmrhyd}, dailyClaims{EID::gfmrhyd, 'y'};
constexpr Counter totalPoints{EID::ljhyd}, totalClaims{EID::ljhyd, 'y'};

const SampleData today([](Host&) {
    for (const int running : {1037, 1191, 10100, EID::jzsl, EID::swd})
        gdvorlen::set_data("activity", "event_state_" + std::to_string(running), 1);
    setCounter({Task::Login}, 1);
    setCounter({Task::Login, 'y'}, 1);
    setCounter({Task::Materials}, 1);
    setCounter({Task::Donation}, 1200);
    setCounter({EID::jyfb}, 1);
    setCounter(points, 45);
    setCounter(dailyClaims, 1);
    setCounter(totalPoints, 620);
});

const RoleData online([](Host& host) {
    completeTask(Task::Login);
    host.later(30 * Seconds::minute, [] { countTask(Task::Online); });
});

bool isDone(int task) { return eventCounter(task).y == 1; }

void open(const PointChest& chest, std::int64_t number, Counter claims) {
    // The claims and the points are two halves of one event, so claims.event also leads to the
    // points. A chest without rewards is refused as well.
    require(!chest.rewards.empty() && eventCounter(claims.event).x >= chest.needed, Refused::NothingToClaim);
    // The claim is recorded before the rewards are given.
    claimTier(claims, number);
    giveRewards(chest.rewards);
}

void openTotalChest(const Request& request) {
    const std::vector<PointChest> chests = totalChests();
    // Chests count from 1: with three of them, 1 to 3 are accepted and 0 and 4 refused, which
    // keeps the index x - 1 below within the list.
    require(request.x >= 1 && request.x <= std::ssize(chests), Refused::NothingToClaim);
    open(chests[request.x - 1], request.x, totalClaims);
}

void finishTask(int task) {
    const Value row = gdEventData[task];
    // Refuses a task that brings no activity points or is already done, before any ingots are
    // paid.
    require(row["active"] && !isDone(task), Refused::NoTimesLeft);
    pay(ingots, row["price"].num());
    completeTask(task);
}

const FunctionRule chest(FuncProp::dailyReward, [](const Request& request) {
    // This function and the board read the same reward row in different ways, but they share
    // dailyClaims, so a claim through one also counts for the other.
    open(activeChest(gdEventDailyReward[request.x]), request.x, dailyClaims);
});

// request.y selects the action and request.x the task or chest. Any other y does nothing.
const FunctionRule board(pointsBoardFunction, [](const Request& request) {
    if (request.y == BoardRequest::FinishTask) finishTask(request.x);
    if (request.y == BoardRequest::DailyChest)
        open(pointChest(gdEventDailyReward[request.x]), request.x, dailyClaims);
    if (request.y == BoardRequest::TotalChest) openTotalChest(request);
});

const TransferRule toEnemies(90, 7);

void announceRedPacket(Host& host) {
    // Packs two values of 1 into the upper and lower 32 bits, which makes 4294967297. The cast
    // must come before the shift, because 32 places are too many for an int.
    constexpr std::int64_t maleWarrior = std::int64_t{1} << 32 | 1;
    notifyFunction(FuncProp::pd_red_begin, maleWarrior, static_cast<std::int64_t>(host.worldTime), 88,
                   "风清扬");
}

void barTowerFloor(Host&) {
    setCounter({EID::yctt, 'y'}, 3);
    g_func_pop_panel(FuncProp::yctt_not_enough_level);
}

const DrawerRow rows[] = {
    {"日常活动", "每日必做", way::open("EveryDayActivePanel"), "EveryDayActivePanel"},
    {"日常活动", "活动开启提示 开/关", way::toggle("HdOpenTips", {EID::jqld}), "HdOpenTips"},
    {"日常活动", "泡点界面 开/关", way::toggle("ActivityPaodianPanel"), "ActivityPaodianPanel"},
    {"日常活动", "泡点红包", announceRedPacket},
    {"日常活动", "勇闯天梯等级不足", barTowerFloor},
    {"日常活动", "开启宝箱", way::open("Actcbgprogresspanel", 2601), "Actcbgprogresspanel"},
};

constexpr int emptyHall = 4;
const Way ways[] = {
    {"ActivityMainPanel RichangPanel", {way::tap("Button_Activity2")}},
    {"ActiveDegreePanel", {way::tap("Button_Activity4")}},
    {"AllActivitySmallPanel", {way::sample("AllActivitySmallPanel", {2, 4})}},
    {"ActivityOpenDescPanel", {way::sample("ActivityOpenDescPanel", {EID::jqld})}},
    {"HuodongPanel",
     {way::open("ActivityMainPanel", emptyHall),
      [](Host& host) { addScene(requireOpen(host, "ActivityMainPanel"), "HuodongPanel"); }}},
};

} // namespace

// Fills the progress up to the full number and gives points and honour. It does not ask whether
// the task is already done, so a second call would pay again; countTask and finishTask check that
// first.
void completeTask(int task) {
    const Value row = gdEventData[task];
    setCounter({task}, row["times"].num());
    setCounter({task, 'y'}, 1);
    addCounter(points, row["active"].num());
    addCounter(totalPoints, row["active"].num());
    giveHonour(row["honour"].num());
}

void countTask(int task, std::int64_t times) {
    // Tests a range of task numbers, so the tasks between these two must stay next to each other.
    // They do not count for a role without a rebirth.
    const bool isForReborn = task >= Task::GuildActivity && task <= Task::CartRobbery;
    if (isDone(task) || (isForReborn && roleRebirths() == 0)) return;
    // A task that needs 3 and stands at 2 is completed by one more. A larger step ends at 3 too,
    // since completeTask sets the progress instead of adding to it.
    if (eventCounter(task).x + times >= gdEventData[task]["times"].num()) return completeTask(task);
    addCounter({task}, times);
}
