/*
 * Turns ids into display and game data by reading rows of the static tables, and keeps small fixed
 * tables here for model heights, replacement models, outfits and effects. The row getters go
 * through `rowOrError`, which logs an id without a row and still returns nothing; the functions
 * built on them index that result further, so a bad id ends as a default value. Functions that
 * index a table directly stay silent about a missing row. No state is kept between calls, so their
 * order doesn't matter once the tables are loaded.
 */
#include "logic/tables/static_data.h"

#include "core/enums.h"
#include "core/log.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/parse_prop.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Grouped by height because many models share one. A model belongs in a single row, since
// `heightOf` stops at the first that lists it.
struct Heights {
    int height;
    std::vector<int> models;
};

// Searched with the monster's id. A monster that isn't listed gets height 0.
const Heights monsterHArr[] = {
    {130, {4213}},
    {170, {4903}},
    {180, {3206, 4305, 6103, 7003, 7016}},
    {190, {3204, 4105, 4107, 4111, 4207, 4222, 4313, 4404, 4411, 4708, 4803, 6209, 7014}},
    {195, {2509, 2510, 2511, 2512, 2513, 4812, 8100, 8301, 8302, 8303}},
    {200,
     {4102, 4109, 4208, 4215, 4223, 4309, 4407, 4410, 4604, 4606, 4705, 4707, 4713, 4806, 5051, 6003, 6409,
      7015, 22301}},
    {205, {2514, 3207, 4310, 4311, 4408, 4409, 4702, 4706, 4807, 4811, 6412}},
    {210, {3202, 3205, 4201, 4216, 4306, 4308, 4405, 4605, 4703, 4704,
           4714, 4804, 4805, 5114, 6014, 6106, 6311, 6509, 7018, 21301}},
    {215, {4312, 6411, 23301}},
    {220, {4801, 4904, 5000, 10108}},
    {224, {4103, 4108, 4304, 4402, 6310, 20301}},
    {225, {4110, 4204, 4219, 4317, 4318, 4711, 4802, 4901, 6212, 6410}},
    {230,
     {3203, 4203, 4218, 4303, 4307, 4314, 4401, 4406, 4412, 4603, 4701, 4715, 4808, 4813, 4814,  4815, 4816,
      4817, 4818, 4819, 4821, 4822, 4823, 4824, 4825, 5022, 6015, 6211, 6312, 6512, 7017, 16301, 25301}},
    {235, {2508, 2516, 4113, 4820}},
    {240, {4902, 5055, 7008}},
    {245, {2507, 5117, 6210, 6309}},
    {255, {4112, 5054}},
    {265, {4905}},
    {270, {5053, 8104}},
    {275, {5052, 6110}},
    {280, {2303, 6510}},
    {290, {4106, 4315, 4601, 4710, 6511, 24301}},
    {320, {2168}},
};

const Heights heroHArr[] = {{135, {140003, 140004}}, {150, {140005, 140006, 140007, 140008}}};

// The array's size is deduced, so rows can be added to either table without changing a count. 0
// means that the model isn't listed.
template <std::size_t N> int heightOf(const Heights (&table)[N], int model) {
    for (const Heights& row : table)
        if (std::find(row.models.begin(), row.models.end(), model) != row.models.end()) return row.height;
    return 0;
}

// NPCs whose model is in the base package. The others are shown with the model of borrowedNpc.
constexpr int npcDefaultEquipFilter[] = {113, 118, 139, 140, 141, 143, 144, 145, 146, 147, 148, 149,
                                         165, 184, 186, 187, 188, 206, 209, 220, 260, 261, 262};
// Must itself have its model in the base package, since it is shown for the NPCs outside the list
// above.
constexpr int borrowedNpc = 154;

// The order matters: `g_get_guild_fu_li_item` picks by position, from 1.
constexpr int guildWelfare[] = {40081, 30046, 30003, 30042};

// Read in both directions, from NPC to job and gender and back, so neither side may repeat.
struct FirstRankModel {
    int npc;
    JobAndGender shows;
};
// Covers jobs 1 to 3 with genders 1 and 2. These NPCs are also in `npcDefaultEquipFilter`, so they
// keep their own models there.
constexpr FirstRankModel firstRankModels[] = {{144, {1, 1}}, {145, {2, 1}}, {146, {3, 1}},
                                              {186, {1, 2}}, {187, {2, 2}}, {188, {3, 2}}};

