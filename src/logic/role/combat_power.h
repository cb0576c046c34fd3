#pragma once

#include "value/run.h"

#include <map>

// Combat power: the one number by which equipment and sets of attributes are ranked.

// What an attribute, a member of Combat, adds for a job. Screens add up what they show, and round the sum.
double g_combat_type_num(int type, double num, int job = 1);
double combatPowerOf(const Value& attribute, int job = 1);  // of a row with min and max, or with data
double wholeCombatPowerOf(const Value& attribute, int job); // also counts a range that begins at 0

// Of a kind of item, always as for a warrior.
double g_get_item_combat_num(std::int64_t sid);

// The same for the item in a slot of the store; each kind is counted once. Another role begins afresh.
inline Run<std::map<std::int64_t, double>> equipcombatindex{Until::RoleReleased}; // by kind of item
double g_default_combat_num_by_index(int idx);
double g_find_equip_combat_by_idx(int idx); // 0 while it isn't counted
