/*
 * Answers questions about maps and events from the fixed tables here, from game tables such as
 * gdMaps and from the stored scene, world and player properties. Where no row matches, a lookup
 * falls back to a neutral answer such as 0, -1 or an empty optional. Two functions aren't plain
 * queries: g_set_map_gd_monster rewrites a map's list of monsters in gdMaps, and
 * g_is_last_in_tianguan clears a shared flag as it reads it.
 */
#include "logic/world/map_rules.h"

#include "core/alive_ghost_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/task_func.h"
#include "logic/activity/instance_rewards.h"
#include "logic/companions/user_hero.h"
#include "logic/events/event_counter.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/job.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "logic/tables/id_sets.h"
#include "logic/world/scene_props.h"
#include "value/change_table.h"
#include "value/random.h"

#include <algorithm>
#include <span>
#include <utility>

namespace {

constexpr int challengeFloor = 4; // a value of "special" in gdMaps
constexpr int worldBoss = 1132;
// Adding a map here makes its monsters look like players, gives them the outfits in units, marks
// the ids 200 to 203 as friendly and turns auto attack off.
constexpr IdSet towerDefence{MapID::fyzd, MapID::yxfyzd};

struct MonsterOutfit {
    int monster;
    Outfit outfit;
};
// The ids have to match the range in g_tafang_isTargetFriendly. A unit outside it would get its
// outfit but not count as the player's own.
constexpr MonsterOutfit units[] = {
    {200, {120085, 120084, 8}},
    {201, {110094, 110093, 7}},
    {202, {120094, 120093, 6}},
    {203, {120095, 120093, 5}},
};
constexpr MonsterOutfit heroes[] = {
    {1033, {120085, 120084, 8}}, {1034, {110094, 110093, 7}}, {1035, {120094, 120093, 6}},
    {1036, {120095, 120093, 5}}, {3179, {100094, 100102, 9}},
};
// isCastleGuard in name_label.cpp tests for the same ids, 5401 to 5408, so a new row here needs a
// wider range there.
constexpr MonsterOutfit champions[] = {
    {5401, {100086, 100084, 5}}, {5402, {120085, 120084, 4}}, {5403, {110086, 110084, 4}},
    {5404, {100085, 100084, 5}}, {5405, {120086, 120084, 6}}, {5406, {110085, 110084, 6}},
    {5407, {120104, 120102, 7}}, {5408, {999998, 999999, 9}},
};

std::span<const MonsterOutfit> outfitsOf(int map) {
    if (towerDefence(map)) return units;
    if (map == MapID::yxshg) return heroes;
    if (map == MapID::lzsc) return champions;
    return {};
}

// The world properties with the first-ranked players. Each job has two of them, one for either gender.
constexpr int firstRanks[][2] = {
    {WorldProp::prop_first_zs_data, WorldProp::prop_first_other_zs_data},
    {WorldProp::prop_first_fs_data, WorldProp::prop_first_other_fs_data},
    {WorldProp::prop_first_ds_data, WorldProp::prop_first_other_ds_data},
};

constexpr struct {
    int map, player, buff;
} hunts[] = {
    {1135, SceneProp::qmjb_curequip_owner, 30011},
    {1152, SceneProp::ghoul_player_id1, 30012},
    {1152, SceneProp::ghoul_player_id2, 30012},
};

// An area includes its corners. Of its edges, it only includes those on the right and at the top.
bool isInside(const std::vector<Value>& corners, double x, double y) {
    // Counts the edges that a line from the point to the right meets; an odd count means inside.
    // In a square from (0, 0) to (10, 10), the point (5, 5) meets just the right edge and is
    // inside, while (0, 5) meets the left one too and is outside.
    bool inside = false;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Value &from = corners[i], &to = corners[(i + 1) % corners.size()];
        const double x1 = from["x"].real(), y1 = from["y"].real(), x2 = to["x"].real(), y2 = to["y"].real();
        if (x1 == x && y1 == y) return true;
        // Leaving out the lower end counts a corner once where the outline passes through it
        // upwards or downwards. A horizontal edge has equal ends, so one of the two tests holds
        // for it and the division below has no zero divisor.
        if (y <= std::min(y1, y2) || y > std::max(y1, y2)) continue;
        if (x1 + (y - y1) * (x2 - x1) / (y2 - y1) >= x) inside = !inside;
    }
    return inside;
}

