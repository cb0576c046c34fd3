/*
 * Keeps hero records by slot, an index from the ids of the player's own heroes to their slots, and
 * the heroes of other players by player. A record is created in a slot, filled through the setters
 * and then listed by g_user_hero_add, which takes the id from the record, so the id must be set
 * before that. Lookups by position or id go through the index to the slot and from there to the
 * record. The index holds only slot numbers, so an entry can outlast its record.
 */
#include "logic/role/user_hero.h"

#include "logic/runtime/startup.h"
#include "value/run.h"

#include <algorithm>

namespace {

const StartupStep loaded("script/userhero_fun");

Run<std::map<int, std::shared_ptr<UserHero>>> gdAllUserHero; // by slot
Run<std::map<std::int64_t, int>> gdUserHero;                 // slots of the player's heroes, by hero id
Run<std::map<std::int64_t, std::shared_ptr<OtherUserHero>>> gdOtherUserHero; // by player

// Gives null both for an empty `slot` and for a slot without a record.
std::shared_ptr<UserHero> heroIn(HeroSlot slot) {
    const auto found = slot ? gdAllUserHero->find(*slot) : gdAllUserHero->end();
    return found == gdAllUserHero->end() ? nullptr : found->second;
}

UserHeroPtr hero(HeroSlot slot) { return heroIn(slot); }

// A slot without a record is ignored, so a late write doesn't bring back a deleted hero.
template <class T> void write(int slot, T UserHero::*field, const T& value) {
    if (const auto hero = heroIn(slot)) (*hero).*field = value;
}

} // namespace

int g_user_hero_get_count() { return static_cast<int>(gdUserHero->size()); }

UserHeroPtr g_user_hero_get_by_num(int position) { return heroIn(g_user_hero_get_idx_by_num(position)); }

// Position 1 is the hero with the lowest id, because the map is sorted by id. Listing or removing
// a hero can therefore shift the positions of others.
HeroSlot g_user_hero_get_idx_by_num(int position) {
    // Must come before std::next, which may not step past the end of the map.
    if (position < 1 || position > g_user_hero_get_count()) return {};
    return std::next(gdUserHero->begin(), position - 1)->second;
}

// Counts from the start of the map, so the lowest id gives 1. An unlisted id gives 0, a position
// that g_user_hero_get_idx_by_num answers with no slot.
int g_user_hero_get_num_by_id(std::int64_t id) {
    const auto found = gdUserHero->find(id);
    return found == gdUserHero->end() ? 0 : static_cast<int>(std::distance(gdUserHero->begin(), found)) + 1;
}

int g_user_hero_get_idx_by_id(std::int64_t id) {
    return g_user_hero_get_idx_by_num(g_user_hero_get_num_by_id(id)).value_or(0);
}

// An unknown id turns into position 0, then into no slot and finally into null, so no step needs a
// check of its own.
UserHeroPtr g_user_hero_get_by_iid(std::int64_t id) {
    return g_user_hero_get_by_num(g_user_hero_get_num_by_id(id));
}

OtherUserHeroPtr g_other_user_hero_data_get(std::int64_t player) {
    const auto found = gdOtherUserHero->find(player);
    return found == gdOtherUserHero->end() ? nullptr : found->second;
}

std::int64_t g_get_user_hero_id(HeroSlot slot) { return hero(slot)->id; }
std::int64_t g_get_user_hero_sid(HeroSlot slot) { return hero(slot)->sid; }
std::int64_t g_get_user_hero_exp(HeroSlot slot) { return hero(slot)->exp; }
int g_get_user_hero_lvl(HeroSlot slot) { return hero(slot)->lvl; }
int g_get_user_hero_gender(HeroSlot slot) { return hero(slot)->gender; }
int g_get_user_hero_job(HeroSlot slot) { return hero(slot)->job; }
// Without a hero the result is the number 0 and not a text, so callers must expect both kinds of
// value.
Value g_get_user_hero_name(HeroSlot slot) { return hero(slot) ? Value(hero(slot)->name) : Value(0); }
std::int64_t g_get_user_hero_cbtdata(HeroSlot slot, int key) { return hero(slot)->cbtdata[key]; }
std::int64_t g_get_user_hero_exdata(HeroSlot slot, int key) { return hero(slot)->exdata[key]; }

