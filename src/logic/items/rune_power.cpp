#include "logic/items/rune_power.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/item_store.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"

using namespace ItemProp;

namespace {

constexpr int specials[][2] = {{Item_SpecialIdx1, Item_SpecialData1}, {Item_SpecialIdx2, Item_SpecialData2},
                               {Item_SpecialIdx3, Item_SpecialData3}, {Item_SpecialIdx4, Item_SpecialData4},
                               {Item_SpecialIdx5, Item_SpecialData5}, {Item_SpecialIdx6, Item_SpecialData6}};

double weight(std::int64_t type, std::int64_t value) {
    return g_combat_type_num(static_cast<int>(type), static_cast<double>(value));
}

double powerOfSpecial(const Value& special, std::int64_t value) {
    const bool isByJob = special["isjob"] && special["attr"];
    const std::int64_t type =
        (isByJob ? special["attr"][HeroData::getJob()]["type"] : special["attrtype"]).num();
    return weight(type, value) + (special["isRange"] ? weight(type + 1, value) : 0);
}

double powerOf(const ItemPtr& rune) {
    if (!rune) return 0;
    double power = weight(gdItems[rune->sid]["attr"][1]["type"].num(), rune->value(Item_Rune_Base_Data));
    for (const auto& [id, value] : specials)
        if (rune->value(id)) power += powerOfSpecial(gdRuneSpecial[rune->value(id)], rune->value(value));
    return power;
}

double powerOfWorn(std::int64_t type) { return powerOf(gdUserItem.at(-60 - static_cast<int>(type))); }

} // namespace

double g_getRune_combat(int idx) { return powerOf(gdAllUserItem[idx]); }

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
