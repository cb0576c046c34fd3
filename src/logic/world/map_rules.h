#pragma once

#include "logic/tables/static_data.h"

// Rules of single maps and events that the core asks.

// Whether a map's monsters wear player looks: 0 no, 1 yes, 2 on a challenge floor that the player has
// mastered, where they are all called guardians. And what each of them wears; the wings by their level.
int g_get_map_change_cloths_flag(int mapID, int monsterID = 0);
Outfit g_get_map_monster_equip(int mapID, int monsterID);
bool hasMasteredFloor(std::int64_t floor); // of the sky pass, with the top rating

// On the tower-defence maps the player's own units stand among the monsters, and more can be called.
bool g_tafang_isTargetFriendly(int mapID, int monsterID);
void g_map_ghost_touched(int mapID, int monsterID);

int g_get_map_cant_use_skill_flag(int sceneID, int skillID); // 1 when it is banned there, or in the event
bool g_check_jion_team(int mapID);                           // a refusal is told
inline bool g_is_allowed_using_fly_shoes() { return false; }

bool g_get_can_auto_attack_in_map(int mapid);
bool g_need_clear_anim_cache();         // as the player has come to this map
int g_get_dxgd_boss_positon(int mapID); // of any living boss among the map's monsters, from 1; -1 for none

// The cells on which the point-holding event gives more: how many times as much, and whether the player's map
// has one there.
int pointMultiplier(int x, int y);
bool g_get_is_block_2p(int x, int y);

// Whether the player comes from the dominate road, and not to go straight on to its next floor.
bool g_is_last_in_tianguan(int mapid);

// The first-ranked player of a job, in brackets. Nothing when that one is of the other gender.
std::optional<std::string> g_get_first_rank_name(int job, int gender);

// The music of an area of the map; nothing outside it.
std::optional<std::string> g_get_bgMusic_area(int mapid, double x, double y);

// The buff that marks the players whom everybody hunts on some maps.
struct HuntedBuff {
    std::int64_t gid = 0, duration = 0;
    bool operator==(const HuntedBuff&) const = default;
};
std::optional<HuntedBuff> g_get_JieBiao_data(std::int64_t eid);

void g_set_map_gd_monster(int mapID); // lists the monsters of an instance on its minimap
void g_get_isneed_active_warsoul();   // proposes the companion hero when it is time
inline void g_levelchange_after_handle() {}
