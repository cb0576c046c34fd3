/*
 * Collects both kinds of level in the same order, weapon first. Role attributes count up from the
 * weapon, whereas item positions count down.
 */
#include "logic/items/piece_levels.h"

#include "core/enums.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"

PieceLevels enhanceLevels() {
    PieceLevels levels{};
    for (int i = 0; i < 10; ++i) levels[i] = HeroData::getProp(EntityProp::attr_enhance_lv_weapon + i);
    return levels;
}

PieceLevels soulLevels() {
    PieceLevels levels{};
    for (int i = 0; i < 10; ++i)
        levels[i] = gdUserItem.at(ItemProp::ItemPosition_Equip_Weapon - i)->value(ItemProp::Item_SoulLevel);
    return levels;
}
