#pragma once

#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"

// Floors, prices and rewards of single activities.

// The bosses' forbidden land.
int activity_bsjd_getCurFloor(); // 0 elsewhere
int activity_bsjd_state();       // one bit for the boss of this floor and of each of the next five
std::int64_t g_get_bsjd_gold(int count);

// Instances. On a few maps the price follows the player's counter, and some counts have none.
std::optional<int>
g_get_clone_double_price(std::optional<int> map = {}); // of double rewards, by default here
std::optional<int> g_get_clone_double_saodang_price(std::optional<int> map = {}); // and with a sweep
std::int64_t g_get_material_rewardex_cnt(int map, std::int64_t item);
inline bool activity_has_crossreward(int map) { return bool(gdMaps[map]["crossreward"]); }

inline bool g_is_YB_Doing() { return sharedState->g_is_YB_Tip.PanelOpen; } // an escort's outcome is shown

// Secret realms.
std::string g_copysceret_get_recommend_str(int realm = 0);
std::string g_copysceret_get_map_name(int realm = 0);
std::int64_t g_copysceret_get_boss_id(int realm = 0);

// Rewards of single recharges, from 1; an unknown one is an error line.
inline int get_single_recharge_table_length() { return gdSingalRecharge.value().length(); }
std::int64_t get_single_recharge_article_id(int row);
std::string get_single_recharge_label_data(int row);
std::string get_single_recharge_label_desc(int row);
std::string get_single_recharge_label_property(int row);

int get_random_shine_position(const Value& size); // from 1
std::optional<int> g_get_fundid(int type);        // the event of a growth fund
