/*
 * Takes things from the role, either one thing chosen by a roll or all lists at once. A single
 * loss goes through a table of functions that share one signature. For the lists, keepLists()
 * first packs the present state into callbacks and only then does clearLists() empty it; in the
 * other order there would be nothing left to keep. The returned callback clears again, runs the
 * kept callbacks and finally announces the result.
 */
#include "whole/losses.h"

#include "host/core/role_release.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/items/useritem_fun.h"
#include "logic/people/mailbox.h"
#include "logic/people/team_data.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "value/global.h"

namespace {

void loseSkill(std::size_t roll) {
    const std::vector<Key> skills = HeroData::getSkills();
    if (!skills.empty()) HeroData::clearSkill(skills[roll % skills.size()].number());
}

void loseItem(std::size_t roll) {
    const std::vector<ItemPtr> items = gdUserItem.items();
    if (items.empty()) return;
    const ItemPtr& item = items[roll % items.size()];
    takeFrom(*item, item->count);
}

void notifyPetsChanged() { Host::current().deliver(Message(Network::MsgUpdPetInfoBaseNotify)); }

void losePet(std::size_t roll) {
    if (const int pets = g_user_pet_get_count())
        g_user_pet_rmv_by_iid(g_user_pet_get_by_num(static_cast<int>(roll % pets) + 1)->iid);
    notifyPetsChanged();
}

void loseMail(std::size_t roll) {
    const std::vector<Mail> mails = mailsOldestFirst();
    if (mails.empty()) return;
    // A mail has an entry in two lists. The vector was filled before the first removal, so both
    // passes pick the same id.
    for (const char* part : {"maillist", "mailitem"})
        gdvorlen::clear_sub_data("mail", part, mails[roll % mails.size()].id);
    msgChange("HandleMessageMailDeleteNotify");
}

void loseCompanion(std::size_t) { way::in(Situation::NoCompanion)(Host::current()); }

void loseGuild(std::size_t) {
    way::in(Situation::NoGuild)(Host::current());
    msgChange("HandleMsgUpdPlayerAllyIDNotify");
}

// The order decides which loss a roll stands for in loseOneThing().
constexpr void (*losses[])(std::size_t) = {loseSkill, loseItem, losePet, loseMail, loseCompanion, loseGuild};

// Writes the item back to the index it had. The record is created first, then filled, and joins
// the list only when it is complete; listPet() and listCompanion() keep the same order.
void listItem(const Item& item) {
    g_all_user_item_create(item.idx);
    g_set_user_item_iid(item.idx, item.iid);
    g_set_user_item_sid(item.idx, item.sid);
    g_set_user_item_pid(item.idx, item.pid);
    g_set_user_item_position(item.idx, item.position);
    g_set_user_item_count(item.idx, item.count);
    for (const auto& [key, value] : item.data) g_set_user_item_data(item.idx, key, value);
    g_user_item_add(item.idx);
}

void listPet(int slot, const UserPet& pet) {
    g_all_user_pet_create(slot);
    g_set_user_pet_iid(slot, pet.iid);
    g_set_user_pet_sid(slot, pet.sid);
    g_set_user_pet_exp(slot, pet.exp);
    g_set_user_pet_lvl(slot, pet.lvl);
    g_set_user_pet_state(slot, pet.state);
    g_set_user_pet_name(slot, pet.name);
    for (const auto& [key, value] : pet.data) g_set_user_pet_data(slot, key, value);
    for (const auto& [key, value] : pet.exdata) g_set_user_pet_exdata(slot, key, value);
    g_user_pet_add(slot);
}

void listCompanion(int slot, const UserHero& hero) {
    g_all_user_hero_create(slot);
    g_set_user_hero_id(slot, hero.id);
    g_set_user_hero_sid(slot, hero.sid);
    g_set_user_hero_exp(slot, hero.exp);
    g_set_user_hero_lvl(slot, hero.lvl);
    g_set_user_hero_gender(slot, hero.gender);
    g_set_user_hero_job(slot, hero.job);
    g_set_user_hero_name(slot, hero.name);
    for (const auto& [key, value] : hero.cbtdata) g_set_user_hero_cbtdata(slot, key, value);
    for (const auto& [key, value] : hero.exdata) g_set_user_hero_exdata(slot, key, value);
    g_user_hero_add(slot);
}

// Captures the list by reference and its contents by copy, so the list has to outlive the
// callback.
template <class T> Callback keep(Run<T>& list) {
    return [&list, before = *list] { *list = before; };
}
Callback keep(const char* module, const char* list) {
    return [=, before = gdvorlen::get_data(module, list)] { gdvorlen::set_data(module, list, before); };
}

std::vector<Callback> keepLists() {
    std::vector<Callback> kept{keep("hero", "skill_list"), keep("mail", "maillist"), keep(gdTeamData),
                               keep(gdMyTeamData),         keep(gdGuildMemberData),  keep(gdFashList),
                               keep(gdSZTSData),           keep(gdStallSellRecord),  keep(gdXYZPList),
                               keep(gdYBZPList),           keep(gdJbpData),          keep(gdQmhbDonateRecord),
                               keep(gdQmhbAcceptRecord),   keep(gdWQPDDList)};
    for (const ItemPtr& item : gdUserItem.items()) kept.push_back([item] { listItem(*item); });
    // The slot is looked up now, because after clearing the number no longer leads to it.
    for (int number = 1; number <= g_user_pet_get_count(); ++number)
        kept.push_back([slot = g_user_pet_get_idx_by_num(number), pet = g_user_pet_get_by_num(number)] {
            listPet(slot, *pet);
        });
    if (const HeroSlot slot = g_user_hero_get_idx_by_num(1))
        kept.push_back([slot, hero = g_user_hero_get_by_num(1)] { listCompanion(*slot, *hero); });
    return kept;
}

void clearLists() {
    clearListsOfRole();
    HeroData::clearAllSkill();
    gdvorlen::clear_sub_all("mail", "maillist");
}

} // namespace

// The remainder picks the kind and the quotient picks the thing: with six kinds, 20 calls
// losePet(3). Passing the roll itself would tie the two together: rolls for losePet are all even,
// so of two pets it would always take the first.
void loseOneThing(std::size_t roll) { losses[roll % std::size(losses)](roll / std::size(losses)); }

Callback loseAllLists() {
    const std::vector<Callback> lists = keepLists();
    clearLists();
    return [lists] {
        clearLists(); // the sample server may have given something in the meantime
        for (const Callback& list : lists) list();
        // The announcements wait until the lists are full again, so that whoever reacts to them
        // doesn't read a half-filled state.
        g_update_stone_array(1);
        reportItems();
        notifyPetsChanged();
    };
}
