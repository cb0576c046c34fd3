// Benefits of the sample guild: envelopes, totem, halos, bosses, its quest and the forbidden land.
#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/entry_rule.h"
#include "host/sample/guild.h"
#include "host/sample/victories.h"
#include "logic/guild/guild_halos.h"
#include "logic/guild/red_envelopes.h"
#include "logic/people/team_data.h"
#include "logic/world/scene_props.h"
#include "value/text.h"

namespace {

using GuildData::getGuildProp, GuildData::Number;

// Handles the guild benefits a client can ask for; a handler checks its conditions with require
// before it pays or changes state. The envelopes live in the store's "red_envelop" module, where
// handing out, grabbing and the drawer's sample envelope share the same two kinds of tables. The
// boss instances share one bit mask, which opening extends and entering tests. The forbidden land
// is a chain of map setups: the fight on a floor ends by entering the next map, and the last floor
// owes a reward that the player claims on leaving.
enum Refusals {
    TooPoor = 906,
    HallTooLow = 952,
    NotOpened = 955,
    ShareTooSmall = 966,
    NoShares = 967,
    TooManyShares = 968,
    NoEnvelope = 971,
    GuildTooLow = 14002
};

// Envelopes

void addEnvelope(const std::string& sender, Number gold, Number shares) {
    // Ids count from 1 and follow the length of the send list. The second envelope gets id 2 and
    // keeps its shares in the table "envelop2".
    const std::size_t id = gdvorlen::get_sub_size("red_envelop", "send_list") + 1;
    gdvorlen::set_sub_data("red_envelop", "send_list", id, "sender", sender);
    // The first share also takes the remainder, so the shares add up to exactly the gold paid: 100
    // in 3 shares becomes 34, 33 and 33. With no shares the loop body, and so the division, is not
    // reached.
    for (Number share = 1; share <= shares; ++share)
        gdvorlen::set_sub_data("red_envelop", format("envelop%d", id), share, "recieve_gold",
                               gold / shares + (share == 1 ? gold % shares : 0));
}

// Gives the first share that has no taker yet to the player and returns its gold. Nothing is
// written back afterwards, so the code relies on `share` referring to the stored row.
Number takeShare(Number envelope, Number pid, const std::string& name) {
    const Value shares = gdvorlen::get_data("red_envelop", format("envelop%d", envelope));
    for (Value share : shares.list()) {
        if (share["recieve_pid"]) continue;
        share.set("recieve_pid", pid);
        share.set("receiver", name);
        share.set("recieve_time", CommonFunc::getWorldTime());
        return share["recieve_gold"].num();
    }
    // When all shares have takers the result is 0, which the caller passes on as a reward of 0
    // ingots.
    return 0;
}

// Leaving the sample without a guild drops the send list together with the shares, so the next
// envelope starts again at id 1.
const InSituation withoutEnvelopes(Situation::NoGuild, [](Host&) { gdvorlen::clear_module("red_envelop"); });

// Plays another member's envelope: one share of 34 is already gone, and two of 33 are left for the
// role to grab.
void receiveEnvelope(Host&) {
    addEnvelope("沧海一粟", 100, 3);
    // Right after the addition, the length of the send list is the id of the new envelope.
    takeShare(Number(gdvorlen::get_sub_size("red_envelop", "send_list")), 100860009, "听雪");
    msgChange("HandleMessageUpdateHongBaoNotify");
}

const ServerRule handsOut(Network::MsgHandoutHongBaoRequest, "HandleMessageHandoutHongBaoResponse",
                          [](const Request& request) {
                              // The request carries the gold in x and the number of shares in y.
                              // At least one share keeps the division in addEnvelope defined, and
                              // x >= y gives each share at least 1 gold.
                              require(request.y >= 1, NoShares);
                              require(request.y <= GuildData::getGuildMemberCnt(), TooManyShares);
                              require(request.x >= request.y, ShareTooSmall);
                              // Payment comes before the envelope is stored, so a refused payment
                              // leaves no envelope behind.
                              pay(ingots, request.x);
                              addEnvelope(Host::current().role.name, request.x, request.y);
                              msgChange("HandleMessageUpdateHongBaoNotify");
                          });

const ServerRule
    grabs(Network::MsgGrabHongBaoRequest, "HandleMessageGrabHongBaoResponse", [](const Request& request) {
        // The count is used as a condition: an id that is not among the grabbable envelopes gives
        // 0 and is refused before a share is marked.
        require(std::ranges::count(grabbableEnvelopes(), request.x), NoEnvelope);
        giveReward({ingots, takeShare(request.x, Host::current().role.id, Host::current().role.name)});
        msgChange("HandleMessageUpdateSubHongBaoNotify");
    });

// Totem and halos

const FunctionRule raisesTotem(FuncProp::totem_upgrade, [](const Request& request) {
    // The totem properties follow one another and x counts from 1, so x = 3 is the property two
    // places after attr_totem_atk_min_level.
    const int property = EntityProp::attr_totem_atk_min_level + static_cast<int>(request.x) - 1;
    // The table is read at the level after the current one; if it has no such row, the totem is at
    // its top.
    const Value next = gdTotem[request.x][HeroData::getProp(property) + 1];
    require(bool(next), Refused::TopLevel);
    require(getGuildProp(GuildProp::guild_level) >= next["reqGuildLvl"].num(), GuildTooLow);
    // Contribution may refuse to drop below 0, so it must be taken before the level rises.
    addContribution(-next["cost"].num());
    addProp(property);
});

// The same order as for the totem: top level, then the guild's hall, then the contribution, and
// the new level last.
const FunctionRule raisesHalo(FuncProp::HHGH_UpLevel, [](const Request& request) {
    const Halo halo{static_cast<int>(request.x)};
    require(!halo.isAtTop(), Refused::TopLevel);
    require(!halo.waitsForHall(), HallTooLow);
    addContribution(-halo.cost());
    setProp(halo.property(), halo.level() + 1, 1);
});

// Bosses

Run<Number> openInstances{Until::RoleReleased};

// Instance x occupies bit x - 1 of the mask, so with instances 1 and 3 open the client receives 5.
void tellInstances(const Request&) {
    notifyFunction(FuncProp::GetGuildBossInstanceInfo, *openInstances, *openInstances);
}

// Opens a boss instance at the guild's expense, not the role's. The remaining money is worked out
// first but used only once the row is known to exist and the instance is still closed.
void openInstance(const Request& request) {
    requireGuildLeader();
    const Number left = getGuildProp(GuildProp::guild_money) - gdBossInstance[request.x]["consume"].num();
    require(gdBossInstance[request.x] && !isClaimed(*openInstances, int(request.x)), Refused::NoTimesLeft);
    require(left >= 0, TooPoor);
    GuildData::setGuildProp(GuildProp::guild_money, left);
    *openInstances |= Number{1} << (request.x - 1);
    // The client gets the new mask in the same form as when it asks for it.
    tellInstances(request);
}

void enterInstance(const Request& request) {
    // Entry depends on the mask alone, which lasts until the role is released; the money was
    // settled when the instance was opened.
    require(isClaimed(*openInstances, int(request.x)), NotOpened);
    entryTo({.map = static_cast<int>(gdBossInstance[request.x]["mapid"].num())})(request);
}

const FunctionRule bosses[] = {{FuncProp::GetGuildBossInstanceInfo, tellInstances},
                               {FuncProp::OpenGuildBossInstance, openInstance},
                               {FuncProp::EnterGuildBossInstance, enterInstance}};

// The forbidden land: the team moves from floor to floor by itself and beats the boss on the last one.

constexpr int firstFloor = 1147, lastFloor = 1150, secondsAFloor = 10, secondsInAll = 900;

// The team's size is read when the reward is paid. A bonus of 20 turns a base count of 55 into 55
// * 120 / 100 = 66; fractions are dropped.
void winLand() {
    const Reward base = rewardOf(gdMaps[lastFloor]["crossreward"][1]);
    const std::int64_t percent = 100 + gdHHFBRewardAdd[g_team_data_size()].num();
    win({.event = EID::hhjd, .map = lastFloor}, {{base.item, base.count * percent / 100}});
}

MapSetup floorOfLand(int map) {
    // The floors share one clock. The time spent on earlier floors is taken off in advance: 900
    // seconds on 1147, then 890, 880 and 870 on 1150.
    const int seconds = secondsInAll - (map - firstFloor) * secondsAFloor;
    const auto entered = [=] {
        // The visit is counted on the first floor alone, so walking through four maps uses one
        // entry.
        if (map == firstFloor) addCounter({EID::hhjd});
        setSceneProp(SceneProp::guild_team_person_cnt, g_team_data_size());
        // The last floor has no next map and therefore gets no time of departure.
        if (map < lastFloor)
            setSceneProp(SceneProp::guild_team_teleport_time, CommonFunc::getWorldTime() + secondsAFloor);
        // Entering map + 1 runs that floor's own `entered`, which is how the chain goes on without
        // further requests.
        fight(secondsAFloor, [=](int) {
            if (map < lastFloor) return Host::current().enterMap(map + 1);
            // Ten seconds of fighting are over, so the last floor shows 870 - 10 = 860.
            cb_set_scene_prop(SceneProp::scene_time_remain, seconds - secondsAFloor);
            // The reward is owed before the killed boss is reported, so a claim sent in answer to
            // the report already finds it.
            owe(winLand);
            setSceneProp(SceneProp::kill_boss_cnt, 1);
        });
    };
    return {map, 0, seconds, {{SceneProp::scene_time_remain, seconds}}, {"GuildJdLfPanel"}, entered};
}
// These must cover firstFloor to lastFloor without a gap, since the team advances by adding 1 to
// the map's id.
const MapRule floors[] = {floorOfLand(1147), floorOfLand(1148), floorOfLand(1149), floorOfLand(1150)};

const FunctionRule rewards(FuncProp::guild_team_get_reward, [](const Request&) {
    require(isOwed(), Refused::NothingToClaim);
    leaveInstance();
});

// The quest's state is set before the panel opens, so that the panel can show it as finished.
void finishQuest(Host&) {
    setQuest(QuestProp::line_Guild, {7301, QuestProp::state_Finished, 10}, 0);
    openScreen("GuildTaskPanel");
}

const DrawerRow rows[] = {
    {"行会", "收到行会红包", receiveEnvelope},
    {"行会", "行会光环", way::open("GuildBuildingGuangHuan")},
    {"行会", "行会BOSS", way::open("GuildBuildingBossInstance"), "GuildBuildingBossInstance"},
    {"行会", "行会任务", finishQuest, "GuildTaskPanel"},
};

const PagesOf envelopes{"GuildPanel", "GuildRedbagPanel", {receiveEnvelope}};
// A way may start from another one: the tips first follow the way to the halos and then tap an
// item there.
const Way ways[] = {
    {"GuildBuildingGuangHuan", {way::drawer("行会光环"), way::wait(0.5)}},
    {"GuildBuildingGuangHuanTips", {way::to("GuildBuildingGuangHuan"), way::tap("Button_ItemBkg")}},
    {"GuildJdLfPanel",
     {way::to("GuildJDteamPanel"), way::tap("Button_enter"), way::tap("Button_QD"), way::wait(1)}},
};

} // namespace
