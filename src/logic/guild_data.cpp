/*
 * Reads the player's guild id from the hero's properties and numbered guild properties from the
 * store, anew on each call.
 */
#include "logic/guild_data.h"

#include "core/enums.h"
#include "logic/hero_data.h"
#include "logic/store.h"

namespace GuildData {

std::int64_t getMyGuildID() { return HeroData::getProp(EntityProp::attr_guild_id); }
bool hasGuild() { return getMyGuildID() > 0; }
std::int64_t getGuildProp(int property) {
    return gdvorlen::get_data("guild", "guild_prop_" + std::to_string(property)).num();
}

} // namespace GuildData
