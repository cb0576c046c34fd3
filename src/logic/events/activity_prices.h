#pragma once

#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"

// Floors, prices and rewards of single activities.

// The bosses' forbidden land. Every map id from 577 on counts as one of its floors.
int activity_bsjd_getCurFloor(); // 0 on other maps
int activity_bsjd_state();       // a bit for the boss of this floor, and one for each of the next five floors
std::int64_t g_get_bsjd_gold(int count);

// The price of double rewards in an instance, without and with a sweep. The default is the current map. On
// some maps the price depends on the player's counter, and there is none at some counts.
std::optional<int> g_get_clone_double_price(std::optional<int> map = {});
std::optional<int> g_get_clone_double_saodang_price(std::optional<int> map = {});

std::int64_t g_get_material_rewardex_cnt(int map, std::int64_t item);
inline bool activity_has_crossreward(int map) { return bool(gdMaps[map]["crossreward"]); }

// Whether a screen shows the outcome of an escort.
inline bool g_is_YB_Doing() { return sharedState->g_is_YB_Tip.PanelOpen; }

// Secret realms.
std::string g_copysceret_get_recommend_str(int realm = 0);
std::string g_copysceret_get_map_name(int realm = 0);
std::int64_t g_copysceret_get_boss_id(int realm = 0);

// Rewards of single recharges. Rows count from 1, and an unknown one logs an error.
inline int get_single_recharge_table_length() { return gdSingalRecharge.value().length(); }
std::int64_t get_single_recharge_article_id(int row);
std::string get_single_recharge_label_data(int row);
std::string get_single_recharge_label_desc(int row);
std::string get_single_recharge_label_property(int row);

int get_random_shine_position(const Value& size); // from 1
std::optional<int> g_get_fundid(int type);        // the event id of a growth fund
