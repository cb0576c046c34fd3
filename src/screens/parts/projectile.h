#pragma once

#include "engine/node.h"

// An effect flies across what it is put into, and is gone when it arrives.
void flyProjectile(Node& in, NodePtr effect, Point from, Point to, int zOrder);
