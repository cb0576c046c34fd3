#pragma once

#include "logic/role/character.h"

// Each equipment slot has up to six soul stones, which the player levels up with essence.
inline constexpr int soulStones = 6;

struct SoulSlot {
    Character who;
    int slot;

    Value needs() const; // what the slot requires, as `lv` and `reborn`
    bool isOpen() const;
    int property(int stone) const; // the property that holds the stone's level
    std::int64_t level(int stone) const { return who.prop(property(stone)); }
    std::string name(int stone) const;
    std::int64_t cost(int stone) const; // of the next level; 0 at the top level
    bool isOpen(int stone) const;
    int openStones() const; // the number of open stones; screens show that many, starting with the first
    bool canRaiseOne() const;
};

bool canRaiseSoulStone(const Character& who);
std::int64_t soulEssence();

inline constexpr std::int64_t essenceGoods[] = {50108, 50107, 50106}; // purchase requests number them from 1
