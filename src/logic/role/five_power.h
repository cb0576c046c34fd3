#pragma once

#include <cstdint>

// The power of the five elements. The lowest of their levels is the power level, which opens six tiers of
// bonuses, one after the other.
inline constexpr int fivePowerTiers = 6;

int CalculationFivePowerLevel();
bool isFivePowerOpen(int tier, int level); // from 0

// What all open tiers add to something, in hundredths of a percent.
struct FivePowerBonus {
    const char* field;
    std::int64_t operator()(int level) const;
};
inline constexpr FivePowerBonus CalculationFivePowerAdd{"all"}, // to the power itself
    CalculationMdmgAdd{"mdmg"},                                 // to the damage to monsters
    CalculationDodgeAdd{"dodge"}, CalculationHitAdd{"hit"},
    CalculationCdmgAdd{"cdmg_per"},   // to critical damage
    CalculationRcdmgAdd{"rcdmg_per"}, // off critical damage that the player takes
    CalculationExpAdd{"exp"};         // from monsters
