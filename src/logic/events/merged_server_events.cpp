/*
 * Sets up the reward tracks that run after a merge of servers and collects their red points in
 * mergedServerMarks. The races share one builder and differ in their rows, their measure and the
 * properties for claims and stock. The recharge and spending tracks choose their rows by the
 * number of merges. The artifact race needs a value that isn't stored, so the combat power is
 * worked out here from the active artifacts and their stars.
 */
#include "logic/events/merged_server_events.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/event_marks.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/items/piece_levels.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/tables/id_sets.h"

#include <algorithm>
#include <cmath>
#include <numeric>

using namespace EntityProp;
using namespace WorldProp;

namespace {

RewardTrack race(int event, const char* rows, Measure has, int claimed, int stock) {
    return {
        .window = {checkMergeServerIsBegin7, event},
        .list = listIn(gdMergeServerData, rows),
        .needs = field("reqLvl"),
        .has = std::move(has),
        .claimed = heroProp(claimed),
        .stockProperty = stock,
    };
}

// Each merge has its own rows.
std::function<Value()> listOfMerge(const char* rows) {
    // After the second merge "ljcz" becomes "ljcz2". The count is read on each call, so the rows
    // follow a new merge.
    return [rows] { return gdMergeServerData[rows + std::to_string(g_b_isMergeCnt())]; };
}

std::int64_t sum(const PieceLevels& levels) {
    // The 64-bit start value makes the whole sum run in 64 bits.
    return std::accumulate(levels.begin(), levels.end(), std::int64_t{0});
}

std::int64_t elementLevels() {
    std::int64_t sum = 0;
    // Needs the element properties to be numbered without gaps from wood to metal.
    for (int element = attr_five_wood_lvl; element <= attr_five_metal_lvl; ++element)
        sum += HeroData::getProp(element);
    return sum;
}

// An artifact's range also counts if it starts at 0, unlike an item's.
constexpr IdSet isLowerEnd{Combat::prop_PATK_Min, Combat::prop_MATK_Min, Combat::prop_TATK_Min,
                           Combat::prop_PDEF_Min, Combat::prop_MDEF_Min};

// Adds up the rows for one job and rounds down only at the end: 10.6 and 10.6 give 21, not 20.
std::int64_t powerFor(int job, const Value& attributes) {
    double power = 0;
    for (int row = 1; row <= 15; ++row) {
        const Value attribute = attributes[row];
        if (attribute["job"].num() != job) continue;
        const int type = static_cast<int>(attribute["type"].num());
        // A range is stored under the type of its lower end, and the upper end is taken as the
        // next type. Each maximum therefore has to follow its minimum directly in the enum.
        if (isLowerEnd(type))
            power += g_combat_type_num(type, attribute["min"].real(), job) +
                     g_combat_type_num(type + 1, attribute["max"].real(), job);
        else
            power += g_combat_type_num(type, attribute["data"].real(), job);
    }
    return static_cast<std::int64_t>(std::floor(power));
}

} // namespace

const RewardTrack mergedEnhancementRace = race(
    2, "qhjj", [] { return sum(enhanceLevels()); }, attr_os_fight_qhjj_hasget, prop_ns_fight_qhjj_1);
const RewardTrack mergedWingRace =
    race(3, "wing", heroProp(attr_wing_level), attr_os_fight_wing_hasget, prop_ns_fight_wing_1);
// The lambda puts off the use of heroLevelRace until the measure is needed. That track is built in
// another source file, and the order of initialisation between files isn't fixed.
const RewardTrack mergedHeroRace = race(
    4, "hero", [] { return heroLevelRace.has(); }, attr_os_fight_hero_lvl_hasget, prop_os_fight_hero_lvl_1);
const RewardTrack mergedSoulRace = race(
    5, "zhjj", [] { return sum(soulLevels()); }, attr_os_fight_hsjj_hasget, prop_ns_fight_hsjj_1);
const RewardTrack mergedElementRace =
    race(6, "wxjj", elementLevels, attr_os_fight_wxjj_hasget, prop_ns_fight_wxjj_1);
// An unknown power becomes -1, so that it doesn't reach even a goal of 0.
const RewardTrack mergedArtifactRace = race(
    7, "sqjj", [] { return g_get_ArtifactLevel().value_or(-1); }, attr_os_fight_sqjj_hasget,
    prop_ns_fight_sqjj_1);

// Progress and claims are in the same hero properties as those of totalRecharge; only the window
// and the rows differ.
const RewardTrack mergedRecharge{
    .window = {checkMergeServerIsBegin7, 8},
    .list = listOfMerge("ljcz"),
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_os_fight_recharge_cnt),
    .claimed = heroProp(attr_os_fight_recharge_hasget),
};
const RewardTrack mergedSpending{
    .window = {checkMergeServerIsBegin7, 9},
    .list = listOfMerge("ljxf"),
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_gold_used),
    .claimed = eventY(EID::ljxf),
};
const RewardTrack mergedDailyRecharges{
    .window = {checkMergeServerIsBegin7, 10},
    .list = listOfMerge("lxcz"),
    .needs = rowNumber,
    .has = heroProp(openserver_lxcz_reward_status),
    .claimed = eventZ(EID::lxcz),
};

// The tabs in the second list have no red point, which is a different answer from a mark that is
// off.
const EventMarks mergedServerMarks{
    .marks =
        {
            {{atAnyTime, 1}, g_ssfp_redPoint},
            mergedEnhancementRace,
            mergedWingRace,
            mergedHeroRace,
            mergedSoulRace,
            mergedElementRace,
            mergedArtifactRace,
            mergedRecharge,
            mergedSpending,
            mergedDailyRecharges,
            {{checkMergeServerIsBegin7, 15}, g_get_os_Teacher_zjd},
        },
    .unmarked = {11, 12, 13, 14},
};

// An optional that holds false still tests as true, so callers have to look at the value inside.
std::optional<bool> g_check_MergeServer_IsVisible(int event) { return mergedServerMarks.ofTab(event); }

std::optional<std::int64_t> g_get_ArtifactLevel() {
    const int job = HeroData::getJob();
    // The counter's number comes from a table, and its y has one flag for each active artifact.
    const std::int64_t active = eventCounter(static_cast<int>(gdEventAbbr["sqjh"].num())).y;
    std::int64_t power = 0;
    for (int artifact = 1; artifact <= 10; ++artifact) {
        if (!isClaimed(active, artifact)) continue;
        // An active artifact with no star yet uses the row of star 1.
        const std::int64_t star =
            std::max<std::int64_t>(1, HeroData::getProp(attr_artifact_level_start + artifact - 1));
        const Value attributes = gdArtifactData[artifact][star]["attr"];
        // One missing row gives up the whole result instead of returning a sum that is too low.
        if (!attributes.isTable()) return std::nullopt;
        power += powerFor(job, attributes);
    }
    return power;
}
