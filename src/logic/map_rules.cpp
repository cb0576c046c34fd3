/*
 * Picks the look of a map's monsters from its id and its row in gdMaps; on challenge floors, the
 * player's rating bits decide.
 */
#include "logic/map_rules.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/hero_data.h"

namespace {

constexpr int challengeFloor = 4;

bool hasMastered(int floor) {
    const bool upper = floor >= 50; // the floors are spread over two properties
    const std::int64_t rated =
        HeroData::getProp(upper ? EntityProp::attr_tg_evalution2_SSS : EntityProp::attr_tg_evalution1_SSS);
    // Floor 49 reads bit 49 of the first property, floor 50 reads bit 0 of the second.
    return rated >> (upper ? floor - 50 : floor) & 1;
}

} // namespace

int g_get_map_change_cloths_flag(int mapID, int) {
    if (mapID == MapID::fyzd || mapID == MapID::yxfyzd || mapID == MapID::yxshg) return 1;
    const Value map = gdMaps[mapID];
    if (map["special"].num() == challengeFloor) return hasMastered(map["sp_datax"].num()) ? 2 : 0;
    return mapID == MapID::lzsc;
}
