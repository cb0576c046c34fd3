/*
 * Turns requests, victories, kills and coins into progress on tasks, properties and counters.
 * Requests and victories are compared with constant tables whose rows name the tasks they serve,
 * so a new case usually needs just a new row. A victory over an elite or a boss also passes
 * through countKills, which other code can call directly for kills without a victory. The progress
 * itself is kept behind countTask, addProp and the counter functions; the tables here never
 * change.
 */
#include "host/sample/progress.h"

#include "host/sample/daily_activities.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/activity/boss_lists.h"
#include "logic/tables/id_sets.h"
#include "value/find_row.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using namespace FuncProp;

constexpr int monstersKilled = 10853, coinsGained = 10854; // achievements

// The complement of the empty set accepts every id, for requests whose first value doesn't matter.
constexpr IdSet any = !IdSet{}, mall{{1, 5}}, dominateRoad{{MapID::zzzl1, MapID::zzzl90}};

// A request that serves daily tasks, or a goal of the first days, which is a property.
struct Deed {
    std::uint32_t message;
    IdSet x; // the first value of the request: a function, an NPC, an event or a shop, for example
    std::vector<int> tasks;
    // With 0 the deed has no goal, and countRequest leaves the properties alone.
    int goal = 0;
};

constexpr std::uint32_t asksNpc = Network::MsgClickNPCFunctionScriptRequest,
                        enters = Network::MsgInstanceFunctionRequest,
                        calls = Network::MsgFuncDataOperatorRequest;

// Message and first value must both match. The search doesn't stop at the first match, so a
// request that fits two rows counts for both, and a task listed in both would count twice.
const Deed deeds[] = {
    {asksNpc, {24}, {Task::GuildActivity}}, // through the tunnel into the siege
    {asksNpc, {2002}, {Task::Peerless}},
    {asksNpc, {2003}, {Task::ChaosCorridor, Task::MoreChaosCorridor}},
    {asksNpc, {2004}, {Task::Brawl}},
    {asksNpc, {12102}, {Task::LordSlaying}},
    {enters, {EID::txdy}, {Task::FirstUnderHeaven}},
    {enters, {EID::swd}, {Task::GhoulHall}},
    {enters, {EID::cqsd}, {Task::SkyIsland}},
    {Network::MsgGetCrossInfoReq, any, {Task::SkyIsland}},
    {enters, dominateRoad, {Task::DominateRoad}},
    {enters, {EID::gcz, EID::bhmj}, {Task::GuildActivity}},
    {calls, {EnterGuildBossInstance, guild_team_enter_scene}, {Task::GuildActivity}},
    {calls, {GoToMYGD}, {Task::MayaPalace}},
    {calls, {GoToLZSD}, {Task::LordTemple}},
    {Network::MsgBuyItemInShopRequest, mall, {Task::Shopping}},
    {Network::MsgItemOperationRequestUpgrade, any, {Task::Composition}, attr_qrmb_merge_equip_data},
    {calls, {holyequip_compose}, {Task::Composition}, attr_qrmb_merge_equip_data},
    {Network::MsgItemOperationRequestMerge, any, {Task::Composition}},
    {Network::MsgUpgradeStoneRequest, any, {Task::Composition}},
    {calls,
     {BookMerge, material_merge, artifact_fragment_compose, stove_merge, upgrade_medal},
     {Task::Composition}},
};

// Tasks that a victory serves.
struct Feat {
    Activity activity;
    std::vector<int> tasks;
};
// A row with an event is compared by event alone; the NPC matters only in rows without one.
const Feat feats[] = {
    {{.npc = 2001}, {Task::TreasureTrial, Task::MoreTreasureTrials}},
    {{.event = EID::jzsl}, {Task::GoldenPigs, Task::MoreGoldenPigs}},
    {{.event = EID::qmjb}, {Task::CartRobbery}},
    {{.event = EID::szmg}, {Task::CrossMaze}},
    {{.npc = 11131}, {Task::TempleBoss}},
    {{.npc = 11134}, {Task::SkyTowerBoss}},
    {{.npc = 11136}, {Task::SkyTowerBoss}},
};

// By group of gdBossChallenge.
constexpr int bossTasks[] = {Task::PersonalBoss, Task::FieldBoss,      Task::TempleBoss,
                             Task::PavilionBoss, Task::DarkPalaceBoss, Task::SkyTowerBoss};

// Gives the first group, counted from 1, in which some boss lists the event, or 0 if there is
// none. The caller therefore subtracts 1 to index bossTasks, whose order must stay that of the
// groups.
int groupOfBoss(int event) {
    for (int group = 1; group <= std::ssize(bossTasks); ++group)
        for (const Value& boss : bossesOf({group}))
            if (std::ranges::count(boss["eventid"].list(), Value(event))) return group;
    return 0;
}

} // namespace

void countRequest(const Request& request) {
    for (const Deed& deed : deeds) {
        if (deed.message != request.message.id || !deed.x(request.x)) continue;
        for (const int task : deed.tasks) countTask(task);
        if (deed.goal) addProp(deed.goal);
    }
}

void countVictory(const Activity& activity) {
    for (const Feat& feat : feats)
        if (feat.activity.event ? feat.activity.event == activity.event : feat.activity.npc == activity.npc)
            for (const int task : feat.tasks) countTask(task);
    if (findRow(gdMaterialData, {{"evtid", activity.event}}).row)
        for (const int task : {Task::Materials, Task::MoreMaterials}) countTask(task);
    // Returning here keeps the victory from being counted a second time as a boss kill below.
    if (gdInfernalMonster[activity.event]) return countKills(Prey::Elite);
    const int group = groupOfBoss(activity.event);
    if (group) countTask(bossTasks[group - 1]);
    // A boss outside the groups serves no task from bossTasks but still counts as a kill. One that
    // meets both conditions counts once.
    if (group || isOverBoss(activity)) countKills(Prey::Boss);
}

void countKills(Prey prey, std::int64_t number) {
    // reachGoal passes the kills still lacking for a quest, which can be 0 if the count was
    // already full.
    if (number <= 0) return;
    addCounter({monstersKilled}, number);
    // The achievement above takes kills of all kinds, while exactly one of these three properties
    // grows.
    addProp(prey == Prey::Boss    ? attr_qrmb_boss_data
            : prey == Prey::Elite ? attr_qrmb_elite_monster_data
                                  : attr_qrmb_normal_monster_data,
            number);
    if (prey == Prey::Elite) countTask(Task::Elites, number);
}

// The achievement counts in units of 10,000 coins, and the rest separately.
void countCoins(std::int64_t amount) {
    constexpr int unit = 10000;
    // The field z keeps what is left below 10,000. With 7,000 left, a gain of 25,000 makes 32,000:
    // the achievement grows by 3, and z is set to 2,000.
    const std::int64_t rest = eventCounter(coinsGained).z + amount;
    if (rest >= unit) addCounter({coinsGained}, rest / unit);
    setCounter({coinsGained, 'z'}, rest % unit);
}
