#pragma once

#include "core/enums.h"
#include "value/numbers.h"
#include "value/shared.h"
#include "value/value.h"

inline constexpr int topPetLevel = 120, petSkillSlots = 12;

// A pet, as the server last described it.
struct UserPet {
    std::int64_t iid = 0, sid = 0, exp = 0;
    int lvl = 0, state = EntityPetState::pet_sleep;
    std::string name; // empty until the player gives it one
    Numbers data;     // by type of attribute
    Numbers exdata;   // by member of EntityProp

    std::int64_t rebirths() const { return exdata[EntityProp::attr_pet_reborn_cnt]; }
    // Slots count from 1; skill 0 is none.
    std::int64_t skill(int slot) const { return exdata[EntityProp::attr_pet_skill_id_begin + slot - 1]; }
    std::int64_t skillLevel(int slot) const {
        return exdata[EntityProp::attr_pet_skill_level_begin + slot - 1];
    }
};
using UserPetPtr = Shared<UserPet>;

inline bool isResting(const UserPetPtr& pet) { return pet && pet->state == EntityPetState::pet_sleep; }

// A pet's number is its position among the player's pets, in the order of their instance ids, from 1. Numbers
// and indexes are 0 if there is no such pet.
int g_user_pet_get_count();
UserPetPtr g_user_pet_get_by_num(int number);
UserPetPtr g_user_pet_get_by_iid(std::int64_t iid);
UserPetPtr g_user_pet_get_max_lv(); // if several have the highest level, the first of them
int g_user_pet_get_idx_by_num(int number);
int g_user_pet_get_num_by_iid(std::int64_t iid);
int g_user_pet_get_idx_by_iid(std::int64_t iid);

// By the core's index. Without a record, even the name is 0. A key that a record lacks gives nothing.
std::int64_t g_get_user_pet_iid(int idx);
std::int64_t g_get_user_pet_sid(int idx);
int g_get_user_pet_lvl(int idx);
std::int64_t g_get_user_pet_exp(int idx);
int g_get_user_pet_state(int idx);
Value g_get_user_pet_name(int idx);
Value g_get_user_pet_data(int idx, int key);
Value g_get_user_pet_exdata(int idx, int key);

// For the core, which creates a record, fills it and then adds it to the player's pets.
void g_all_user_pet_create(int idx);
void g_all_user_pet_delete(int idx); // this and the next function don't change the list of the player's pets
void g_all_user_pet_delete_by_iid(std::int64_t iid);
void g_all_user_pet_clear();
void g_set_user_pet_iid(int idx, std::int64_t iid);
void g_set_user_pet_sid(int idx, std::int64_t sid);
void g_set_user_pet_lvl(int idx, int level);
void g_set_user_pet_exp(int idx, std::int64_t exp);
void g_set_user_pet_state(int idx, int state);
void g_set_user_pet_name(int idx, const std::string& name);
void g_set_user_pet_data(int idx, int key, std::int64_t value);
void g_set_user_pet_exdata(int idx, int key, std::int64_t value);
void g_user_pet_add(int idx);
void g_user_pet_clear(); // removes all pets of the player, with their records
void g_user_pet_rmv_by_iid(std::int64_t iid);

// The skills that every pet has: picking up items, carrying items and keeping a stall.
namespace pet_data_fun {
std::string get_pet_skill(int id, std::string_view key); // "res" or "name"
void get_all_pet_skill();                                // passes each of them to the core
} // namespace pet_data_fun
