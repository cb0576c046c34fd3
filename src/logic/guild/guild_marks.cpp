/*
 * Decides whether the guild's red points are lit, by asking for grabbable envelopes and by testing
 * each totem against the player's level, contribution and guild level.
 */
#include "logic/guild/guild_marks.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/guild/red_envelopes.h"
#include "logic/role/hero_data.h"

using namespace EntityProp;

bool g_getvalue_isGuildRedbag() { return !grabbableEnvelopes().empty(); }

bool g_getvalue_isGuildTuteng() {
    if (!GuildData::hasGuild()) return false;
    for (int property = attr_totem_atk_min_level; property <= attr_totem_mp_level; ++property) {
        // Relies on the totem properties being consecutive: the first one belongs to row 1 of the
        // table.
        const Value totem = gdTotem[property - attr_totem_atk_min_level + 1];
        const std::int64_t level = HeroData::getProp(property);
        const Value next = totem[level + 1];
        // The maximum is tested first, because at the top level `next` may be no real row and its
        // costs would mean nothing.
        if (level < totem["maxLevel"].num() &&
            HeroData::getProp(attr_guild_contribution) >= next["cost"].num() &&
            GuildData::getGuildProp(GuildProp::guild_level) >= next["reqGuildLvl"].num())
            return true;
    }
    return false;
}
