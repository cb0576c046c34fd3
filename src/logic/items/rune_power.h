#pragma once

#include <cstdint>

// The combat power of runes, not rounded, and weighed as for a warrior. 0 where there is no such rune.
double g_getRune_combat(int idx);                      // of the one in this slot of the item store
double g_getonbodyRune_combat(int idx);                // of the worn one of its type
double g_getonbodysmallRune_combat(std::int64_t type); // of the worn one, while the bag holds another
