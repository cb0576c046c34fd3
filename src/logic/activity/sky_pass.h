#pragma once

#include "logic/tables/static_data.h"

// The floors of the sky pass, from 0. A rating is 1 for S, 2 for SS and 3 for SSS, and earns the reward tiers
// up to its own number.

inline constexpr int topRating = 3;

// Where the player's properties keep one fact of a floor: in two banks of 50 bits.
struct FloorBit {
    int property;
    int tier; // as isClaimed counts

    bool isSet() const;
};
FloorBit ratingBit(int floor, int rating);
FloorBit claimBit(int floor, int tier);

int bestRating(int floor);                   // 0 for none
Value floorMap(int floor);                   // its row of gdMaps
std::int64_t floorGift(int floor, int tier); // an item

Outfit g_get_best_clearance_player_equip(int map); // what the guardian of a floor wears
