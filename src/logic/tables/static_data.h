#pragma once

#include "core/enum_names.h"
#include "core/tables.h"
#include "engine/geometry.h"
#include "value/find_row.h"

#include <optional>

// Functions by which the core and the screens look up items, creatures, skills and maps in the static tables,
// by their id. A missing row or field reads as 0, "" or the default given here.

// Whole rows, or nothing if there is none. All but the last two then log an error.
Value rowOrError(const GameTable& table, int id, const char* complaint); // logs the complaint and the id
Value cb_get_item_data(int sid);
Value cb_get_pet_data(int petid);
Value cb_get_monster_data(int mid);
Value cb_get_skill_data(int skillID);
Value cb_get_npc_data(int nid);
Value cb_get_map_data(int mapID);
inline Value cb_get_weapon_data(int id) { return gdItems[id]; }
inline Value cb_get_zhanhun_data(int id) { return gdItems[id]; }

// Read one field of such a row, and are called like functions: `g_get_item_name(50017)`.
struct NumberOf {
    Value (*row)(int id);
    std::string_view field;
    int operator()(int id) const { return row(id)[Key::lasting(field)].num(); }
};
struct TextOf {
    Value (*row)(int id);
    std::string_view field;
    std::string operator()(int id) const { return row(id)[Key::lasting(field)].text(); }
};

// The index, from 1, in a list that has an entry for each job and gender.
inline int byJobAndGender(int job, int gender) { return 2 * (job - 1) + gender; }

// Table keys contain the job as a letter: "z", "f" or "d". Returns "" if the player has no job yet.
inline std::string jobLetter(int job) { return job >= 1 && job <= 3 ? std::string(1, "zfd"[job - 1]) : ""; }

std::string jobName(int job); // "战士"

inline double scaleOr1(const Value& scale) { return scale.isNothing() ? 1 : scale.real(); }

// Items.
inline constexpr int zodiacMedal = 10; // an item category
inline constexpr TextOf cb_get_item_icon{cb_get_item_data, "icon"};
std::string getIconFullPath(int sid);
inline std::string getImagePath(const std::string& name) { return "data-a/icon/" + name; }
inline constexpr TextOf g_get_item_name{cb_get_item_data, "name"};
inline constexpr NumberOf g_get_item_cate{cb_get_item_data, "cate"};
inline constexpr NumberOf g_get_item_type{cb_get_item_data, "type"};
inline constexpr NumberOf g_get_item_skill_id{cb_get_item_data, "skillid"};
inline constexpr NumberOf g_get_item_suit_weapon_id{cb_get_item_data, "exweapon"};
inline constexpr NumberOf g_get_item_require_job{cb_get_item_data, "class"};
inline constexpr NumberOf g_get_item_require_gender{cb_get_item_data, "gender"};
inline constexpr TextOf g_get_item_data_str{cb_get_item_data, "datas"};
inline constexpr TextOf get_item_anim{cb_get_item_data, "anim"};
inline double g_get_weapon_scale(int id) { return scaleOr1(cb_get_weapon_data(id)["animscale"]); }
inline double g_get_zhanhun_scale(int id) { return scaleOr1(cb_get_zhanhun_data(id)["scale"]); }
std::string cb_get_item_icon_with_count(int sid, std::int64_t count); // the icon of gold depends on the count

inline Rect g_get_cloth_size_by_id(int item) { // the body box of a clothing model
    return item == 12114 ? Rect{-30, -80, 180, 180} : Rect{};
}

struct RequiredLevel {
    std::int64_t reborn = 0, level = 0;
};
RequiredLevel g_get_item_require_level(int sid);

struct ItemData {
    std::int64_t x = 0, y = 0;
};
ItemData g_get_item_data_ex(int sid);

// An attribute that a star of an achievement medal gives. Its index counts from 1.
struct MedalAttribute {
    std::int64_t type = 0, data = 0;
    bool operator==(const MedalAttribute&) const = default;
};
int getAchievementMedalSize(int job, int level, int star);
MedalAttribute getAchievementMedalData(int job, int level, int star, int index);

// The damage that a steel pattern of legend equipment adds against monsters: in percent, and as holy damage.
struct SteelPattern {
    std::int64_t damagePercent = 0, holyDamage = 0;
};
SteelPattern get_prop_ItemInfoIsGangwen(const Key& pattern, const Key& level);

// Pets and wings.
std::string g_get_pet_anim_name(int petid, int level);
std::string g_get_pet_star(int reborn, int level); // "1阶3星"
inline double g_get_wings_scale(int id) { return scaleOr1(gdWings[id]["animscale"]); }