Value minimapRow(const Value& id, const Value& x, const Value& y, int showInMinMap) {
    Value row = Value::table();
    row.set("id", id);
    row.set("posx", x);
    row.set("posy", y);
    row.set("showInMinMap", showInMinMap);
    row.set("isOfInstance", true);
    return row;
}

std::vector<Value> instanceMonsters(int map) {
    if (map == fiveElementsInstance) {
        const Value element = gdWXFBMonsters[cb_get_scene_prop(SceneProp::wxfb_nature).num()];
        if (element.isNothing()) return {};
        const Value boss = element["bosspos"], monster = element["monsterpos"];
        return {minimapRow(element["bossid"], boss["x"], boss["y"], 0),
                minimapRow(element["monsterid"], monster["x"], monster["y"], 0)};
    }
    const Value boss = cb_get_scene_prop(SceneProp::sjbs_boss_id);
    // A missing property reads as 0, so without a boss the map gets no extra row.
    if (boss.num() <= 0) return {};
    return {minimapRow(boss, cb_get_scene_prop(SceneProp::sjbs_boss_posx),
                       cb_get_scene_prop(SceneProp::sjbs_boss_posy), 1)};
}

} // namespace

bool hasMasteredFloor(std::int64_t floor) {
    const bool upper = floor >= 50; // the floors are spread over two properties
    const std::int64_t rated =
        HeroData::getProp(upper ? EntityProp::attr_tg_evalution2_SSS : EntityProp::attr_tg_evalution1_SSS);
    // Floor 49 asks for number 50 in the first property, floor 50 for number 1 in the second,
    // since the numbers start at 1.
    return isClaimed(rated, static_cast<int>(upper ? floor - 50 : floor) + 1);
}

int g_get_map_change_cloths_flag(int mapID, int) {
    if (towerDefence(mapID) || mapID == MapID::yxshg) return 1;
    const Value map = gdMaps[mapID];
    // A challenge floor that isn't mastered gives 0, so its monsters keep their own look. The
    // result 2 also makes monsterName replace their names.
    if (map["special"].num() == challengeFloor) return hasMasteredFloor(map["sp_datax"].num()) ? 2 : 0;
    return mapID == MapID::lzsc;
}

Outfit g_get_map_monster_equip(int mapID, int monsterID) {
    for (const MonsterOutfit& row : outfitsOf(mapID))
        if (row.monster == monsterID) return row.outfit;
    return {monsterID, 0, 0};
}

bool g_tafang_isTargetFriendly(int mapID, int monsterID) {
    return towerDefence(mapID) && monsterID >= 200 && monsterID <= 203;
}

void g_map_ghost_touched(int mapID, int monsterID) {
    constexpr IdSet maps{1078, 1085, 1086};
    if (maps(mapID) && monsterID == 2202) openScreen("TowerDefenceSelectUnitPanel");
}

int g_get_map_cant_use_skill_flag(int sceneID, int skillID) {
    if (sceneID == 1027 || sceneID == 1033) return 1;
    const std::int64_t event = HeroData::getProp(EntityProp::attr_event_in);
    // In scene 4, the event pdlg leaves just skill 1001 usable. Elsewhere, the event gcz bans a
    // combined attack while the aim is friendly.
    if (sceneID == 4 && event == EID::pdlg) return skillID != 1001;
    return event == EID::gcz && isCombinedAttack(gdSkills[skillID]["skilltype"].num()) &&
           AliveGhostFunc::isTheAimFriendly();
}

bool g_check_jion_team(int mapID) {
    if (mapID != 1086 || roleRebirths() > 0 || HeroData::getLevel() >= 60) return true;
    uiNotify("", "", 16001);
    return false;
}

bool g_is_last_in_tianguan(int mapid) {
    // Reading the flag also clears it, so it holds back one answer. A second call for the same
    // arrival goes by the map id alone.
    if (std::exchange(sharedState->g_is_DominateData_goNextInstance, false)) return false;
    return mapid >= MapID::zzzl1 && mapid <= MapID::zzzl90;
}

int firstRankData(int job, int gender) {
    constexpr int genderIndex = 3;
    if (!isJob(job)) return 0;
    // Both properties of the job are tried, since the gender is taken from the stored data and not
    // from the column.
    for (const int data : firstRanks[job - 1])
        if (getWorldDataX(data) > 0 && getWorldData(data, genderIndex) == gender) return data;
    return 0;
}

