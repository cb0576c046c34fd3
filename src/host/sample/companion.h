#pragma once

#include "logic/items/item_store.h"

// Puts a piece of equipment on the companion at this place, or takes it off if it is worn there already.
void dressCompanion(const Item& piece, int place);
void addCompanionExp(std::int64_t exp);
