/*
 * Tells whether a growth reward of the open-server event is waiting to be claimed. A table gives
 * each track the player property with its level, the table that turns this level into a rank, and
 * the counter whose x holds the claims. The check of one track holds these against the tiers in
 * gdOpenServerData, and the combined check asks it track by track while checkServerBegin7(13)
 * holds.
 */
#include "logic/growth_checks.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/event_counter.h"
#include "logic/hero_data.h"
#include "logic/server_days.h"

#include <algorithm>

namespace {

struct GrowthTrack {
    int level;                 // a property of the player
    const GameTable* treasure; // whose rank at that level counts; none when the level itself does
    int event;                 // counts the claimed rewards
};
constexpr GrowthTrack tracks[] = {
    {EntityProp::attr_treasure_lv_shield, &gdShield, 10679},
    {EntityProp::attr_treasure_lv_bloodjade, &gdBloodJade, 10680},
    {EntityProp::attr_treasure_lv_dragonsoul, &gdDragonSoul, 10681},
    {EntityProp::attr_achievement_medal_level, nullptr, 10682},
    {EntityProp::attr_wing_level, nullptr, 10683},
};

} // namespace

bool g_function_tjhk_lingqu_OsActivity(int track) {
    if (track < 1 || track > 5) return false;
    // Tracks count from 1 but the array from 0, so the range check has to come before this.
    const GrowthTrack& growth = tracks[track - 1];
    const std::int64_t level = HeroData::getProp(growth.level);
    const std::int64_t reached = growth.treasure ? (*growth.treasure)[level]["rank"].num() : level;
    const std::int64_t claimed = eventCounter(growth.event).x;
    // A tier's number is both the rank or level it needs and its place in the claims. With 3
    // reached and tiers 1, 2 and 5, tier 5 can't count yet, and one unclaimed tier of the other
    // two is enough.
    return std::ranges::any_of(gdOpenServerData["tjhk"][track].keys(), [=](const Key& tier) {
        return tier.number() <= reached && !isClaimed(claimed, static_cast<int>(tier.number()));
    });
}

bool g_function_tjhk_lingqu_OsActivity_all() {
    return checkServerBegin7(13) &&
           (g_function_tjhk_lingqu_OsActivity(1) || g_function_tjhk_lingqu_OsActivity(2) ||
            g_function_tjhk_lingqu_OsActivity(3) || g_function_tjhk_lingqu_OsActivity(4));
}
