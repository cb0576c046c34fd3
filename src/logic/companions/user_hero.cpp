/*
 * Keeps the player's own heroes in slots and the heroes of other players in a map by player. For
 * the own heroes there are two layers: the records, which the core creates and fills by slot, and
 * a list of them in the order of their ids. A search by id goes from the id to the position in
 * that list, then to the slot and then to the record. The heroes of others have no slots and are
 * found directly by player.
 */
#include "logic/companions/user_hero.h"

#include "logic/role/slot_records.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

namespace {

const StartupStep loaded("script/userhero_fun");

Run<SlotRecords<UserHero, &UserHero::id>> heroes;
Run<std::map<std::int64_t, std::shared_ptr<OtherUserHero>>> gdOtherUserHero; // by player

UserHeroPtr hero(HeroSlot slot) { return heroes->in(slot); }

} // namespace

int g_user_hero_get_count() { return heroes->count(); }

UserHeroPtr g_user_hero_get_by_num(int position) { return hero(heroes->slotAt(position)); }

// Positions follow the ids, so listing or removing a hero can shift those of others. Don't keep a
// position across such a change.
HeroSlot g_user_hero_get_idx_by_num(int position) { return heroes->slotAt(position); }

int g_user_hero_get_num_by_id(std::int64_t id) { return heroes->positionOf(id); }

int g_user_hero_get_idx_by_id(std::int64_t id) {
    // An unknown id has position 0, which has no slot, and so the result is 0.
    return g_user_hero_get_idx_by_num(g_user_hero_get_num_by_id(id)).value_or(0);
}

UserHeroPtr g_user_hero_get_by_iid(std::int64_t id) {
    return g_user_hero_get_by_num(g_user_hero_get_num_by_id(id));
}

OtherUserHeroPtr g_other_user_hero_data_get(std::int64_t player) {
    // Uses find instead of [], so that asking for an unknown player doesn't add an empty entry to
    // the map.
    const auto found = gdOtherUserHero->find(player);
    return found == gdOtherUserHero->end() ? nullptr : found->second;
}

std::int64_t g_get_user_hero_id(HeroSlot slot) { return hero(slot)->id; }
std::int64_t g_get_user_hero_sid(HeroSlot slot) { return hero(slot)->sid; }
std::int64_t g_get_user_hero_exp(HeroSlot slot) { return hero(slot)->exp; }
int g_get_user_hero_lvl(HeroSlot slot) { return hero(slot)->lvl; }
int g_get_user_hero_gender(HeroSlot slot) { return hero(slot)->gender; }
int g_get_user_hero_job(HeroSlot slot) { return hero(slot)->job; }
// Only the name needs a check of the record: an empty slot has to give the number 0, which callers
// can tell from the empty text of a hero without a name.
Value g_get_user_hero_name(HeroSlot slot) { return hero(slot) ? Value(hero(slot)->name) : Value(0); }
std::int64_t g_get_user_hero_cbtdata(HeroSlot slot, int key) { return hero(slot)->cbtdata[key]; }
std::int64_t g_get_user_hero_exdata(HeroSlot slot, int key) { return hero(slot)->exdata[key]; }

void g_all_user_hero_create(int slot) { heroes->create(slot); }
void g_all_user_hero_delete(int slot) { heroes->erase(slot); }

// Replaces the whole container, so records that were created but not yet listed go as well.
// g_user_hero_clear starts from the list instead.
void g_all_user_hero_clear() { *heroes = {}; }

void g_set_user_hero_id(int slot, std::int64_t id) { heroes->write(slot, &UserHero::id, id); }
void g_set_user_hero_sid(int slot, std::int64_t sid) { heroes->write(slot, &UserHero::sid, sid); }
void g_set_user_hero_exp(int slot, std::int64_t exp) { heroes->write(slot, &UserHero::exp, exp); }
void g_set_user_hero_lvl(int slot, int level) { heroes->write(slot, &UserHero::lvl, level); }
void g_set_user_hero_gender(int slot, int gender) { heroes->write(slot, &UserHero::gender, gender); }
void g_set_user_hero_job(int slot, int job) { heroes->write(slot, &UserHero::job, job); }
void g_set_user_hero_name(int slot, const std::string& name) { heroes->write(slot, &UserHero::name, name); }

void g_set_user_hero_cbtdata(int slot, int key, std::int64_t value) {
    heroes->write(slot, &UserHero::cbtdata, key, value);
}

void g_set_user_hero_exdata(int slot, int key, std::int64_t value) {
    heroes->write(slot, &UserHero::exdata, key, value);
}

// Gets only the slot, so the id must already be written to the record: it decides the place in the
// list.
void g_user_hero_add(int slot) { heroes->list(slot); }

void g_user_hero_clear() { heroes->removeListed(); }

void g_user_hero_rmv_by_id(std::int64_t id) { heroes->removeListed(id); }

// Stores a new object instead of changing the old one. This also replaces the exdata collected so
// far, so values from g_other_user_hero_exdata_add have to be added after this call.
void g_other_user_hero_data_add(std::int64_t player, const OtherUserHero& hero) {
    (*gdOtherUserHero)[player] = std::make_shared<OtherUserHero>(hero);
}

void g_other_user_hero_exdata_add(std::int64_t player, int key, std::int64_t value) {
    auto& hero = (*gdOtherUserHero)[player];
    // For an unknown player, [] has just inserted a null pointer. The record is made here, so
    // extra data may arrive before the rest of the description.
    if (!hero) hero = std::make_shared<OtherUserHero>();
    hero->exdata.set(key, value);
}

void g_other_user_hero_clear() { gdOtherUserHero->clear(); }
