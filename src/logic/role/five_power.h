#pragma once

#include <cstdint>

// The power of the five elements. Its level is the lowest level of the five, and it unlocks six tiers of
// bonuses one after the other.
inline constexpr int fivePowerTiers = 6;

int CalculationFivePowerLevel();
bool isFivePowerOpen(int tier, int level); // tiers count from 0

// The sum of one bonus over all unlocked tiers, in hundredths of a percent.
struct FivePowerBonus {
    const char* field;
    std::int64_t operator()(int level) const;
};
inline constexpr FivePowerBonus CalculationFivePowerAdd{"all"}, // the power itself
    CalculationMdmgAdd{"mdmg"},                                 // damage to monsters
    CalculationDodgeAdd{"dodge"}, CalculationHitAdd{"hit"},
    CalculationCdmgAdd{"cdmg_per"},   // critical damage that the player deals
    CalculationRcdmgAdd{"rcdmg_per"}, // reduces the critical damage that the player takes
    CalculationExpAdd{"exp"};         // experience from monsters
