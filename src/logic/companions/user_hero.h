#pragma once

#include "value/numbers.h"
#include "value/shared.h"
#include "value/value.h"

#include <optional>

// The companion hero, which players know as the war soul: the player's own, and those of other players, as
// the server last described them. A player has at most one: `g_user_hero_get_by_num(1)->lvl`.
struct UserHero {
    std::int64_t id = 0, sid = 0, exp = 0;
    int lvl = 0, gender = 0, job = 0; // gender and job as in HeroData
    std::string name;
    Numbers cbtdata; // by member of Combat
    Numbers exdata;  // by member of EntityProp
};
struct OtherUserHero {
    std::int64_t hid = 0, reason = 0;
    std::string name;
    int gender = 0, job = 0, lvl = 0, reborn = 0;
    std::int64_t combatdatanum = 0;
    Numbers exdata{}; // by member of EntityProp
};

using UserHeroPtr = Shared<UserHero>;
using OtherUserHeroPtr = Shared<OtherUserHero>;

// A hero's number is its position in the order of the ids, from 1.
int g_user_hero_get_count();
UserHeroPtr g_user_hero_get_by_num(int position);
int g_user_hero_get_num_by_id(std::int64_t id); // 0 for none
UserHeroPtr g_user_hero_get_by_iid(std::int64_t id);
OtherUserHeroPtr g_other_user_hero_data_get(std::int64_t player);

// The core keeps its records in slots, which it reuses. An empty slot, or none, reads as 0.
using HeroSlot = std::optional<int>;
HeroSlot g_user_hero_get_idx_by_num(int position);
int g_user_hero_get_idx_by_id(std::int64_t id); // 0 for none
std::int64_t g_get_user_hero_id(HeroSlot slot);
std::int64_t g_get_user_hero_sid(HeroSlot slot);
int g_get_user_hero_lvl(HeroSlot slot);
std::int64_t g_get_user_hero_exp(HeroSlot slot);
int g_get_user_hero_gender(HeroSlot slot);
int g_get_user_hero_job(HeroSlot slot);
Value g_get_user_hero_name(HeroSlot slot); // 0 for an empty slot, "" for a hero without a name
std::int64_t g_get_user_hero_cbtdata(HeroSlot slot, int key);
std::int64_t g_get_user_hero_exdata(HeroSlot slot, int key);

// For the core, which creates a record, fills it and then lists it. Writing to an empty slot has no effect.
void g_all_user_hero_create(int slot);
void g_all_user_hero_delete(int slot); // doesn't remove it from the list
void g_all_user_hero_clear();
void g_set_user_hero_id(int slot, std::int64_t id);
void g_set_user_hero_sid(int slot, std::int64_t sid);
void g_set_user_hero_lvl(int slot, int level);
void g_set_user_hero_exp(int slot, std::int64_t exp);
void g_set_user_hero_gender(int slot, int gender);
void g_set_user_hero_job(int slot, int job);
void g_set_user_hero_name(int slot, const std::string& name);
void g_set_user_hero_cbtdata(int slot, int key, std::int64_t value);
void g_set_user_hero_exdata(int slot, int key, std::int64_t value);
void g_user_hero_add(int slot);
void g_user_hero_clear(); // removes all listed heroes, with their records
void g_user_hero_rmv_by_id(std::int64_t id);
void g_other_user_hero_data_add(std::int64_t player, const OtherUserHero& hero);
void g_other_user_hero_exdata_add(std::int64_t player, int key, std::int64_t value);
void g_other_user_hero_clear();
