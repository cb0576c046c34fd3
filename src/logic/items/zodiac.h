#pragma once

#include "logic/items/item_store.h"

inline constexpr int zodiacSlots = 12, zodiacTiers = 4; // both count from 1; copper, silver, gold, jade
inline constexpr std::int64_t zodiacStone = 51067, zodiacRebirths = 5; // what composing asks for

int zodiacPosition(std::int64_t slot);
std::int64_t medalQuality(const ItemPtr& medal);
ItemPtr medalToWear(int slot); // the best in the bag, and of equals the first

// The medals of the zodiac that the player, or the viewed player, wears.
struct ZodiacSet {
    bool isOwn = true;

    int job() const;
    ItemPtr medal(int slot) const;
    int count(int quality) const;
    int tier() const;                      // the lowest quality of all twelve; 0 while one is missing
    std::vector<Value> attributes() const; // the entries for the wearer's job
};
