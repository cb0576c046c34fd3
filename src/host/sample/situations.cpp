// How the situations change the role itself and its server. Other areas register their own changes.
#include "core/enums.h"
#include "core/seconds.h"
#include "host/desk/situation.h"
#include "host/sample/guild.h"
#include "host/sample/server.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/store.h"

namespace {

using namespace EntityProp;

// The server is in its second month and has just been merged for the first time.
const InSituation merged(Situation::MergedServer, [](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    gdvorlen::set_data("activity", "world_begin_time", now - 40 * Seconds::day);
    setWorldData(WorldProp::prop_world_merge_time, now);
    setWorldData(WorldProp::prop_world_merge_cnt, 1);
});

const InSituation noGuild(Situation::NoGuild, [](Host&) {
    quitGuild();
    for (const int property : {attr_guild_id, attr_guild_post, attr_guild_contribution}) setProp(property, 0);
    GuildData::clear();
});

const InSituation newRole(Situation::NewRole, [](Host& host) {
    leaveCity();
    quitGuild();
    host.beginNewRole();
});

} // namespace