// By the colour class of an item, from 1.
constexpr int colourEffects[] = {9, 69, 11, 70, 12, 71, 14, 13, 72, 73, 101};

// Shared by the size and data functions below, so that both see the same list.
Value medalAttributes(int job, int level, int star) {
    return gdAchievementMedal[job][level]["stars"][star]["attr"];
}

std::string soundFile(const std::string& name) { return "data-a/sound/" + name + ".mp3"; }

} // namespace

// Returns the missing value after logging it, so callers can go on indexing without a check of
// their own. Each call with a bad id logs again.
Value rowOrError(const GameTable& table, int id, const char* complaint) {
    const Value found = table[id];
    if (found.isNothing()) Log::error(complaint + std::to_string(id));
    return found;
}

Value cb_get_item_data(int sid) { return rowOrError(gdItems, sid, "cb_get_item_data, unknown sid:"); }
Value cb_get_pet_data(int petid) { return rowOrError(gdPets, petid, "cb_get_pet_data, unknown petid:"); }
Value cb_get_monster_data(int mid) {
    return rowOrError(gdMonsters, mid, "cb_get_monster_data, unknown mid:");
}
Value cb_get_npc_data(int nid) { return rowOrError(gdNPC, nid, "cb_get_npc_data, unknown nid:"); }
Value cb_get_map_data(int mapID) { return rowOrError(gdMaps, mapID, "cb_get_map_data, unknown mapID:"); }

// Job 1 reads the text "job1" of the common layout.
std::string jobName(int job) { return getLayoutString("common", "job" + std::to_string(job)); }
Value cb_get_skill_data(int skillID) {
    constexpr int withoutRow = 6020; // has no row, but the core asks for it, so this isn't an error
    return skillID == withoutRow ? gdSkills[skillID]
                                 : rowOrError(gdSkills, skillID, "cb_get_skill_data, unknown skillID:");
}

// No separator is put between the two parts, so the layout text has to end with one.
std::string getIconFullPath(int sid) {
    return getLayoutString("common", "itemIconPath") + cb_get_item_icon(sid);
}

std::string cb_get_item_icon_with_count(int sid, std::int64_t count) {
    const Value item = cb_get_item_data(sid);
    if (item.isNothing() || sid != 2) return item["icon"].text();
    // Gold borrows the icons of items 9, 10 and 11 for small, medium and large amounts: 99 gives
    // 9, 250 gives 10, and 1000 gives 11.
    return cb_get_item_icon(count >= 1000 ? 11 : count >= 100 ? 10 : 9);
}

RequiredLevel g_get_item_require_level(int sid) {
    const Value item = cb_get_item_data(sid);
    return {item["rebornlvl"].num(), item["req_level"].num()};
}

ItemData g_get_item_data_ex(int sid) {
    const Value item = cb_get_item_data(sid);
    return {item["datax"].num(), item["datay"].num()};
}

int getAchievementMedalSize(int job, int level, int star) {
    return static_cast<int>(medalAttributes(job, level, star).length());
}

// An index past the size reads as type 0 with data 0.
MedalAttribute getAchievementMedalData(int job, int level, int star, int index) {
    const Value attribute = medalAttributes(job, level, star)[index];
    return {attribute["type"].num(), attribute["data"].num()};
}

// Picks out two attribute types and ignores the others. The values are assigned, not added, so the
// last attribute of a type counts.
SteelPattern get_prop_ItemInfoIsGangwen(const Key& pattern, const Key& level) {
    SteelPattern sum;
    for (const Value& attribute : gdSteelPatternData[pattern]["elems"][level]["attr"].list()) {
        if (attribute["type"].num() == Combat::prop_Monster_Damage_Add_percent)
            sum.damagePercent = attribute["data"].num();
        if (attribute["type"].num() == Combat::prop_Holy_Damage_ToMonster)
            sum.holyDamage = attribute["data"].num();
    }
    return sum;
}

