#pragma once

#include "logic/tables/static_data.h"

// Rules of single maps and events, which the core calls.

// Whether the monsters of a map look like players: 0 no, 1 yes, 2 on a challenge floor that the player has
// mastered, where all monsters are called guardians. The second function gives the outfit of each monster;
// the number for its wings is their level.
int g_get_map_change_cloths_flag(int mapID, int monsterID = 0);
Outfit g_get_map_monster_equip(int mapID, int monsterID);
bool hasMasteredFloor(std::int64_t floor); // of the sky pass, with the top rating

// On the tower-defence maps, some of the monsters are the player's own units. Touching a certain monster
// there lets the player choose another unit.
bool g_tafang_isTargetFriendly(int mapID, int monsterID);
void g_map_ghost_touched(int mapID, int monsterID);

int g_get_map_cant_use_skill_flag(int sceneID, int skillID); // 1 if the map or the current event bans it

// Whether the player may join a team on this map. Shows a toast if the level is too low.
bool g_check_jion_team(int mapID);
inline bool g_is_allowed_using_fly_shoes() { return false; }

bool g_get_can_auto_attack_in_map(int mapid);
bool g_need_clear_anim_cache(); // called when the player arrives on a map
// The index, from 1, of a random living boss in the map's list of monsters; -1 if there is none.
int g_get_dxgd_boss_positon(int mapID);

// On some cells, the point-holding event gives more points. The first function returns how many times as
// many, the second whether the player's map has such a cell there.
int pointMultiplier(int x, int y);
bool g_get_is_block_2p(int x, int y);

// Whether the player comes from the dominate road and isn't on the way to its next floor.
bool g_is_last_in_tianguan(int mapid);

// The world property with the data of the first-ranked player of a job and gender; 0 if there is none.
int firstRankData(int job, int gender);
// That player's name in brackets; nothing if there is none.
std::optional<std::string> g_get_first_rank_name(int job, int gender);

// A map can have an area with its own music. Returns that music; nothing outside the area.
std::optional<std::string> g_get_bgMusic_area(int mapid, double x, double y);

// The buff of the players that everybody hunts on some maps.
struct HuntedBuff {
    std::int64_t gid = 0, duration = 0;
    bool operator==(const HuntedBuff&) const = default;
};
std::optional<HuntedBuff> g_get_JieBiao_data(std::int64_t eid);

void g_set_map_gd_monster(int mapID); // lists the monsters of an instance on its minimap
void g_get_isneed_active_warsoul();   // offers the companion hero once the player has got far enough
inline void g_levelchange_after_handle() {}
