/*
 * Finds combat power by wrapping an item of the store, or the rune worn in a socket, in a Rune and
 * asking for its power. A rune's type doubles as its socket number, so the type in gdItems leads
 * from any rune to its worn counterpart.
 */
#include "logic/items/rune_power.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/rune.h"

using namespace ItemProp;

namespace {

double powerOfWorn(std::int64_t socket) { return Rune::worn(socket).power(); }

} // namespace

double g_getRune_combat(int idx) { return Rune{gdAllUserItem[idx]}.power(); }

double g_getonbodyRune_combat(int idx) {
    const ItemPtr rune = gdAllUserItem[idx];
    return rune ? powerOfWorn(gdItems[rune->sid]["type"].num()) : 0;
}

double g_getonbodysmallRune_combat(std::int64_t type) {
    for (const ItemPtr& item : gdUserItem.items()) {
        const Value kind = gdItems[item->sid];
        const bool isInBag = item->position >= Player_Bag_Start && item->position <= Player_Bag_End;
        if (isInBag && kind["cate"].num() == ItemCate_Rune && kind["type"].num() == type)
            return powerOfWorn(type);
    }
    return 0;
}
