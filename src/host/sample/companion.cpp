// The sample role's companion hero.
#include "host/sample/server.h"
#include "logic/role/user_hero.h"

namespace {

const SampleData companion([](Host&) {
    constexpr int slot = 1;
    g_all_user_hero_create(slot);
    g_set_user_hero_id(slot, 700001);
    g_set_user_hero_name(slot, "青鸾");
    g_set_user_hero_lvl(slot, 72);
    g_set_user_hero_exp(slot, 186000);
    g_set_user_hero_job(slot, 2);
    g_set_user_hero_gender(slot, 2);
    constexpr int combat[][2] = {
        {Combat::prop_HP, 6200},      {Combat::prop_HPMax, 7400},   {Combat::prop_PATK_Min, 35},
        {Combat::prop_PATK_Max, 60},  {Combat::prop_MATK_Min, 210}, {Combat::prop_MATK_Max, 480},
        {Combat::prop_PDEF_Min, 90},  {Combat::prop_PDEF_Max, 170}, {Combat::prop_MDEF_Min, 120},
        {Combat::prop_MDEF_Max, 230}, {Combat::prop_HPR, 45},       {Combat::prop_Hit, 38}};
    for (const auto& [key, value] : combat) g_set_user_hero_cbtdata(slot, key, value);
    constexpr int extra[][2] = {
        {EntityProp::attr_combat_data_num, 18640}, {EntityProp::attr_reborn, 1},
        {EntityProp::attr_xiuwei_value, 3200},     {EntityProp::attr_jingmai_level, 14},
        {EntityProp::attr_soul_level, 6},          {EntityProp::attr_wing_level, 3},
        {EntityProp::attr_wing_exp, 120},          {EntityProp::attr_genius_level, 2},
        {EntityProp::attr_hero_apt_lvl, 2},        {EntityProp::attr_hero_aptitude, 350}};
    for (const auto& [key, value] : extra) g_set_user_hero_exdata(slot, key, value);
    g_user_hero_add(slot);

    using namespace ItemPosition;
    constexpr int worn[][2] = {{ItemPosition_Equip_Weapon, 101180},
                               {ItemPosition_Equip_Helmet, 102070},
                               {ItemPosition_Equip_Neckless, 104070},
                               {ItemPosition_Equip_Ring, 106060},
                               {ItemPosition_Equip_Shoes, 108070}};
    for (const auto& [place, item] : worn) placeItem({ItemProp::Hero_Equip_pos_null + place, item});
});

} // namespace
