#pragma once

#include "value/run.h"

#include <map>

// Combat power is a single number that ranks equipment and sets of attributes.

// The combat power of one attribute for a job. `type` is a member of Combat. Screens add these up and round
// only the sum.
double g_combat_type_num(int type, double num, int job = 1);
double combatPowerOf(const Value& attribute, int job = 1);  // of a row with min and max, or with data
double wholeCombatPowerOf(const Value& attribute, int job); // the same, but includes ranges that start at 0

// The combat power of an item id, always with the warrior's weights.
double g_get_item_combat_num(std::int64_t sid);

// The same for the item in a slot of the store. The results are cached by item id until the role changes.
inline Run<std::map<std::int64_t, double>> equipcombatindex{Until::RoleReleased};
double g_default_combat_num_by_index(int idx);
double g_find_equip_combat_by_idx(int idx); // only looks into the cache; 0 if the item isn't there
