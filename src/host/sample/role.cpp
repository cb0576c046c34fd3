// What the sample role brings along, filled into the stores as the core does it.
#include "core/enums.h"
#include "host/desk/way.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/role/hero_data.h"
#include "logic/role/user_hero.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"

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

// Feathers, skill books and exp are at hand for wings, a skill and the blood jade. With enough for the inner
// power too, the character window would begin there.
const SampleData growth([](Host&) {
    using namespace EntityProp;
    constexpr int own[][2] = {{attr_money, 680000},
                              {attr_neigong_lvl, 2},
                              {attr_neigong_exp, 260},
                              {attr_xiuwei_value, 320},
                              {attr_treasure_lv_shield, 1},
                              {attr_treasure_exp_shield, 35},
                              {attr_treasure_lv_bloodjade, 1},
                              {attr_treasure_exp_bloodjade, 130}};
    for (const auto& [property, value] : own) HeroData::setProp(property, value);
    constexpr int skills[][2] = {{111, 5200}, {141, 1800}, {161, 300}};
    for (const auto& [skill, exp] : skills) HeroData::setSkillExp(skill, exp);
});

const SampleData buffs([](Host& host) {
    struct Buff {
        int gene, seconds, x, y, z;
    };
    constexpr Buff own[] = {
        {12, 600, 0, 30, 5}, {4001, 5400, 2, 0, 0}, {4002, 900, 15, 0, 0}, {4004, 0, 0, 0, 0}};
    for (const Buff& buff : own) {
        HeroData::updateBuff(buff.gene, buff.seconds, static_cast<std::int64_t>(host.worldTime));
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_datax", buff.x);
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_datay", buff.y);
        gdvorlen::set_sub_data("hero", "buff_list", buff.gene, "buff_dataz", buff.z);
    }
    for (const int gene : {5001, 5002}) gdvorlen::set_sub_data("GhostBuffList", "900001", gene, "datax", 0);
});

const SampleData quests([](Host&) {
    struct Quest {
        int line, id, state, count, reward;
    };
    using namespace QuestProp;
    constexpr Quest current[] = {{line_Main, 1010, state_Finished, 30, 0},
                                 {line_Gongxun, 2003, state_Available, 0, 3},
                                 {line_Chumo, 4002, state_NotFinished, 35, 12},
                                 {line_Branch, 6001, state_Finished, 1, 0}};
    for (const Quest& quest : current) {
        const auto set = [&quest](const char* key, int value) {
            gdvorlen::set_sub_data("task", "current_task_list", quest.line, key, value);
        };
        set("id", quest.id);
        set("state", quest.state);
        set("line", quest.line);
        set("data_1", 0);
        set("data_2", quest.count);
        set("data_3", quest.reward);
    }
    gdvorlen::set_sub_data("task_exdata", "task_exdata", 2003, "star_num", 3);
});

const Way ways[] = {{"RolePanel CharacterPanel AttributePanel", {way::to("MainPanel")}},
                    {"CharacterFivePanel", {way::to("MainPanel"), way::tap("Button_Hunshi")}},
                    {"RenamePanel", {way::use(50242)}},
                    {"RoleAttributeChangePanel", {[](Host&) { requestItemUse(giveItem(101080)->iid); }}},
                    {"TargetRolePanel", {[](Host& host) { host.attach(loadScene("TargetRolePanel")); }}},
                    {"TargetGuangHuanTip", {way::to("TargetRolePanel"), way::tap("Button_GuangHuan")}},
                    {"TargetRingAttrTip", {way::to("TargetRolePanel"), way::tap("Button_Ring")}},
                    {"CharacterRightPanel", {way::sample("CharacterRightPanel")}}};

} // namespace