std::optional<std::string> g_get_first_rank_name(int job, int gender) {
    // An invalid job gives an empty text, whereas a valid one without a first-ranked player gives
    // nothing, so a caller can tell the two apart.
    if (!isJob(job)) return "";
    const int data = firstRankData(job, gender);
    return data ? std::optional("(" + getWorldDataS(data) + ")") : std::nullopt;
}

std::optional<std::string> g_get_bgMusic_area(int mapid, double x, double y) {
    const Value area = gdMsicAreaMap[mapid];
    if (!isInside(area["point"].list(), x, y)) return {};
    return musicFile(area["sound"].text());
}

std::optional<HuntedBuff> g_get_JieBiao_data(std::int64_t eid) {
    const int map = SceneFunc::getCurrentMapID();
    const auto hunt = std::find_if(std::begin(hunts), std::end(hunts), [&](const auto& row) {
        return row.map == map && cb_get_scene_prop(row.player).num() == eid;
    });
    if (hunt == std::end(hunts)) return {};
    const Value buffs = gdvorlen::get_data("GhostBuffList", std::to_string(eid));
    std::int64_t last = 0;
    for (const Key& buff : buffs.keys()) {
        last = buffs[buff]["gid"].num();
        if (last == hunt->buff) return HuntedBuff{last, buffs[buff]["duration"].num()};
    }
    // If the hunt's buff isn't in the list, the result has the gid read last, or 0 for an empty
    // list.
    return HuntedBuff{last, 0};
}

void g_set_map_gd_monster(int mapID) {
    if (mapID != fiveElementsInstance && mapID != worldBoss) return;
    std::vector<Value> rows = gdMaps[mapID]["monsters"].list();
    // Remove the monsters that were added on the last visit.
    std::erase_if(rows, [](const Value& row) { return bool(row["isOfInstance"]); });
    for (const Value& monster : instanceMonsters(mapID)) rows.push_back(monster);
    // The list is rebuilt with keys from 1, so the removed rows leave no gaps.
    Value monsters = Value::table();
    for (std::size_t i = 0; i < rows.size(); ++i) monsters.set(i + 1, rows[i]);
    changeTable(gdMaps, mapID, "monsters", monsters);
}

void g_get_isneed_active_warsoul() {
    if (!hasEnteredGame()) return; // the server may list the companion after the quests
    if (!g_user_hero_get_by_num(1) && TaskFunc::getFirstMainLineTask() >= 420) openScreen("HeroloadingPanel");
}

bool g_get_can_auto_attack_in_map(int mapid) { return !towerDefence(mapid); }

bool g_need_clear_anim_cache() {
    const int map = SceneFunc::getCurrentMapID();
    return map == MapID::tc || map == MapID::wc;
}

int g_get_dxgd_boss_positon(int mapID) {
    std::vector<int> living;
    int place = 0;
    for (const Value& monster : gdMaps[mapID]["monsters"].list()) {
        // Counts ordinary monsters too, since the result is a place in the whole list. With living
        // bosses at places 3 and 5, the function returns 3 or 5.
        ++place;
        const int id = static_cast<int>(monster["id"].num());
        if (gdMonsters[id]["isBoss"].num() != 1) continue;
        const Value event = map_instance_get_world_mon_id(id);
        if (event &&
            gdvorlen::get_sub_data("activity", "world_boss_list_ex", event.num(), "world_boss_state") == 1)
            living.push_back(place);
    }
    return living.empty() ? -1 : randomOf(living);
}

int pointMultiplier(int x, int y) {
    // By the distance from the centre. Each point also exists mirrored on both axes.
    constexpr struct {
        int across, down, times;
    } points[] = {{0, 0, 5}, {3, 0, 3}, {0, 3, 3}, {8, 0, 2}, {0, 8, 2}, {5, 3, 2}, {3, 5, 2}};
    // Cell (40, 17) is 5 across and 3 down from the centre at (35, 20), so it counts twice; (32,
    // 20) is 3 across and counts three times.
    for (const auto& point : points)
        if (std::abs(x - 35) == point.across && std::abs(y - 20) == point.down) return point.times;
    return 1;
}

bool g_get_is_block_2p(int x, int y) {
    return SceneFunc::getCurrentMapID() == MapID::jqbg && pointMultiplier(x, y) > 1;
}
