#pragma once

#include "logic/role/character.h"

// Each worn slot carries up to six soul stones, which rise for the player's essence.
inline constexpr int SoulStones = 6;

struct SoulSlot {
    Character who;
    int slot;

    Value needs() const; // lv and reborn
    bool isOpen() const;
    int property(int stone) const; // of its level
    std::int64_t level(int stone) const { return who.prop(property(stone)); }
    std::string name(int stone) const;
    std::int64_t cost(int stone) const; // of its next level; 0 at the top
    bool isOpen(int stone) const;
    int openStones() const; // their number: the first ones are shown, whichever have opened
    bool canRaiseOne() const;
};

bool canRaiseSoulStone(const Character& who);
std::int64_t soulEssence();

inline constexpr std::int64_t essenceGoods[] = {50108, 50107, 50106}; // a purchase names them from 1
