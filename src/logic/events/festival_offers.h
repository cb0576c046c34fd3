#pragma once

#include "logic/items/reward.h"

// What the festivals sell, as their pages and their server both work it out.

// The row of a daily sale: the whole days of its window less those that are left. Outside the window none
// are left.
std::int64_t saleDay(int window);
inline Reward saleGood(const Value& row) { return {row["sid"].num(), row["cnt"].num(), true}; }

// The cell of a look. Unlike in a reward, "f" is the item for women.
Reward lookOnSale(const Value& cell);

// An outfit with its weapon skin.
struct LookSet {
    static constexpr std::int64_t price = 49800;
    Reward outfit, weapon;
    int bodyLook, weaponLook;
};
LookSet lookSet(bool second);
bool summerSellsSecondSet();
