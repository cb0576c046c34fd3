/*
 * Draws random reward rows and opens the result screen of a passed map.
 */
#include "logic/world/instance_rules.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/runtime/event.h"
#include "logic/state/shared_state.h"
#include "value/random.h"

std::vector<int> g_get_tg_random_reward() {
    constexpr std::size_t most = 5;
    std::vector<int> rows;
    // Each row goes to a random place among the rows before it, both ends included, which shuffles
    // them without duplicates.
    for (int row = 1; row <= static_cast<int>(gdTGRewardEx.value().length()); ++row)
        rows.insert(rows.begin() + randomBetween(0, row - 1), row);
    if (rows.size() > most) rows.resize(most);
    return rows;
}

void g_open_tgt_panel(int mapLeft) {
    if (mapLeft < MapID::zzzl1 || mapLeft > MapID::zzzl90) return;
    auto& road = sharedState->g_is_DominateData;
    road.isOpenResult = false;
    if (!road.isPassGame) return;
    openScreen("DominateRoadResultPanel", 1, 0);
    // Cleared so that one pass opens the screen only once.
    road.isPassGame = false;
}