std::string g_get_pet_star(int reborn, int level) {
    // Once a pet is reborn, its level no longer shows in the text.
    if (reborn > 0) return format("%d转", reborn);
    const int past = level - 1; // twelve stars make a stage
    // Subtracting 1 first makes the twelfth star close a stage: level 12 gives stage 0, star 12,
    // level 13 gives stage 1, star 1, and level 15 gives stage 1, star 3. Levels below 1 get the
    // fixed text.
    return level > 0 ? format("%d阶%d星", past / 12, past % 12 + 1) : "0阶0星";
}

std::string g_get_pet_anim_name(int petid, int level) {
    // Level 60 still uses the "n" animation; "s" starts at 61.
    return cb_get_pet_data(petid)["anim"][level > 60 ? "s" : "n"].text();
}

// Takes two steps, because the monster's row names its loot by text and a second table maps that
// name to the id.
int g_get_monster_reward_id(int mid) {
    const Value loot = cb_get_monster_data(mid)["reward"];
    return gdLootnametoID[loot.text()].num();
}

int g_get_monster_hp_pos_y(int mid) { return heightOf(monsterHArr, mid); }

int g_get_monster_name_pos_y(int mid) {
    const int height = g_get_monster_hp_pos_y(mid);
    // The name sits 20 above the HP bar, so monster 4213 has 130 and 150. A height of 0 stays 0,
    // so callers can still tell that the model isn't listed.
    return height ? height + 20 : 0;
}

int g_get_hero_hp_pos_y(int mid) { return heightOf(heroHArr, mid); }

std::string g_get_skill_sound(int skillID) {
    const std::string sound = cb_get_skill_data(skillID)["sound"].text();
    // A sound of one character or none, such as "0", means that the skill is silent.
    return sound.size() > 1 ? soundFile(sound) : "";
}

int g_get_npc_default_equip(int npcID) {
    const bool own = std::find(std::begin(npcDefaultEquipFilter), std::end(npcDefaultEquipFilter), npcID) !=
                     std::end(npcDefaultEquipFilter);
    return own ? npcID : borrowedNpc;
}

JobAndGender g_get_first_rank_job_test(int nid) {
    for (const FirstRankModel& model : firstRankModels)
        if (model.npc == nid) return model.shows;
    // Job 0 and gender 0, which tell the caller that this NPC shows no first-ranked player.
    return {};
}

int g_get_city_master_cloth(int job, int gender) {
    for (const FirstRankModel& model : firstRankModels)
        if (model.shows == JobAndGender{job, gender}) return model.npc;
    // Any other job or gender falls back to the model of job 1, gender 1.
    return 144;
}

int g_get_scene_pk_red_flag(int sceneID) {
    const Value flag = cb_get_map_data(sceneID)["pkred"];
    // Tests for a missing field and not for a false one, so that a stored 0 is kept as 0.
    return flag.isNothing() ? 1 : flag.num();
}

std::string musicFile(const std::string& music) {
    return soundFile(music.empty() || music == "0" ? "music_other" : music);
}

MonsterPlace g_get_map_monster_data(int sceneID, int index) {
    const Value monster = cb_get_map_data(sceneID)["monsters"][index];
    return {monster["id"].num(), monster["posx"].num(), monster["posy"].num()};
}

int g_get_map_monster_show_in_min_map(int sceneID, int index) {
    return cb_get_map_data(sceneID)["monsters"][index]["showInMinMap"].num();
}

// Event monsters have their own table, with fields "x" and "y" instead of "posx" and "posy". A map
// without such monsters isn't logged.
MonsterPlace g_get_map_event_monster_data(int sceneID, int index) {
    const Value boss = gdBossInMap[sceneID][index];
    return {boss["id"].num(), boss["x"].num(), boss["y"].num()};
}

// The level has no influence. Wings of 1 mean level 0, star 1 in the packed form.
Outfit g_get_default_equip(int, int gender) { return {gender == 2 ? 120003 : 120002, 120001, 1}; }
// The same clothes and weapon as the default outfit, but without wings.
Outfit g_get_tian_xia_di_yi_dress(int gender) { return {gender == 2 ? 120003 : 120002, 120001, 0}; }
Outfit g_get_pao_dian_lian_gong_dress(int gender) { return {gender == 2 ? 100346 : 100345, 0, 0}; }
Outfit g_get_cheng_ba_tian_xia_equip(int gender) {
    // Level 8, star 1, packed as 524289.
    constexpr int wings = 8 * 65536 + 1;
    return gender == 2 ? Outfit{60278, 60276, wings} : Outfit{60277, 60276, wings};
}

