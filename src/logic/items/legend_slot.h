#pragma once

#include "logic/items/item_store.h"
#include "value/value.h"

inline constexpr int LegendSlots = 10;
inline constexpr int PatternsInTier = 5, PatternTiers = 7, TopPattern = PatternsInTier * PatternTiers;

// A place for legend equipment. Its piece has a legend level and a level of its steel pattern.
struct LegendSlot {
    int number; // from 1

    int position() const;
    ItemPtr piece() const { return gdUserItem.at(position()); }
    std::int64_t level() const;
    std::int64_t patternLevel() const;

    int patternType() const;
    Value levels() const;                          // of gdLegendUpgradeData
    Value patterns() const;                        // of gdSteelPatternData
    std::int64_t itemAt(std::int64_t level) const; // that of level 1 activates the slot; 0 beyond the top

    const char* label() const;                           // "武器"
    std::string pieceName(std::int64_t level = 1) const; // "天·主宰之刃"

    bool canImprove() const; // the bag holds what activates it, advances it or forges its next pattern
};

// A pattern level within its tier, 1 to 5.
inline std::int64_t stepInTier(std::int64_t pattern) { return (pattern - 1) % PatternsInTier + 1; }
