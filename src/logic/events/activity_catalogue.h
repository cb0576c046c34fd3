#pragma once

#include "logic/tables/static_data.h"
#include "value/run.h"

// The data of the daily activities in the game tables, and when each is held. Missing data reads as 0 or "".

// `activity` is a member of EID. An unknown one logs an error.
Value get_activity_data(int activity);
inline Value get_activity_data(int activity, const Key& field) { return get_activity_data(activity)[field]; }
inline constexpr TextOf get_activity_name{get_activity_data, "name"};
inline constexpr TextOf get_activity_desc{get_activity_data, "summary"};
inline constexpr TextOf get_activity_reward_desc{get_activity_data, "mainreward"};
inline constexpr NumberOf get_activity_reward_id{get_activity_data, "loot"};
inline constexpr NumberOf get_activity_npc_id{get_activity_data, "npc"};
inline constexpr NumberOf get_activity_data_x{get_activity_data, "datax"}; // usually the turns per day
inline constexpr NumberOf get_activity_data_y{get_activity_data, "datay"}; // the escort's turns per day
inline constexpr NumberOf get_activity_data_z{get_activity_data, "dataz"};
RequiredLevel get_activity_require_level(int activity);
std::int64_t get_event_vip_add_count(int activity, int vipLevel); // turns per day, with a VIP's extra ones
std::optional<std::int64_t> get_activity_need_item_count(int activity);
inline int get_activity_id_by_id_name(const std::string& name) { return gdEventAbbr[name].num(); }
inline double activity_get_boss_scale(int monster) { return scaleOr1(gdMonsters[monster]["scale"]); }

// The rows of gdEventTime, counted from 1. There is one for each time of day at which an activity is held.
Value get_time_activity_data(int row);
int get_time_activity_visible(int row);
int get_time_activity_visible_cnt();

// The lists of the activity hall, called views. Positions start at 1. A function that doesn't support the
// view logs an error.
namespace ActivityView {
enum { time_activity, daily_dungeon, day_activity, world_boss, scene_boss, week_activity };
}
struct ActivityTime {
    std::int64_t start = 0, stop = 0; // seconds after local midnight, both inclusive
};
struct ActivityNpc {
    int id = 0;
    std::string name{};
};
struct BossPlace {
    int map = 0, x = 0, y = 0;
    std::string mapName{};
};
int activity_get_activity_cnt(int view);
int activity_get_activity_id(int view, int position); // for a boss, the id of its event
std::string activity_get_activity_name(int view, int position);
std::string activity_get_activity_desc(int view, int position);
std::string activity_get_activity_reward(int view, int position);
ActivityTime activity_get_activity_time(int view, int position);
RequiredLevel activity_get_activity_level(int view, int position);
int activity_get_activity_enter_max(int view, int position);
ActivityNpc activity_get_activity_npc(int view, int position);
int activity_get_boss_id(int view, int position);
RequiredLevel activity_get_boss_require_level(int view, int position);
std::int64_t activity_get_boss_max_exp(int view, int position);
BossPlace activity_get_boss_map_id(int view, int position);
std::optional<int> activity_get_activity_index(int view, int activity); // from 0
int activity_get_activity_type(int activity);                           // the first view that lists it

// Bosses, by the id of their event.
Value get_world_boss_data(int event);
BossPlace activity_get_boss_pos(int event); // without the map's name
RequiredLevel g_get_boss_require_level(int event);

// The tabs of gdEventByTab and their entries. Both count from 0.
int copy_get_event_cnt(std::optional<int> view);
int copy_get_event_id(std::optional<int> view, int position);

// The items that are shown as rewards. Positions start at 1.
inline int activity_get_activity_reward_cnt(const Key& key) { return gdLootsToShow[key].length(); }
inline int activity_get_activity_reward_icon(const Key& key, int position) {
    return gdLootsToShow[key][position].num();
}
inline int get_treasure_house_reward_cnt(int reward) { return gdLootsToShow[37][reward].length(); }
inline int get_treasure_house_reward_sid(int reward, int position) {
    return gdLootsToShow[37][reward][position].num();
}
inline int get_dark_palace_reward_cnt() { return activity_get_activity_reward_cnt(500); }
inline int get_dark_palace_reward_sid(int position) {
    return activity_get_activity_reward_icon(500, position);
}

// The schedule.
int g_get_activity_state(std::int64_t time, int activity); // 1: running, 0: not running, -1: has no times
// 0 before the siege, 1 during it and 2 after it. `time` is used as it is, without a time zone.
int g_get_gcz_state(std::int64_t time = 0);
bool g_check_dailyevent(std::int64_t time); // whether the running activity still has to be announced
void set_event_daily();                     // marks the activity that the last check found as announced

// The versions of the server's activity scripts, by script id. The core writes entries such as `{ Ver = 2 }`.
inline Run<Value> tActivityCfgVer{Value::table()};
std::int64_t GetActivityCfgVer(std::int64_t script); // 1 without an entry