// Monsters. The boss flag is 1 for a boss and 2 for an elite. The id that gives the name may also be a text.
inline std::string g_get_monster_name(const Value& mid) {
    return cb_get_monster_data(mid.num())["name"].text();
}
inline constexpr NumberOf g_get_monster_level{cb_get_monster_data, "lvl"};
inline double g_get_monster_scale(int mid) { return scaleOr1(cb_get_monster_data(mid)["scale"]); }
inline constexpr NumberOf g_get_monster_plant_flag{cb_get_monster_data, "isplant"};
inline constexpr NumberOf g_get_monster_cant_select{cb_get_monster_data, "cantselect"};
inline constexpr NumberOf g_get_monster_boss_flag{cb_get_monster_data, "isBoss"};
inline constexpr NumberOf g_get_monster_sel_flag{cb_get_monster_data, "aselectfail"};
inline bool g_get_die_anim_by_id(int mid) { return gdMonsters[mid]["deadAnim"].num() == 1; }
int g_get_monster_reward_id(int mid);
int g_get_monster_hp_pos_y(int mid);   // height of the HP bar above the model
int g_get_monster_name_pos_y(int mid); // height of the name
int g_get_hero_hp_pos_y(int mid);      // height of a companion's HP bar, by the item of its model

// Skills.
inline constexpr TextOf g_get_skill_name{cb_get_skill_data, "name"};
inline constexpr NumberOf g_get_skill_need_mana{cb_get_skill_data, "mana"};
inline constexpr NumberOf g_get_skill_cd{cb_get_skill_data, "cooldown"};
std::string g_get_skill_sound(int skillID);

// NPCs.
inline constexpr TextOf cb_get_npc_name{cb_get_npc_data, "name"};
inline double g_get_npc_scale(int id) { return scaleOr1(cb_get_npc_data(id)["animscale"]); }
inline constexpr NumberOf g_get_npc_hide_in_world_map_flag{cb_get_npc_data, "hideInWorldMap"};
inline int g_get_npc_function_count(int nid) { return cb_get_npc_data(nid)["nFunction"].length(); }
inline std::string g_get_npc_function_caption(int nid, int funcID) {
    return cb_get_npc_data(nid)["nFunction"][funcID]["caption"].text();
}
inline int g_get_portal_npc_flag(int nid) { return cb_get_npc_name(nid) == "传送石"; }
inline int g_get_guild_convoy_npc() { return 177; }
int g_get_npc_default_equip(int npcID); // the model to show while only the base package is installed

// The models that show the first-ranked players and the city master.
struct JobAndGender {
    int job = 0, gender = 0;
    bool operator==(const JobAndGender&) const = default;
};
JobAndGender g_get_first_rank_job_test(int nid);
int g_get_city_master_cloth(int job, int gender);
inline int g_get_city_master_cloth_ex(const Value& hasCityMaster) { return hasCityMaster ? 143 : 1436; }

// Maps.
inline constexpr NumberOf cb_get_scene_type{cb_get_map_data, "type"};
inline constexpr TextOf cb_get_scene_name{cb_get_map_data, "name"};
inline constexpr NumberOf cb_get_scene_event_id{cb_get_map_data, "eventid"};
inline constexpr NumberOf g_get_map_mining_flag{cb_get_map_data, "mine"};
inline constexpr NumberOf g_get_map_world_order{cb_get_map_data, "worldorder"};
inline constexpr NumberOf g_get_map_hide_in_world_map_flag{cb_get_map_data, "hideInWorldMap"};
inline int g_get_map_peace_area_cnt(int sceneID) { return cb_get_map_data(sceneID)["area"].length(); }
inline int g_get_map_peace_area_id(int sceneID, int index) {
    return cb_get_map_data(sceneID)["area"][index].num();
}
int g_get_scene_pk_red_flag(int sceneID);        // 1 unless the map says otherwise
std::string musicFile(const std::string& music); // "" and "0" give the default music
inline std::string g_get_scene_music(int sceneID) {
    return musicFile(cb_get_map_data(sceneID)["sound"].text());
}

struct MonsterPlace {
    std::int64_t id = 0, x = 0, y = 0;
};
inline int g_get_map_monster_count(int sceneID) { return cb_get_map_data(sceneID)["monsters"].length(); }
MonsterPlace g_get_map_monster_data(int sceneID, int index);
int g_get_map_monster_show_in_min_map(int sceneID, int index);
inline int g_get_map_event_monster_count(int sceneID) { return gdBossInMap[sceneID].length(); }
MonsterPlace g_get_map_event_monster_data(int sceneID, int index);
inline double g_get_map_monster_scale(int mapid, int mid) { return gdMapsMonsterScale[mapid][mid].real(); }
inline double cb_get_map_monster_data(int mapid, int mid) { return g_get_map_monster_scale(mapid, mid); }

