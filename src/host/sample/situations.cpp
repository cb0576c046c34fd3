// What the situations change of the role itself and its server. Areas add theirs beside their own data.
#include "core/enums.h"
#include "core/seconds.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/store.h"

namespace {

using namespace EntityProp;

// It was merged for the first time this morning, in its second month.
const InSituation merged(Situation::MergedServer, [](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    gdvorlen::set_data("activity", "world_begin_time", now - 40 * Seconds::day);
    setWorldData(WorldProp::prop_world_merge_time, now);
    setWorldData(WorldProp::prop_world_merge_cnt, 1);
});

const InSituation noGuild(Situation::NoGuild, [](Host&) {
    for (const int property : {attr_guild_id, attr_guild_post, attr_guild_contribution}) setProp(property, 0);
    GuildData::clear();
});

const InSituation newRole(Situation::NewRole, [](Host& host) {
    setLevel(1);
    for (const int property : {attr_money, attr_nobind_money, attr_gold, attr_coupon, attr_vip_level,
                               attr_reborn, attr_wing_level, attr_neigong_lvl, attr_neigong_exp})
        setProp(property, 0);
    way::in(Situation::NoGuild)(host);
    way::in(Situation::NoCompanion)(host);
});

} // namespace
