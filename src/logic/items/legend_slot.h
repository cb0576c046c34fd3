#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

inline constexpr int legendSlots = 10;
inline constexpr int patternsInTier = 5, patternTiers = 7, topPattern = patternsInTier * patternTiers;

// A slot for legend equipment. The piece in it has a legend level and a steel pattern level.
struct LegendSlot {
    int number; // from 1

    int position() const;
    ItemPtr piece() const { return gdUserItem.at(position()); }
    std::int64_t level() const;
    std::int64_t patternLevel() const;

    int patternType() const;
    Value levels() const;                          // of gdLegendUpgradeData
    Value patterns() const;                        // of gdSteelPatternData
    std::int64_t itemAt(std::int64_t level) const; // level 1's item activates the slot; 0 above the top level

    const char* label() const;                           // "武器"
    std::string pieceName(std::int64_t level = 1) const; // "天·主宰之刃"

    bool canImprove() const; // whether the bag has what it takes to activate, advance or forge it
};

// A pattern level within its tier, 1 to 5.
inline std::int64_t stepInTier(std::int64_t pattern) { return (pattern - 1) % patternsInTier + 1; }
