#pragma once

#include "value/value.h"

// The cultivation that the player's rebirth takes, and what it costs.
Value exchangeRate(); // experience and coins for cultivation; nothing where the level offers none
std::int64_t exchangesLeft();
std::int64_t cultivationPrice(std::int64_t item);
std::int64_t levelAfterRebirth();