// A record that is already in the slot is replaced by a fresh one, and its values are lost to
// later lookups.
void g_all_user_hero_create(int slot) { (*gdAllUserHero)[slot] = std::make_shared<UserHero>(); }
// Leaves the index alone: a listed hero still counts in g_user_hero_get_count, but looking it up
// gives null.
void g_all_user_hero_delete(int slot) { gdAllUserHero->erase(slot); }

// Also drops records that were never listed, which g_user_hero_clear keeps.
void g_all_user_hero_clear() {
    gdAllUserHero->clear();
    gdUserHero->clear();
}

void g_set_user_hero_id(int slot, std::int64_t id) { write(slot, &UserHero::id, id); }
void g_set_user_hero_sid(int slot, std::int64_t sid) { write(slot, &UserHero::sid, sid); }
void g_set_user_hero_exp(int slot, std::int64_t exp) { write(slot, &UserHero::exp, exp); }
void g_set_user_hero_lvl(int slot, int level) { write(slot, &UserHero::lvl, level); }
void g_set_user_hero_gender(int slot, int gender) { write(slot, &UserHero::gender, gender); }
void g_set_user_hero_job(int slot, int job) { write(slot, &UserHero::job, job); }
void g_set_user_hero_name(int slot, const std::string& name) { write(slot, &UserHero::name, name); }

// Doesn't use write, which replaces a whole field, because only one entry of cbtdata changes.
void g_set_user_hero_cbtdata(int slot, int key, std::int64_t value) {
    if (const auto hero = heroIn(slot)) hero->cbtdata.set(key, value);
}

void g_set_user_hero_exdata(int slot, int key, std::int64_t value) {
    if (const auto hero = heroIn(slot)) hero->exdata.set(key, value);
}

// Listing an id again moves it to the new slot. The record in the old slot stays until it is
// deleted.
void g_user_hero_add(int slot) {
    if (const auto hero = heroIn(slot)) (*gdUserHero)[hero->id] = slot;
}

void g_user_hero_clear() {
    // The records must go before the index, which alone knows which slots belong to the player.
    for (const auto& [id, slot] : *gdUserHero) gdAllUserHero->erase(slot);
    gdUserHero->clear();
}

void g_user_hero_rmv_by_id(std::int64_t id) {
    // The record's own id decides: the core may have changed it since it listed the hero.
    const auto found = std::find_if(gdUserHero->begin(), gdUserHero->end(), [id](const auto& listed) {
        const UserHeroPtr hero = heroIn(listed.second);
        // An entry without a record never matches, so it stays in the index.
        return hero && hero->id == id;
    });
    if (found == gdUserHero->end()) return;
    // The record goes first, because erasing the index entry makes `found` invalid, and the slot
    // is read from it.
    gdAllUserHero->erase(found->second);
    gdUserHero->erase(found);
}

// Replaces the player's whole record, so values added earlier by g_other_user_hero_exdata_add are
// gone.
void g_other_user_hero_data_add(std::int64_t player, const OtherUserHero& hero) {
    (*gdOtherUserHero)[player] = std::make_shared<OtherUserHero>(hero);
}

void g_other_user_hero_exdata_add(std::int64_t player, int key, std::int64_t value) {
    auto& hero = (*gdOtherUserHero)[player];
    // The subscript above adds a null pointer for a new player, so the record has to be made
    // before the value can be set.
    if (!hero) hero = std::make_shared<OtherUserHero>();
    hero->exdata.set(key, value);
}

void g_other_user_hero_clear() { gdOtherUserHero->clear(); }
