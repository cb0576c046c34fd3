/*
 * Relates the gems in the bag to the sockets of the player's gear. Gear and socket numbers are
 * turned into item positions, which serve to look up the gem held there. canImproveGear compares
 * that gem with the best one of the same type in the bag. Other functions gather the inlaid gems
 * with their attributes for a job, and give back the gems that were put aside for refining.
 */
#include "logic/items/gems.h"

#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/id_sets.h"

namespace {

constexpr int firstSockets[gemGears] = {
    ItemPosition::Weapon_stone_begin,   ItemPosition::Cloth_stone_begin,
    ItemPosition::Bangle_stone_begin,   ItemPosition::Ring_stone_begin,
    ItemPosition::Belt_stone_begin,     ItemPosition::Helmet_stone_begin,
    ItemPosition::Neckless_stone_begin, ItemPosition::Bangle_Two_stone_begin,
    ItemPosition::Ring_Two_stone_begin, ItemPosition::Shoes_stone_begin,
};

std::int64_t levelOf(const ItemPtr& gem) { return gdItems[gem->sid]["level"].num(); }

} // namespace

// Sockets run downward from the first one: socket 1 is at the start position and socket 6 five
// below it.
int gemPosition(int gear, int socket) { return firstSockets[gear - 1] - (socket - 1); }

bool takesGems(int gear) {
    const Value needs = gdGemStoneData[gear];
    return roleLevelWeight() >= needs["level"].num() && eventCounter(EID::zzzl).x >= needs["zzzl"].num();
}

bool canChooseGear(int gear) {
    const std::int64_t level = gdGemStoneData[gear]["level"].num();
    // A requirement of at least levelsPerRebirth includes a rebirth, so the plain level is
    // compared only below that.
    return takesGems(gear) && (level >= levelsPerRebirth || HeroData::getLevel() >= level);
}

ItemPtr bestBagGem(int type) {
    // The position is negated so that the lower one wins between equal levels: (5, -30) ranks
    // above (5, -40).
    const auto rank = [](const ItemPtr& gem) { return std::pair(levelOf(gem), -gem->position); };
    ItemPtr best;
    for (const ItemPtr& item : gdUserItem.items()) {
        // This leaves out gems that are already in sockets, since gdUserItem holds those too.
        if (item->position < ItemProp::Player_Bag_Start || item->position > ItemProp::Player_Bag_End)
            continue;
        const Value row = gdItems[item->sid];
        if (row["cate"].num() != ItemCategory::STONE || row["type"].num() != type) continue;
        if (!best || rank(item) > rank(best)) best = item;
    }
    return best;
}

bool canImproveGear(int gear) {
    for (int socket = 1; socket <= gemSockets; ++socket) {
        const ItemPtr held = gdUserItem.at(gemPosition(gear, socket));
        if (held && !gdItems[held->sid]) continue; // newer than the client's tables, so nothing to compare
        // A filled socket is compared by the type of its gem, an empty one by its own number.
        const ItemPtr best = bestBagGem(held ? static_cast<int>(gdItems[held->sid]["type"].num()) : socket);
        if (best && (!held || levelOf(best) > levelOf(held))) return true;
    }
    return false;
}

std::vector<ItemPtr> inlaidGems() {
    std::vector<ItemPtr> gems = gdUserItem.items();
    std::erase_if(gems, [](const ItemPtr& item) {
        return item->position < ItemProp::Shoes_stone_begin - 9 ||
               item->position > ItemProp::Weapon_stone_begin;
    });
    return gems;
}

std::vector<Value> inlaidGemAttributes(int job) {
    using namespace Combat;
    constexpr IdSet forAllJobs{prop_Hit, prop_Crit, prop_CritExtraDamage, prop_RCrit, prop_crit_reduce};
    std::vector<Value> entries;
    for (const ItemPtr& gem : inlaidGems()) {
        const Value byJob = gdItems[gem->sid]["attr"];
        // The entry for the job comes first. Without one, the first entry counts, but only if its
        // attribute is useful to all jobs.
        if (byJob[job])
            entries.push_back(byJob[job]);
        else if (forAllJobs(byJob[1]["type"].num()))
            entries.push_back(byJob[1]);
    }
    return entries;
}

void returnRefiningGems() {
    // The list is emptied before the first gem is returned. An id that occurs three times is
    // returned three times, one gem each.
    for (const std::int64_t iid : std::exchange(*special_in_HC_left_pos_item_iid, {})) returnOneItem(iid);
}
