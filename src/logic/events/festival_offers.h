#pragma once

#include "logic/items/reward.h"

// What the festivals sell. Both the pages and the sample server use these rules.

// The row of a daily sale: the number of days in its window minus the full days that are left. Outside the
// window no days are left.
std::int64_t saleDay(int window);
inline Reward saleGood(const Value& row) { return {row["sid"].num(), row["cnt"].num(), true}; }

// The item in the cell of a look. Unlike in a reward cell, the key of the item for women is "f".
Reward lookOnSale(const Value& cell);

// An outfit with its weapon skin.
struct LookSet {
    static constexpr std::int64_t price = 49800;
    Reward outfit, weapon;
    int bodyLook, weaponLook;
};
LookSet lookSet(bool second);
bool summerSellsSecondSet();
