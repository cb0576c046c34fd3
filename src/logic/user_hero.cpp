/*
 * Counts companion heroes by the size of their stored sub-table.
 */
#include "logic/user_hero.h"

#include "logic/store.h"

int g_user_hero_get_count() { return static_cast<int>(gdvorlen::get_sub_size("hero", "user_hero")); }
