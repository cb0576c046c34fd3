/*
 * Derives facts about the city from world properties: who holds it, whether the player is its
 * master and for how many days it has been held. The name, the master check and the day count all
 * depend on `holdingGuildId`, while the siege text needs only the stored world time. Nothing is
 * cached.
 */
#include "logic/guild/city_war.h"

#include "logic/events/city_war_date.h"
#include "logic/events/server_days.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/text/time_text.h"
#include "value/text.h"

using namespace WorldProp;

std::int64_t holdingGuildId() { return getWorldDataX(city_master_guild); }

std::optional<std::string> holdingGuild() {
    if (!holdingGuildId()) return {};
    // A name that hasn't arrived yet is treated differently from an empty one.
    const Value name = gdvorlen::get_sub_data("activity", format("world_string_prop_%d", city_master_guild),
                                              0, "world_prop");
    if (name.isNothing() || name == 0) return "无";
    if (name.text().empty()) return {};
    return name.text();
}

bool isCityMaster() {
    // Needs `hasGuild`, because without a guild the player's id could be 0 and match the 0 of an
    // unheld city.
    return GuildData::hasGuild() && GuildData::getMyGuildID() == holdingGuildId() &&
           GuildData::getMyGuildMasterID() == HeroData::getPID();
}

int daysCityHeld() {
    const std::int64_t seized = getWorldDataX(city_master_seize_time);
    if (seized <= 0 || holdingGuildId() <= 0) return 0;
    // Only weekdays are compared. Captured on a Saturday (6) and asked on a Monday (1), this gives
    // (1 - 6 + 7) % 7 + 1 = 3.
    return (localTime(storedWorldTime()).weekday - localTime(seized).weekday + 7) % 7 + 1;
}

std::string nextSiegeText() {
    constexpr const char* weekdays[] = {"周日", "周一", "周二", "周三", "周四", "周五", "周六"};
    const LocalTime date = localTime(nextCityWar(storedWorldTime()));
    return format("%d月%d日20:00-21:00(%s)", date.month, date.day, weekdays[date.weekday]);
}

void requestAllianceCount() { sendRequest(Message(Network::MsgGetGuildAllyCntRequest).int32(0)); }
