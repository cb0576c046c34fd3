#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/reward.h"
#include "logic/world/scene_props.h"

// The rewards at the end of instances.

inline constexpr int fiveElementsInstance = 1140;

// The rewards for clearing an instance. Its map has the same id as its event. The instance of the five
// elements has a separate list for each element.
inline std::vector<Reward> clearRewards(std::int64_t event) {
    Value cells = gdMaps[event]["crossreward"];
    if (event == fiveElementsInstance) cells = cells[cb_get_scene_prop(SceneProp::wxfb_nature).num()];
    std::vector<Reward> rewards;
    for (const Value& cell : cells.list()) rewards.push_back(rewardOf(cell, {.bound = "isBind"}));
    return rewards;
}

// The total experience of all monsters in a table of waves. `field` is the monsters' field for it.
inline std::int64_t expOfWaves(const Value& waves, const std::string& field) {
    std::int64_t sum = 0;
    for (const Key& wave : waves.keys())
        for (const Value& monster : waves[wave]["monster"].list())
            sum += monster["cnt"].num() * monster[field].num();
    return sum;
}

// The options for claiming the experience earned in the valley (fengmogu). They count from 1.
struct ValleyClaim {
    int factor, gold;
    const char* word;
};
inline constexpr ValleyClaim valleyClaims[] = {{1, 0, ""},        {2, 500, "两倍"},  {3, 1000, "三倍"},
                                               {4, 1600, "四倍"}, {5, 2400, "五倍"}, {8, 4500, "八倍"}};
namespace ValleyRequest { // the x of `jyfb_op`
inline constexpr int Claim = 1, OneKey = 2;
}

namespace TowerDefence {
inline constexpr int function = 44;
inline constexpr int PlaceArcher = 2, PlaceMage = 3, Claim = 4; // its x
inline constexpr int factors[] = {1, 2, 3, 7};                  // of the options to claim
} // namespace TowerDefence
