/*
 * Reads the medals that one wearer has on and ranks those in the bag. A ZodiacSet holds nothing
 * but whose medals it stands for: medal() picks the item store by isOwn, and the other queries
 * read the items and their table rows anew on each call.
 */
#include "logic/items/zodiac.h"

#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/tables/static_data.h"

#include <algorithm>

// Positions run downwards from ItemPosition_Medal_Begin: slot 1 is one below it, slot 12 is twelve
// below.
int zodiacPosition(std::int64_t slot) { return ItemProp::ItemPosition_Medal_Begin - static_cast<int>(slot); }

std::int64_t medalQuality(const ItemPtr& medal) { return gdItems[medal->sid]["quality"].num(); }

ItemPtr medalToWear(int slot) {
    // Pairs compare by quality first. The position is negated so that the lower one wins a tie:
    // (3, -40) beats (3, -45).
    const auto rank = [](const ItemPtr& medal) { return std::pair(medalQuality(medal), -medal->position); };
    ItemPtr best;
    for (const ItemPtr& item : gdUserItem.items()) {
        if (item->position < ItemProp::Player_Bag_Start || item->position > ItemProp::Player_Bag_End)
            continue;
        const Value row = gdItems[item->sid];
        if (row["cate"].num() != zodiacMedal || row["type"].num() != slot) continue;
        if (!best || rank(item) > rank(best)) best = item;
    }
    return best;
}

int ZodiacSet::job() const { return isOwn ? HeroData::getJob() : GameData::getOtherRoleJob(); }

ItemPtr ZodiacSet::medal(int slot) const {
    return (isOwn ? gdUserItem : gdOtherUserItem).at(zodiacPosition(slot));
}

int ZodiacSet::count(int quality) const {
    int worn = 0;
    for (int slot = 1; slot <= zodiacSlots; ++slot) worn += medalQuality(medal(slot)) == quality;
    return worn;
}

int ZodiacSet::tier() const {
    // Starts at the highest tier, so eleven medals of quality 4 and one of 2 give 2.
    std::int64_t lowest = zodiacTiers;
    for (int slot = 1; slot <= zodiacSlots; ++slot) lowest = std::min(lowest, medalQuality(medal(slot)));
    return static_cast<int>(lowest);
}

std::vector<Value> ZodiacSet::attributes() const {
    std::vector<Value> entries;
    for (int slot = 1; slot <= zodiacSlots; ++slot)
        for (const Value& entry : gdItems[medal(slot)->sid]["attr"].list())
            if (entry["job"].num() == job()) entries.push_back(entry);
    return entries;
}
