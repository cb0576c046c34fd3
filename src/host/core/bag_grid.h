#pragma once

#include "engine/node.h"

// For changes to many items at once: the grids are redrawn behind the last, and not behind each.
void redrawBagsAfter(const Callback& changes);
