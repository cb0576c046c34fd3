// What the sample role has reached, and the other player that it meets on the street.
#include "host/sample/bag.h"
#include "host/sample/server.h"
#include "host/sample/strength.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

namespace {

// Grown players also have special attributes. These two have just lost some life and magic.
Strength withSpecialAttributes(Strength all) {
    using namespace Combat;
    // Current life and magic derive from the maximum, so that has to be in the table already. A
    // maximum of 1000 gives 900 life and 333 magic, rounded down.
    const std::int64_t life = all[prop_HPMax];
    const std::pair<int, std::int64_t> special[] = {{prop_HP, life * 9 / 10},
                                                    {prop_MP, life / 3},
                                                    {prop_NP, 640},
                                                    {prop_NP_MAX, 800},
                                                    {prop_Holy_Damage_ToMonster, 60},
                                                    {prop_Hit, 42},
                                                    {prop_Dodge, 35},
                                                    {prop_Luck, 3},
                                                    {prop_Crit, 28},
                                                    {prop_RCrit, 19},
                                                    {prop_CritExtraDamage, 150},
                                                    {prop_crit_reduce, 40}};
    // Overwrites these attributes and leaves the others as they came. The parameter is a copy, so
    // the caller's table changes only if it assigns the result.
    for (const auto& [attribute, value] : special) all[attribute] = value;
    return all;
}

const SampleData people([](Host& host) {
    using namespace EntityProp;
    host.role.exp = 2560000;
    // Builds on the strength that the role already has, so its maximum life must have been set
    // before this runs.
    host.role.combat = withSpecialAttributes(host.role.combat);
    host.role.stoneGrade = "普通";
    // Pairs of property and value. The enhancement levels sit in consecutive properties from the
    // weapon on, so + 1, + 2 and + 6 address other places of the equipment.
    constexpr int own[][2] = {
        {attr_wing_model, 3},           {attr_five_wood_lvl, 3},         {attr_five_water_lvl, 4},
        {attr_five_fire_lvl, 3},        {attr_five_earth_lvl, 5},        {attr_five_metal_lvl, 3},
        {attr_enhance_lv_weapon, 7},    {attr_enhance_lv_weapon + 1, 5}, {attr_enhance_lv_weapon + 2, 6},
        {attr_enhance_lv_weapon + 6, 3}};
    for (const auto& [property, value] : own) HeroData::setProp(property, value);
});

const RoleData passerBy([](Host& host) {
    using namespace EntityProp;
    // Describes the other player apart from the equipment, which follows below. The weapon 101180
    // and its enhancement level 9 appear both here and in `worn`, so change them together. 2 << 16
    // puts a 2 into the upper half of a 32-bit number.
    host.viewed = {.id = 100860231,
                   .name = "陆青衫",
                   .job = 2,
                   .gender = 2,
                   .level = 83,
                   .looks = {-1, 101180, 2 << 16},
                   .combat = withSpecialAttributes(strengthOf(7600, 640, 270)),
                   .numbers = {{attr_combat_data_num, 41260}, {attr_reborn, 1}, {attr_enhance_lv_weapon, 9}},
                   .texts = {{attr_guild_id, "听雨楼"}},
                   .halos = {3, 0, 2, 0, 0},
                   .ring = 1,
                   .stoneGrade = "精良"};
    // Stands after the whole description, so the player on the street and the viewed one start
    // with the same data.
    host.passerBy = host.viewed;
    using namespace ItemPosition;
    using ItemAttribute::Item_EnhanceLevel;
    constexpr int stone = ItemPosition_stone_begin; // the weapon's stones come first
    // Positions without names count down from the start of their range: stone - 1 is the first
    // stone. The third place is skipped, so it stays empty, as do the gaps among the gold
    // equipment and the runes.
    const PlacedItem worn[] = {{ItemPosition_Equip_Weapon, 101180, 1, {{Item_EnhanceLevel, 9}}},
                               {ItemPosition_Equip_Helmet, 102070},
                               {ItemPosition_Equip_Neckless, 104070, 1, {{Item_EnhanceLevel, 4}}},
                               {ItemPosition_Equip_Bangle, 105070},
                               {ItemPosition_Equip_Ring_Two, 106070},
                               {ItemPosition_Equip_Belt, 107040},
                               {stone - 1, 41002},
                               {stone - 2, 41021},
                               {stone - 4, 41001},
                               {ItemProp::ItemPosition_Gold_Equip_Begin - 1, 194201},
                               {ItemProp::ItemPosition_Gold_Equip_Begin - 3, 194203},
                               {ItemProp::ItemPosition_Rune_Begin - 1, 55008},
                               {ItemProp::ItemPosition_Rune_Begin - 4, 55003}};
    // The second argument sends the items to the other player's store. Without it they would go
    // where placeItem puts the sample role's own items.
    for (const PlacedItem& item : worn) placeItem(item, gdOtherUserItem);
    // Follows the placing, because the stones have to be in the store before their array is
    // updated.
    g_update_stone_array(2);
    // These levels are stored under the id of the viewed player, so host.viewed has to be filled
    // first. The first entry spells out std::pair, and the other two take their type from it.
    for (const auto& [treasure, level] :
         {std::pair{"otherrole_wing", 2}, {"otherrole_shield", 2}, {"otherrole_medallevel", 1}})
        gdvorlen::set_sub_data("otherrolerank", "propdata", host.viewed.id, treasure, level);
});

} // namespace