// Out-of-range indexes give the nearest end: 0 gives the first item and 9 the fourth.
int g_get_guild_fu_li_item(int index) { return guildWelfare[std::clamp(index, 1, 4) - 1]; }

// Finds the first level whose count is strictly higher than the current one, since neighbouring
// levels may grant the same. If levels 1 to 3 grant 1, 1 and 2, level 1 gives 3. The result is 0
// if no later level grants more.
int g_get_vip_next_emigraded_cnt(int vlvl) {
    const std::int64_t now = gdVIP[vlvl]["godwelfareexcnt"].num();
    const int last = gdVIP.value().length();
    for (int level = vlvl; level <= last; ++level)
        if (gdVIP[level]["godwelfareexcnt"].num() > now) return level;
    return 0;
}

int g_get_anim_order_data(int job, int direction, int action, int animType) {
    const Value own = gdAnimOrder[job];
    // Job 1 stands in only if the job has no table at all; a direction or action missing from the
    // job's own table isn't filled in from there.
    const Value order = (own.isNothing() ? gdAnimOrder[1] : own)[direction][action];
    if (order.isNothing()) return 0;
    const Value place = order[animType];
    // The two defaults differ: 0 if there is no order for this direction and action, 10 if there
    // is one that leaves out this type.
    return place.isNothing() ? 10 : place.num();
}

int g_get_effect_id_by_color_id(int colorId) {
    // The upper bound has to match the number of entries in `colourEffects`. Class 3 gives effect
    // 11.
    return colorId >= 1 && colorId <= 11 ? colourEffects[colorId - 1] : 0;
}

Value g_get_vip_data(int vipLevel, const Key& key) {
    // Level 0 means no VIP and has no row to expect, so it returns before the lookup could log an
    // error.
    if (vipLevel == 0) return 0;
    return parse_prop::orZero(rowOrError(gdVIP, vipLevel, "g_get_vip_data, unknown vipLevel:")[key]);
}
Value g_get_global_game_data(const Key& key) { return parse_prop::orZero(gdGameData[key]); }

// The table maps names to ids, so this searches it backwards and returns the first name with the
// id.
std::string get_npc_shop_name(int shopID) {
    for (const Key& name : gdShopname.value().keys())
        if (gdShopname[name] == shopID) return name.text();
    return "";
}

std::optional<int> g_get_bosslvl_byname(const std::string& name) {
    if (name.empty()) return Error::Success;
    const Value monster = findRow(gdMonsters, {{"name", name}}).row;
    // An unknown name gives an empty optional, which callers can tell from a monster of level 0.
    if (monster.isNothing()) return {};
    return monster["lvl"].num();
}

std::int64_t g_get_bossfreshtimebyeid(int eid) {
    const Value event = gdWorldMonEvent[eid], refresh = event["refresh"];
    if (refresh.isNothing()) return 0;
    const Value start = refresh["starttime"];
    // A start time takes precedence and is returned as it is. Only the interval is raised to 0 if
    // it is negative.
    return start.isNothing() ? std::max<std::int64_t>(event["interval"].num(), 0) : start.num();
}

// 1250 becomes "12.50%". Dividing as a real number keeps the decimals.
std::string twoDecimalPercent(const Value& hundredths) { return format("%.2f%%", hundredths.real() / 100); }

MagicLookTexts g_get_magichange_prop(int index, int level) {
    const Value row = gdSpecialWeaponEnhance[index][level];
    if (row.isNothing()) return {};
    const Value extra = row["attrs"][4];
    // The positions in "attrs" are fixed: 1 is attack, of which only the maximum is shown, 3 is
    // life and 4 the extra percentage. The fourth may be missing and then shows a plain "0"
    // without a percent sign.
    return {row["attrs"][1]["max"].text(), row["attrs"][3]["data"].num(), twoDecimalPercent(row["expmul"]),
            extra.isNothing() ? "0" : twoDecimalPercent(extra["data"])};
}

int g_get_playsound_type() { return SoundType::DROP_EQUIP; }
