#pragma once

#include "engine/node.h"

// Runs a change to many items and redraws the bag grids once at the end, not after each item.
void redrawBagsAfter(const Callback& changes);
