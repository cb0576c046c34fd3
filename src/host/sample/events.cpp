// A server on its fourth day, and how far the sample role has come in its events.
#include "core/enums.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/host.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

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
                              {attr_guild_id, 20001},
                              {openserver_lxcz_reward_status, 2},
                              {attr_archive_lvl_begin + 2, 2},
                              {attr_archive_lvl_begin + 3, 1}};
    for (const auto& [property, value] : own) HeroData::setProp(property, value);
    gdvorlen::set_data("guild", "guild_prop_" + std::to_string(GuildProp::guild_level), 2);

    struct Counter {
        int event;
        const char* key;
        int value;
    };
    constexpr Counter counters[] = {{EID::lxcz, "ex_data_x", 2},
                                    {EID::lxcz, "ex_data_z", 1},
                                    {EID::dbcz, "ex_data_x", 1},
                                    {EID::richtz, "ex_data_x", 1},
                                    {MapID::zzzl1, "ex_data_y", 3}};
    for (const Counter& each : counters)
        gdvorlen::set_sub_data("activity", "ex_data_list", each.event, each.key, each.value);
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
