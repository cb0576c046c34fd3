/*
 * Manages the list of items chosen for recycling, fills it from the bag by rule, and builds the
 * request from it. Every read checks the stored ids against the bag again, so an item that has
 * left it is never sent. The second part works out the experience, which depends on today's gains
 * and the month card.
 */
#include "logic/items/recycling.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/items/bag_items.h"
#include "logic/items/better_equipment.h"
#include "logic/items/item_rules.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network_ids.h"
#include "logic/state/shared_state.h"

#include <algorithm>
#include <cmath>

namespace {

// Empty after clear(); the first put() extends it to 25 entries, where 0 marks an empty slot.
std::vector<std::int64_t>& listed() { return sharedState->gVarRecycleIdx; }

// Goes through the bag in order, so if more than 25 items match, the later ones are left out.
template <class Test> void fillWith(Test takes) {
    RecycleList::clear();
    for (const ItemPtr& item : bagItems())
        if (takes(item->sid, gdItems[item->sid])) RecycleList::put(*item);
}

} // namespace

ItemPtr RecycleList::at(int slot) {
    // Checks the real length rather than `slots`, because a cleared list has no entries.
    return slot >= 1 && slot <= std::ssize(listed()) ? bagItem(listed()[slot - 1]) : ItemPtr();
}

std::vector<ItemPtr> RecycleList::items() {
    std::vector<ItemPtr> held;
    for (int slot = 1; slot <= slots; ++slot)
        if (const ItemPtr item = at(slot)) held.push_back(item);
    return held;
}

bool RecycleList::dropLost() {
    const auto isLost = [](std::int64_t iid) { return iid && !bagItem(iid); };
    // Must come before the replacement, after which no entry counts as lost. Writing 0 instead of
    // erasing keeps the other items in their slots.
    const bool any = std::ranges::any_of(listed(), isLost);
    std::ranges::replace_if(listed(), isLost, 0);
    return any;
}

void RecycleList::put(const Item& item) {
    // Refuses items outside the bag and duplicates, so an id is never sent twice.
    if (!bagItem(item.iid) || std::ranges::count(listed(), item.iid)) return;
    listed().resize(slots);
    const auto empty = std::ranges::find(listed(), 0);
    if (empty != listed().end()) *empty = item.iid;
}

void RecycleList::takeOut(std::int64_t iid) { std::ranges::replace(listed(), iid, 0); }
void RecycleList::clear() { listed().clear(); }

void RecycleList::fillWithOres() {
    fillWith([](std::int64_t sid, const Value& row) {
        return row["cate"].num() == ItemCategory::MATERIAL && isOre(sid);
    });
}

void RecycleList::fillWithEquipment(bool reborn) {
    fillWith([reborn](std::int64_t sid, const Value& row) {
        // Equipment that yields no experience is never listed.
        if (row["cate"].num() != ItemCategory::EQUIP || row["recycle_exp"].num() == 0) return false;
        const WeakerPiece worn = weakerWorn(row["type"].num());
        // Compared with the weaker of the worn pieces of this type. Only a piece that is both
        // stronger and suitable is kept back: equal power, or a strong piece that does not suit
        // the player, is listed.
        const bool isBetter = g_get_item_combat_num(sid) > worn.power && suitsPlayer(sid);
        return worn.position && !isBetter && (row["rebornlvl"].num() > 0) == reborn;
    });
}

Message RecycleList::request() {
    // Taken once, so that the count written first matches the ids that follow.
    const std::vector<ItemPtr> held = items();
    Message message(Network::MsgSpiderThorwItemRequest);
    message.int16(std::ssize(held));
    for (const ItemPtr& item : held) message.int64(item->iid);
    return message.int16(0).int16(0);
}

std::int64_t RecycleYield::of(std::int64_t exp) const {
    // Integer division drops the fraction: 150 at 35 percent gives 52. A card with a `backequip`
    // of 0.1 then makes it 57.2, rounded down to 57.
    const std::int64_t gained = exp * percent / 100,
                       card = HeroData::getProp(EntityProp::attr_months_card_type);
    if (card <= 0) return gained;
    return static_cast<std::int64_t>(
        std::floor(static_cast<double>(gained) * (1 + gdPrivilege[card]["backequip"].real())));
}

RecycleYield recycleYield() {
    const std::int64_t today = eventCounter(EID::hs_jyxz).x;
    // The limits are inclusive: at exactly 300,000,000 the share is still 100 percent, and one
    // point more lowers it to 60.
    if (today <= 300'000'000) return {today, 100, {7, 214, 9}};
    if (today <= 400'000'000) return {today, 60, {237, 202, 107}};
    if (today <= 600'000'000) return {today, 35, {223, 114, 20}};
    return {today, 5, {205, 0, 3}};
}

bool recyclesRebornEquipment() { return daysRoundedUp(serverOpenedAt(), storedWorldTime()) >= 3; }
