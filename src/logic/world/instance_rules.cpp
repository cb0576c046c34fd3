#include "logic/world/instance_rules.h"

#include "core/enums.h"
#include "logic/runtime/event.h"
#include "logic/shared_state.h"
#include "logic/world_data.h"
#include "value/random.h"

Outfit g_get_best_clearance_player_equip(int map) {
    constexpr int skyPass = 4;
    constexpr Outfit usual{60802, 60349, 10 * 65536 + 1};
    if (gdMaps[map]["special"].num() != skyPass) return usual;
    const std::int64_t best = WorldProp::tg_best_clearance_playermodel_begin + gdMaps[map]["sp_datax"].num();
    const auto worn = [best](int index, int otherwise) {
        const int own = static_cast<int>(getWorldData(best, index));
        return own ? own : otherwise;
    };
    return {worn(0, usual.body), worn(1, usual.weapon), worn(2, usual.wings)};
}

std::vector<int> g_get_tg_random_reward() {
    constexpr std::size_t most = 5;
    std::vector<int> rows;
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
    road.isPassGame = false;
}
