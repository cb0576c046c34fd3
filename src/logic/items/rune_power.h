#pragma once

#include <cstdint>

// The combat power of runes, not rounded, with the warrior's weights. 0 if there is no such rune.
double g_getRune_combat(int idx);       // of the rune in this slot of the item store
double g_getonbodyRune_combat(int idx); // of the worn rune that has the same type
// Of the worn rune of a type, but only while the bag holds another one of that type.
double g_getonbodysmallRune_combat(std::int64_t type);
