/*
 * Looks up a halo row by index and packs it into the fixed lists that the core expects, where the
 * position of a value is its meaning and must not shift.
 */
#include "logic/guild/guild_buildings.h"

namespace {

// The fallback applies only if the row has no name at all; an empty name is returned as it is.
Value named(const Value& halo, const Value& otherwise) {
    return halo["name"].isNothing() ? otherwise : halo["name"];
}

} // namespace

std::vector<Value> g_get_guild_building_guang_huan(int index) {
    const Value halo =
        rowOrError(gdGuildGuanghuan, index, "g_get_guild_building_guang_huan,unknown IndexID::");
    return {halo["buffdesc"], halo["time"], halo["cost"], named(halo, "errordesc"), 0, 0, "errorname"};
}

std::vector<Value> g_get_guild_building_guang_huan_float_panel(int index) {
    const Value halo =
        rowOrError(gdGuildGuanghuan, index, "g_get_guild_building_guang_huan_float_panel,unknown IndexID::");
    return {halo["time"], halo["cost"], named(halo, 0), 0, "errorname"};
}
