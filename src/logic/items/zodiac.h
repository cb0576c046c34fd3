#pragma once

#include "logic/items/item_store.h"

// Both count from 1. The tiers are copper, silver, gold and jade.
inline constexpr int zodiacSlots = 12, zodiacTiers = 4;
inline constexpr std::int64_t zodiacStone = 51067, zodiacRebirths = 5; // required to compose a medal

int zodiacPosition(std::int64_t slot);
std::int64_t medalQuality(const ItemPtr& medal);
ItemPtr medalToWear(int slot); // the best one in the bag; the first one if several are equal

// The zodiac medals that the player or the viewed player wears.
struct ZodiacSet {
    bool isOwn = true;

    int job() const;
    ItemPtr medal(int slot) const;
    int count(int quality) const;
    int tier() const;                      // the lowest quality among all twelve; 0 if one is missing
    std::vector<Value> attributes() const; // the entries for the wearer's job
};
