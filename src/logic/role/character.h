#pragma once

#include "logic/companions/user_hero.h"
#include "logic/items/item_store.h"

inline constexpr int WornSlots = 10; // from the weapon, slot 1, to the shoes
int wornPosition(int slot);          // as requests name a slot, also for the companion

// The player or the companion hero, for what both can raise. A companion that isn't there reads as 0.
class Character {
public:
    explicit Character(bool companion = false);

    bool isCompanion() const { return companion; }
    bool exists() const { return !companion || hero; }
    int job() const;
    int level() const;
    std::int64_t rebirths() const;
    std::int64_t prop(int property) const; // a member of EntityProp

    ItemPtr worn(int slot) const;
    std::int64_t enhanceLevel(int slot) const; // belongs to the slot, whatever is worn there
    std::int64_t enhanceExp(int slot) const;

private:
    bool companion;
    UserHeroPtr hero;
};
