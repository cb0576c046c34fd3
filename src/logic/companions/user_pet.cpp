/*
 * Keeps the player's pets in slots that the core addresses by index, together with a list in the
 * order of their instance ids. The core creates a record, writes its fields and then lists it. The
 * game reads it by number or instance id, both of which are first turned into an index.
 * Separately, a small fixed table describes the skills that are the same for all pets.
 */
#include "logic/companions/user_pet.h"

#include "core/pets.h"
#include "logic/role/slot_records.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

namespace {

const StartupStep store("script/userpet_fun"), nodeSkills("script/pet_data_fun");

Run<SlotRecords<UserPet, &UserPet::iid>> pets;

UserPetPtr pet(int idx) { return pets->in(idx); }

// Tells three cases apart: without a record the result is the number 0, with a record that has the
// key it is the stored number, and with a record that lacks the key it is an empty Value. So a
// stored 0 differs from a value that was never set.
Value entry(int idx, Numbers UserPet::*numbers, int key) {
    const UserPetPtr record = pet(idx);
    const Numbers& kept = (*record).*numbers;
    return !record || kept.contains(key) ? Value(kept[key]) : Value();
}

// The position in this table is the skill's id, which is also passed to the core. Inserting or
// reordering rows changes the ids.
constexpr struct {
    const char *res, *name;
} NodePetSkill[] = {{"data-a/ui/ui_pet/pet_pickup_skill.png", "拾取"},
                    {"data-a/ui/ui_pet/pet_bag_skill.png", "背包"},
                    {"data-a/ui/ui_pet/pet_flag.png", "摆摊"}};

} // namespace

int g_user_pet_get_count() { return pets->count(); }
UserPetPtr g_user_pet_get_by_num(int number) { return pets->in(pets->slotAt(number)); }
UserPetPtr g_user_pet_get_by_iid(std::int64_t iid) { return g_user_pet_get_by_num(pets->positionOf(iid)); }
// The container reports a missing slot as an empty optional. Callers of this function get 0
// instead.
int g_user_pet_get_idx_by_num(int number) { return pets->slotAt(number).value_or(0); }
int g_user_pet_get_num_by_iid(std::int64_t iid) { return pets->positionOf(iid); }
int g_user_pet_get_idx_by_iid(std::int64_t iid) { return g_user_pet_get_idx_by_num(pets->positionOf(iid)); }

UserPetPtr g_user_pet_get_max_lv() {
    UserPetPtr best;
    // Numbers start at 1. A listed pet may have no record, because deleting a record leaves the
    // list alone, so such numbers are skipped. Only a strictly higher level replaces the best:
    // levels 30, 45, 45 give pet 2. Without any pets the result is an empty pointer.
    for (int number = 1; number <= pets->count(); ++number)
        if (const UserPetPtr next = g_user_pet_get_by_num(number); next && (!best || next->lvl > best->lvl))
            best = next;
    return best;
}

std::int64_t g_get_user_pet_iid(int idx) { return pet(idx)->iid; }
std::int64_t g_get_user_pet_sid(int idx) { return pet(idx)->sid; }
int g_get_user_pet_lvl(int idx) { return pet(idx)->lvl; }
std::int64_t g_get_user_pet_exp(int idx) { return pet(idx)->exp; }
int g_get_user_pet_state(int idx) { return pet(idx)->state; }
// Checks the record itself, because a missing one must give the number 0 and not an empty text.
Value g_get_user_pet_name(int idx) { return pet(idx) ? Value(pet(idx)->name) : Value(0); }
Value g_get_user_pet_data(int idx, int key) { return entry(idx, &UserPet::data, key); }
Value g_get_user_pet_exdata(int idx, int key) { return entry(idx, &UserPet::exdata, key); }

void g_all_user_pet_create(int idx) { pets->create(idx); }
void g_all_user_pet_delete(int idx) { pets->erase(idx); }
void g_all_user_pet_delete_by_iid(std::int64_t iid) { pets->eraseAllWith(iid); }
// Drops all records and the list at once, including records that were never added to the player's
// pets.
void g_all_user_pet_clear() { *pets = {}; }
void g_set_user_pet_iid(int idx, std::int64_t iid) { pets->write(idx, &UserPet::iid, iid); }
void g_set_user_pet_sid(int idx, std::int64_t sid) { pets->write(idx, &UserPet::sid, sid); }
void g_set_user_pet_lvl(int idx, int level) { pets->write(idx, &UserPet::lvl, level); }
void g_set_user_pet_exp(int idx, std::int64_t exp) { pets->write(idx, &UserPet::exp, exp); }
void g_set_user_pet_state(int idx, int state) { pets->write(idx, &UserPet::state, state); }
void g_set_user_pet_name(int idx, const std::string& name) { pets->write(idx, &UserPet::name, name); }
// Writes a single entry under the key; the pet's other attributes keep their values.
void g_set_user_pet_data(int idx, int key, std::int64_t value) {
    pets->write(idx, &UserPet::data, key, value);
}
void g_set_user_pet_exdata(int idx, int key, std::int64_t value) {
    pets->write(idx, &UserPet::exdata, key, value);
}
// Call this after the instance id has been set, because the list is ordered by it.
void g_user_pet_add(int idx) { pets->list(idx); }
void g_user_pet_clear() { pets->removeListed(); }
void g_user_pet_rmv_by_iid(std::int64_t iid) { pets->removeListed(iid); }

std::string pet_data_fun::get_pet_skill(int id, std::string_view key) {
    // Ids count from 0 here, unlike pet numbers and skill slots. An id outside the table gives "",
    // and so does a key other than "res" or "name".
    if (id < 0 || id >= std::ssize(NodePetSkill)) return "";
    return key == "res" ? NodePetSkill[id].res : key == "name" ? NodePetSkill[id].name : "";
}

void pet_data_fun::get_all_pet_skill() {
    for (int id = 0; id < std::ssize(NodePetSkill); ++id)
        addPetSkill(id, NodePetSkill[id].res, NodePetSkill[id].name);
}