// What a player wears in certain events.
struct Outfit {
    int body, weapon, wings; // two items, and the wings' level * 65536 + star; 0 for none
    bool operator==(const Outfit&) const = default;
};
Outfit g_get_default_equip(int level, int gender);
Outfit g_get_tian_xia_di_yi_dress(int gender);
Outfit g_get_cheng_ba_tian_xia_equip(int gender);
Outfit g_get_pao_dian_lian_gong_dress(int gender);
inline int g_get_guan_gong_cloth(int gender) { return gender == 2 ? 81112 : 81111; }
inline int g_get_city_master_cloth_item_id(int gender) { return gender == 1 ? 81178 : 81189; }

// Buffs.
inline Value g_get_gene_data(int geneID) {
    return rowOrError(gdGenes, geneID, "g_get_gene_data, unknown geneID:");
}
inline std::string g_get_gene_icon(int geneID) { return gdGenes[geneID]["icon"].text(); }

// Effects, by name.
struct AddMode {
    bool exists, isOne;
};
inline AddMode g_get_effect_add_mode(const std::string& effect) {
    const Value mode = gdEffectAddMode[effect];
    return {!mode.isNothing(), mode == 1};
}
inline double g_get_effect_Scale(const std::string& effect) { return scaleOr1(gdEffectScale[effect]); }
inline int g_get_effect_Type(const std::string& effect) { return gdEffectType[effect].num(); }
int g_get_effect_id_by_color_id(int colorId = 0); // for an item's colour class; 0 for none
// Shown when the companion merges with the player.
inline std::optional<std::string_view> g_get_warsoul_appear_effect(int level) {
    if (level < 1 || level > 10) return {};
    return level < 10 ? "e_3020" : "e_3022";
}

// VIP levels.
Value g_get_vip_data(int vipLevel, const Key& key); // 0 when it is missing
inline std::string g_get_vip_desc(int vipLevel) { return gdVIPDesc[vipLevel].text(); }

// Rows that are found by a field, not by their id.
inline std::int64_t get_recycle_exp(int level, int reborn) {
    return findRow(gdSpiderData, {{"level", level}, {"reborn", reborn}}).row["exp"].num();
}
std::string get_npc_shop_name(int shopID);
std::optional<int> g_get_bosslvl_byname(const std::string& name); // an empty name gives Error::Success
std::int64_t g_get_bossfreshtimebyeid(int eid = 0);
inline int g_get_mapid_by_eventid(int eventid) { return findRow(gdMaps, {{"eventid", eventid}}).key.num(); }

// The event and the refresh interval of a world boss; nothing for other monsters.
inline Value rowOfWorldBoss(int monID) { return findRow(gdWorldMonEvent, {{"bossid", monID}}).row; }
inline Value map_instance_get_world_mon_id(int monID) { return rowOfWorldBoss(monID)["id"]; }
inline Value get_world_mon_interval(int monID) { return rowOfWorldBoss(monID)["interval"]; }

std::string twoDecimalPercent(const Value& hundredths); // "12.50%"

// What a level of a magic look adds, as the texts on its page.
struct MagicLookTexts {
    std::string attack = "0";
    Value life = "0"; // a number if the level has a row
    std::string experience = "0", extra = "0";
};
MagicLookTexts g_get_magichange_prop(int index, int level);

// The rest.
inline bool g_get_attr_is_percent(int attribute) { return bool(gdAttrIsPercent[attribute]); }
inline std::int64_t g_get_clear_cd_cost(int cdID) { return gdCoolDownData[cdID]["cleangold"].num(); }
Value g_get_global_game_data(const Key& key); // 0 when it is missing
inline int g_get_enhance_attribute_size() { return gdEnhanceAttribute.value().size(); }
inline int g_funcid_with_funcname(const std::string& name) { return memberNamed("FuncProp." + name); }
int g_get_playsound_type(); // the sound of dropped equipment
inline std::string g_get_link_name(int linkID) { return gdMaterialOpenScene[linkID]["btname"].text(); }
inline int g_get_sai_ma_chang_first_skill() { return 2031; }
int g_get_guild_fu_li_item(int index = 1);      // clamped to 1 to 4
int g_get_vip_next_emigraded_cnt(int vlvl = 0); // the next VIP level that grants more god welfare
int g_get_anim_order_data(int job, int direction, int action, int animType);
