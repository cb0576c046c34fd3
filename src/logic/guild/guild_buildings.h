/*
 * Answers questions about guild buildings, prayers, donations and halos straight from the static
 * tables, without state of its own.
 */
#pragma once

#include "logic/tables/static_data.h"
#include "value/find_row.h"

#include <algorithm>
#include <array>

// Guilds in the static tables: buildings, prayers, donations and halos.

inline Value g_get_guild_building_data(int buildingID) {
    // Unlike the single-value getters below, this passes along a message for an unknown id.
    return rowOrError(gdGuildBuild, buildingID, "g_get_guild_building_data, unknown buildingID:");
}
inline std::string g_get_guild_building_name(int buildingID) {
    return gdGuildBuild[buildingID]["name"].text();
}
inline int g_get_guild_building_open_level(int buildingID) {
    return gdGuildBuild[buildingID]["openlvl"].num();
}
inline int g_get_guild_building_max_level(int buildingID) { return gdGuildBuild[buildingID]["maxlvl"].num(); }

struct BuildingUpgrade {
    std::int64_t upmoney = 0, uptime = 0;
};
inline BuildingUpgrade g_get_guild_building_level_up_data(int buildingID, int level) {
    // The row is taken under `level` as passed; nothing is added to it here.
    const Value next = gdGuildBuild[buildingID]["lvlup"][level];
    return {next["upmoney"].num(), next["uptime"].num()};
}
inline int g_guild_building_tan_xian_count(int level) { return gdGuildTanxian["count"][level].num(); }

inline int g_get_guild_pray_count(int level) { return gdGuilddata[level]["praycnt"].num(); }
inline std::int64_t g_get_guild_pray_exp(int level, int prayType) {
    // Levels above 70 share the last row, so level 85 reads row 70. Lower levels are used
    // unchanged.
    const Value gains = gdGuildPrayExp[std::min(level, 70)];
    // Any type other than 0 and 1 counts as gold.
    return gains[prayType == 0 ? "moneyexp" : prayType == 1 ? "honorexp" : "goldexp"].num();
}
inline std::int64_t g_get_guild_equip_contribution_point(int level, int reborn) {
    // The row is searched for by level and `reborn` together, as neither is used as an index.
    return findRow(gdDonateItem, {{"level", level}, {"reborn", reborn}}).row["putout"].num();
}

// The core expects lists of exactly this form, although it no longer reads all of the values.
std::vector<Value> g_get_guild_building_guang_huan(int index);
std::vector<Value> g_get_guild_building_guang_huan_float_panel(int index);
inline int g_get_guild_building_guang_huan_item_count() {
    // The count is a constant and doesn't follow the number of rows; only a missing table makes it
    // 0.
    return gdGuildGuanghuan.value().isNothing() ? 0 : 6;
}
inline std::array<int, 6> g_get_guild_building_shen_shou() { return {3000, 40, 1, 230, 1, 500000}; }
