#include "logic/guild/guild_marks.h"

#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

#include <algorithm>

using namespace EntityProp;

namespace {

bool hasShareForPlayer(const Key& packet) {
    const Value shares = gdvorlen::get_data("red_envelop", "envelop" + packet.text());
    const std::string player = GameData::getRoleName();
    bool hasOneLeft = false;
    for (const Key& share : shares.keys()) {
        if (shares[share]["receiver"].isText(player)) return false;
        hasOneLeft |= shares[share]["recieve_pid"].num() <= 0;
    }
    return hasOneLeft;
}

} // namespace

bool g_getvalue_isGuildRedbag() {
    return std::ranges::any_of(gdvorlen::get_sub_id_table("red_envelop", "send_list"), hasShareForPlayer);
}

bool g_getvalue_isGuildTuteng() {
    if (!GuildData::hasGuild()) return false;
    for (int property = attr_totem_atk_min_level; property <= attr_totem_mp_level; ++property) {
        const Value totem = gdTotem[property - attr_totem_atk_min_level + 1];
        const std::int64_t level = HeroData::getProp(property);
        const Value next = totem[level + 1];
        if (level < totem["maxLevel"].num() &&
            HeroData::getProp(attr_guild_contribution) >= next["cost"].num() &&
            GuildData::getGuildProp(GuildProp::guild_level) >= next["reqGuildLvl"].num())
            return true;
    }
    return false;
}
