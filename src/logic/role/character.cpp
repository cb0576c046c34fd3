/*
 * Gives the player and the companion hero the same interface by choosing the source for each
 * value: HeroData for the player, the hero's own record for the companion.
 */
#include "logic/role/character.h"

#include "core/enums.h"
#include "logic/role/hero_data.h"

// Positions run downwards from the weapon, so slot 3 is the weapon's position minus 2.
int wornPosition(int slot) { return ItemProp::ItemPosition_Equip_Weapon - (slot - 1); }

Character::Character(bool isCompanion) : companion(isCompanion), hero(g_user_hero_get_by_num(1)) {}

int Character::job() const { return companion ? hero->job : HeroData::getJob(); }
int Character::level() const { return companion ? hero->lvl : HeroData::getLevel(); }
std::int64_t Character::rebirths() const { return prop(EntityProp::attr_reborn); }

std::int64_t Character::prop(int property) const {
    return companion ? hero->exdata[property] : HeroData::getProp(property);
}

ItemPtr Character::worn(int slot) const {
    return gdUserItem.at(wornPosition(slot) + (companion ? ItemProp::Hero_Equip_pos_null : 0));
}

std::int64_t Character::enhanceLevel(int slot) const {
    // This needs the properties of the slots to be consecutive and in slot order.
    return prop(EntityProp::attr_enhance_lv_weapon + slot - 1);
}
std::int64_t Character::enhanceExp(int slot) const {
    return prop(EntityProp::attr_enhance_exp_weapon + slot - 1);
}
