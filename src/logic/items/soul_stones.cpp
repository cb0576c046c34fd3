/*
 * Decides which soul stones of an equipment slot are open and whether one can be raised. A slot
 * must be open itself, a stone may need levels of the stones before it, and the next level must
 * cost no more than the essence held. The stone levels are read from the character, but the
 * essence is the player's own.
 */
#include "logic/items/soul_stones.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"

// The table is keyed by the negated slot, so slot 3 reads row -3.
Value SoulSlot::needs() const { return gdSoulStoneEquipCondition[-slot]["req"]; }

bool SoulSlot::isOpen() const {
    // Pairs compare rebirths first, and levels only when those are equal: if rebirth 1 and level
    // 80 are needed, rebirth 2 at level 1 passes.
    return std::pair<std::int64_t, std::int64_t>(who.rebirths(), who.level()) >=
           std::pair(needs()["reborn"].num(), needs()["lv"].num());
}

int SoulSlot::property(int stone) const {
    // The properties run through all slots of one stone before the next stone: slot 2 of stone 3
    // is 1 + 2 * wornSlots after the first.
    return EntityProp::attr_stone_1_equip_1_lv + (slot - 1) + wornSlots * (stone - 1);
}

std::string SoulSlot::name(int stone) const {
    return gdSoulStone[who.job()][stone][level(stone)]["name"].text();
}

std::int64_t SoulSlot::cost(int stone) const {
    return gdSoulStone[who.job()][stone][level(stone) + 1]["consume"].num();
}

bool SoulSlot::isOpen(int stone) const {
    constexpr int alwaysOpen = 3;
    if (stone <= alwaysOpen) return true;
    const Value levels = gdSoulStoneCondition[stone]["reqlv"];
    // Each earlier stone in the same slot has its own required level.
    for (int before = 1; before < stone; ++before)
        if (level(before) < levels[before].num()) return false;
    return true;
}

int SoulSlot::openStones() const {
    int count = 0;
    for (int stone = 1; stone <= soulStones; ++stone) count += isOpen(stone);
    return count;
}

bool SoulSlot::canRaiseOne() const {
    if (!isOpen()) return false;
    for (int stone = 1; stone <= soulStones; ++stone)
        if (isOpen(stone) && cost(stone) > 0 && cost(stone) <= soulEssence()) return true;
    return false;
}

bool canRaiseSoulStone(const Character& who) {
    for (int slot = 1; who.exists() && slot <= wornSlots; ++slot)
        if (SoulSlot{who, slot}.canRaiseOne()) return true;
    return false;
}

std::int64_t soulEssence() { return HeroData::getProp(EntityProp::attr_stone_value); }
