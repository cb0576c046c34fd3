#pragma once

#include "logic/tables/static_data.h"

// The floors of the sky pass, counted from 0. A rating is 1 for S, 2 for SS and 3 for SSS. It unlocks the
// reward tiers up to the same number.

inline constexpr int topRating = 3;

// Where a flag of a floor is stored. Each kind of flag has two player properties of 50 bits.
struct FloorBit {
    int property;
    int tier; // the bit as isClaimed counts, from 1

    bool isSet() const;
};
FloorBit ratingBit(int floor, int rating);
FloorBit claimBit(int floor, int tier);

int bestRating(int floor);                   // 0 for none
Value floorMap(int floor);                   // its row of gdMaps
std::int64_t floorGift(int floor, int tier); // an item id

Outfit g_get_best_clearance_player_equip(int map); // what the guardian of a floor wears
