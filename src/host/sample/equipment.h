#pragma once

#include "engine/node.h"
#include "host/sample/strength.h"

// Runs a change to pieces or runes that somebody may wear, such as an upgrade or a loss. Then updates the
// attributes and the looks of the role and the companion, and notifies the layer.
void changeWorn(const Callback& change);
