#pragma once

#include "logic/companions/user_hero.h"
#include "logic/items/item_store.h"

inline constexpr int wornSlots = 10; // from the weapon, slot 1, to the shoes
int wornPosition(int slot);          // how requests refer to a slot, even for the companion hero

// The player or the companion hero, for features that both have. All values are 0 if there is no companion.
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
    std::int64_t enhanceLevel(int slot) const; // of the slot itself, not of the piece in it
    std::int64_t enhanceExp(int slot) const;

private:
    bool companion;
    UserHeroPtr hero;
};
