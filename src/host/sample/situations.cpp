// How the situations change the role itself and its server. Other areas register their own changes.
#include "core/enums.h"
#include "core/seconds.h"
#include "host/desk/situation.h"
#include "host/sample/daily_activities.h"
#include "host/sample/guild.h"
#include "host/sample/server.h"
#include "logic/companions/user_pet.h"
#include "logic/guild/guild_data.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"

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

// Clears everything that the client knows about the sample role.
const InSituation newRole(Situation::NewRole, [](Host& host) {
    const Host::Role newcomer{};
    host.enterMap(newcomer.map, newcomer.cell); // also ends what the sample role was doing
    way::in(Situation::NoGuild)(host);
    way::in(Situation::NoCompanion)(host);
    HeroData::clear();
    gdvorlen::clear_sub_all("activity", "ex_data_list"); // the counters of events
    gdvorlen::clear_module("mail");
    gdUserItem.clear();
    g_user_pet_clear();
    g_SomeData_CLear(); // the role's looks

    Host::Role& role = host.role;
    role.looks = {};
    role.friends.clear();
    role.combat = {};
    HeroData::setPID(role.id);
    HeroData::setJob(role.job);
    HeroData::setGender(role.gender);
    setProps(
        {{attr_bagslot, 90},
         {attr_bagslot_unlock_time, gdUnlockBagSlotData[1]["unlocktime"].num()},
         {attr_physical_power, 100},
         {attr_player_first_lib, 1}}); // the figures of a guided first run would differ from the real ones
    setCounter({EID::gfmrqd, 'u'}, 1); // the first day of the sign-in calendar
    setCounter({EID::gfmrdllb1}, 1);   // the first of the seven days of logging in
    setCounter({EID::gfmrdllb1, 'z'}, 1);
    completeTask(Task::Login);
    setLevel(1);
    redrawBags();
});

} // namespace
