#pragma once

#include "value/value.h"

// The player needs cultivation for a rebirth. This is how to get it, and what the rebirth costs.
Value exchangeRate(); // experience and coins for cultivation; nothing if the player's level is too low
std::int64_t exchangesLeft();
std::int64_t cultivationPrice(std::int64_t item);
std::int64_t levelAfterRebirth();
