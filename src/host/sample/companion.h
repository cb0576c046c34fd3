#pragma once

#include "logic/items/item_store.h"

// Puts a piece on at that place of the companion, or takes off the piece that lies there.
void dressCompanion(const Item& piece, int place);
