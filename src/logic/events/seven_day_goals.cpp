/*
 * Builds the goal lists and the activity chests as reward tracks and tells whether one of them has
 * something to claim. goals() joins a list of gdQRMBData with its claim flags and measures, and
 * RewardTrack does the comparing. The measures are stored as functions, so the player's properties
 * are read when rows are asked for, not while the tracks are constructed.
 */
#include "logic/events/seven_day_goals.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/events/open_server_events.h"
#include "logic/items/piece_levels.h"
#include "logic/role/hero_data.h"

#include <algorithm>

using namespace EntityProp;

namespace {

// The first goals of a list can measure something different from the rest.
struct FirstGoals {
    // Entries must be in ascending order of this number, as the first one that covers a goal is
    // taken.
    int last; // the last goal that uses this measure
    Measure has;
};
// A goal that requires 0 stays unreached too, so goals after the last FirstGoals entry can't be
// claimed.
std::int64_t outOfReach() { return -1; }

RewardTrack goals(int list, int claimed, Measure has, std::vector<FirstGoals> first = {}) {
    RewardTrack track{
        .list = [list] { return gdQRMBData[list]; },
        .needs = field("reqNum"),
        .has = has,
        .claimed = heroProp(claimed),
    };
    if (first.empty()) return track;
    // In list 2, goal 4 uses the first entry and goal 5 the second, since 5 is above 4 but not
    // above 9. A goal 10 would fall back to `has`, there outOfReach.
    track.hasForRow = [has, first = std::move(first)](const RewardRow& goal) {
        const auto source =
            std::ranges::find_if(first, [&](const auto& each) { return goal.number <= each.last; });
        return source == first.end() ? has() : source->has();
    };
    return track;
}

std::int64_t heroLevel() { return g_user_hero_get_by_num(1)->lvl; }
std::int64_t heroAptitude() { return g_user_hero_get_by_num(1)->exdata[attr_hero_apt_lvl]; }
// Makes one number that compares the level first: level 3 with star 5 gives 30005, less than 40000
// for level 4. This needs stars below 10000, and the goals' reqNum must have the same form.
std::int64_t medal() {
    return HeroData::getProp(attr_achievement_medal_level) * 10000 +
           HeroData::getProp(attr_achievement_medal_star);
}

// The order must match the first argument of goals(), because lists are looked up by position:
// list 1 is at index 0.
const std::vector<RewardTrack> lists = {
    goals(1, attr_qrmb_hybp_hasget, outOfReach,
          {{1, heroProp(attr_qrmb_guild_data)},
           {2, heroProp(attr_qrmb_friend_data)},
           {3, heroProp(attr_qrmb_merge_equip_data)},
           {4, heroProp(attr_qrmb_yabiao_data)},
           {5, heroProp(attr_qrmb_wxlgd_data)},
           {6, heroProp(attr_qrmb_qmwk_data)},
           {7, heroProp(attr_qrmb_gwgc_data)},
           {8, heroProp(attr_qrmb_sjbs_data)},
           {9, heroProp(attr_qrmb_cmrw_data)}}),
    goals(2, attr_qrmb_sgbp_hasget, outOfReach,
          {{4, heroProp(attr_qrmb_normal_monster_data)}, {9, heroProp(attr_qrmb_elite_monster_data)}}),
    goals(3, attr_qrmb_bsbp_hasget, outOfReach, {{5, heroProp(attr_qrmb_boss_data)}}),
    goals(4, attr_qrmb_bwbp_hasget, outOfReach,
          {{3, heroProp(attr_treasure_lv_bloodjade)},
           {6, heroProp(attr_treasure_lv_shield)},
           {9, heroProp(attr_treasure_lv_dragonsoul)}}),
    goals(5, attr_qrmb_xbbp_hasget, outOfReach, {{8, heroProp(attr_qrmb_treasure_data)}}),
    goals(6, attr_qrmb_sjbp_hasget, medal, {{4, heroProp(attr_wing_level)}}),
    goals(7, attr_qrmb_zhbp_hasget, heroLevel),
    goals(8, attr_qrmb_zlbp_hasget, outOfReach, {{7, heroProp(attr_combat_data_num)}}),
    goals(9, attr_qrmb_zhzz_hasget, heroAptitude),
    goals(10, attr_qrmb_tgbp_hasget, dominateRoadStars),
    goals(11, attr_qrmb_zbbp_hasget, [] { return std::ranges::min(soulLevels()); },
          {{3, [] { return std::ranges::min(enhanceLevels()); }}}),
    goals(12, attr_qrmb_zbqh_hasget, [] { return std::ranges::max(soulLevels()); },
          {{3, [] { return std::ranges::max(enhanceLevels()); }}}),
    goals(13, attr_qrmb_wxbp_hasget, outOfReach,
          {{1, heroProp(attr_five_wood_lvl)},
           {2, heroProp(attr_five_water_lvl)},
           {3, heroProp(attr_five_fire_lvl)},
           {4, heroProp(attr_five_earth_lvl)},
           {5, heroProp(attr_five_metal_lvl)}}),
    goals(14, attr_qrmb_djbp_hasget, HeroData::getLevel),
    goals(15, attr_qrmb_zsbp_hasget, outOfReach, {{5, heroProp(attr_reborn)}}),
};

} // namespace

// Throws std::out_of_range for a number outside 1 to 15.
const RewardTrack& sevenDayGoals(int list) { return lists.at(list - 1); }

const RewardTrack activityChests{
    .list = [] { return gdQRMBActive.value(); },
    .needs = field("active"),
    .has = heroProp(attr_qrmb_active_value),
    .claimed = heroProp(attr_qrmb_active_hasget),
    .maxRows = 5,
};

bool g_is_qrmbicon_need_shine(int day) {
    if (day < 1 || day > 5) return false;
    // Day n has the lists 3n-2 to 3n, each at an index one lower: day 5 reads 12 to 14. The range
    // check above is needed because operator[] has none.
    return lists[3 * day - 3].hasReward() || lists[3 * day - 2].hasReward() || lists[3 * day - 1].hasReward();
}

bool g_is_qrmbicon_need_shine_activecount() { return activityChests.hasReward(); }
