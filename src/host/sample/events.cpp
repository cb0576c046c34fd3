// A server on its fourth day, how far the sample role has come in its events, and their claims.
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/events/open_server_events.h"
#include "logic/runtime/store.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using namespace WorldProp;

const SampleData youngServer([](Host& host) {
    constexpr std::int64_t hour = 3600, day = 24 * hour;
    gdvorlen::set_data("activity", "world_begin_time",
                       static_cast<std::int64_t>(host.worldTime) - 3 * day + 10 * hour);

    constexpr int handedOut[][2] = {{prop_os_fight_lvl_1, 1000},   {prop_os_fight_lvl_1 + 1, 412},
                                    {prop_os_fight_lvl_1 + 2, 37}, {prop_os_fight_hero_lvl_1, 96},
                                    {prop_ns_fight_wing_1, 300},   {prop_ns_fight_gjjj_1, 12},
                                    {tjjj_reward_begin, 88},       {prop_world_vip_cnt, 63}};
    for (const auto& [property, count] : handedOut) setWorldData(property, count);
});

const SampleData ownEvents([](Host&) {
    constexpr int own[][2] = {{attr_wing_level, 2},
                              {attr_os_fight_wing_hasget, 1},
                              {attr_treasure_lv_guanzhi, 2},
                              {attr_os_fight_recharge_cnt, 680},
                              {attr_os_fight_recharge_hasget, 1},
                              {attr_gold_used, 150},
                              {openserver_lxcz_reward_status, 2},
                              {attr_archive_lvl_begin + 2, 2},
                              {attr_archive_lvl_begin + 3, 1}};
    for (const auto& [property, value] : own) setProp(property, value);
    setCounter({EID::lxcz}, 2);
    setCounter({EID::lxcz, 'z'}, 1);
    setCounter({EID::dbcz}, 1);
    setCounter({EID::richtz}, 1);
    setCounter({MapID::zzzl1, 'y'}, 3);
});

struct Claims {
    int kind;
    const RewardTrack& rewards;
    int claimed; // the property that marks the rows
};
const Claims openServerClaims[] = {
    {2, levelRace, attr_os_fight_lvl_hasget},          {3, heroLevelRace, attr_os_fight_hero_lvl_hasget},
    {4, wingRace, attr_os_fight_wing_hasget},          {6, officialRanks, attr_os_fight_gjjj_hasget},
    {7, dragonHeartRanks, attr_os_fight_lxjj_hasget},  {8, gemLevels, attr_os_fight_hsjj_hasget},
    {9, totalRecharge, attr_os_fight_recharge_hasget}, {10, dominateRoadRace, attr_os_fight_tgjj_hasget},
};

const FunctionRule openServer(FuncProp::OpenServerActivityNew, [](const Request& asked) {
    const auto claims = std::ranges::find(openServerClaims, asked.x, &Claims::kind);
    require(claims != std::end(openServerClaims), Refused::NothingToClaim);
    claimRow(claims->rewards, asked.y, claims->claimed);
});

const FunctionRule guild(FuncProp::hhjj_get_reward, [](const Request& asked) {
    claimRow(guildRace, asked.x, Counter{EID::guild_compete});
});

const PagesOf sides[] = {
    {"OpenServerPanel1", "OpenServerPanel OpenRechargePanel"},
    {"OpenServerkhPanel", "OpenqmthPanel"},
    {"OS_meiriPanel", "OpenSeverTHPanel"},
    {"OS_yiyuanPanel", "OpenSeverZKPanel"},
    {"PoolingServerPanel", "MergeServerPanel MergeRechargePanel"},
    {"OpenServerPanel", "OS_tianguanPanel"},
    {"OpenRechargePanel", "OS_mylevelPanel OS_wingPanel OS_herolevelPanel OS_hanghuiPanel"}};
const Way merged{"PoolingServerPanel", {way::in(Situation::MergedServer), way::open("PoolingServerPanel")}};

const Way carnival{"OpenServerkhPanel",
                   {way::in(Situation::MergedServer), way::open("OpenServerkhPanel", 2)}};

// No column lists these pages: they are shown in the place of another one.
Step inColumn(const char* page) {
    return [page](Host& host) {
        Screen& other = reach(host, "OS_mylevelPanel");
        if (Screen* shown = addScene(*other.parent(), page)) shown->setPosition(other.position());
        other.close();
    };
}
const Way unlisted[] = {{"OS_gjjjPanel", {inColumn("OS_gjjjPanel")}},
                        {"OS_lxjjPanel", {inColumn("OS_lxjjPanel")}},
                        {"OS_hsjjPanel", {inColumn("OS_hsjjPanel")}},
                        {"OS_ljczPanel", {inColumn("OS_ljczPanel")}}};

} // namespace
