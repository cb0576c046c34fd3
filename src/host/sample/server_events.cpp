// How the sample server gives out the rewards of events.
#include "core/enums.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/events/open_server_events.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/world_data.h"

#include <algorithm>

namespace {

using namespace EntityProp;

constexpr int alreadyClaimed = 53, allGone = 55, notReached = 151;

using Mark = std::function<void(std::int64_t claimed)>;

// Refusals come before the first change, so a refused claim leaves flags and stock as they were.
// `mark` gets the complete new flags, not the single bit, because the callers keep them in
// different places.
int give(const RewardTrack& rewards, std::int64_t number, const Mark& mark) {
    const std::vector<RewardRow> rows = rewards.rows();
    const auto row = std::ranges::find(rows, number, &RewardRow::number);
    if (row == rows.end() || !row->isReached()) return notReached;
    if (row->isClaimed) return alreadyClaimed;
    if (row->isSoldOut) return allGone;
    // Row n has bit n - 1. With rows 1 and 3 claimed the flags are 5, and claiming row 2 gives 5 |
    // 2 = 7.
    mark(rewards.claimed() | std::int64_t{1} << (number - 1));
    if (rewards.stockProperty) {
        // The rows' counters lie side by side in the world data: row 3 uses stockProperty + 2.
        // With a stockProperty of 0 nothing is counted.
        const int handedOut = rewards.stockProperty + static_cast<int>(number) - 1;
        setWorldData(handedOut, getWorldDataX(handedOut) + 1);
    }
    // Where a row has "reward", that holds the cells; otherwise the row itself is the list of
    // cells.
    const Value cells = row->data["reward"];
    for (const Value& cell : (cells ? cells : row->data).list()) giveReward(rewardOf(cell));
    return Error::Success;
}

struct Claims {
    int kind;
    const RewardTrack& rewards;
    int claimed; // the property that marks the rows
};
const Claims openServerClaims[] = {
    {2, levelRace, attr_os_fight_lvl_hasget},          {3, heroLevelRace, attr_os_fight_hero_lvl_hasget},
    {4, wingRace, attr_os_fight_wing_hasget},          {6, officialRanks, attr_os_fight_gjjj_hasget},
    {7, dragonHeartRanks, attr_os_fight_lxjj_hasget},  {8, gemLevels, attr_os_fight_hsjj_hasget},
    {9, totalRecharge, attr_os_fight_recharge_hasget}, {10, dominateRoadRace, attr_os_fight_tgjj_hasget},
};

const FunctionRule openServer{
    FuncProp::OpenServerActivityNew, [](Host&, std::int64_t kind, std::int64_t row, std::int64_t) {
        const auto claims = std::ranges::find(openServerClaims, kind, &Claims::kind);
        // A kind outside the table, 5 for instance, gets the same code as a row that isn't
        // reached.
        if (claims == std::end(openServerClaims)) return notReached;
        return give(claims->rewards, row,
                    [&](std::int64_t claimed) { HeroData::setProp(claims->claimed, claimed); });
    }};

const FunctionRule guild{FuncProp::hhjj_get_reward, [](Host&, std::int64_t row, std::int64_t, std::int64_t) {
                             // These flags live in the data of an activity, not in a property of
                             // the role.
                             return give(guildRace, row, [](std::int64_t claimed) {
                                 gdvorlen::set_sub_data("activity", "ex_data_list", EID::guild_compete,
                                                        "ex_data_x", claimed);
                             });
                         }};

} // namespace
