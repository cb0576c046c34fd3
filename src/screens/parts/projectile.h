#pragma once

#include "engine/node.h"

// Lets an effect fly across the node `in` and removes it when it arrives.
void flyProjectile(Node& in, NodePtr effect, Point from, Point to, int zOrder);
