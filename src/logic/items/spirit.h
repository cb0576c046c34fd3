#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

inline constexpr int topSpirit = 15;

// The spirit in a piece of equipment.
struct Spirit {
    explicit Spirit(const ItemPtr& piece); // level and experience are 0 if the player no longer has the piece

    Value row; // in gdAddSpiritData: the costs, and the levels by number
    std::int64_t level, exp;

    std::int64_t needFor(std::int64_t reached) const { return row[reached]["reqexp"].num(); }
    std::int64_t gathered() const; // experience of all levels so far, which is what a transfer moves
    std::int64_t asMaterial() const { return row["spiritexp"].num() + gathered(); }
    Spirit with(std::int64_t added) const;
};
