#pragma once

#include "engine/node.h"

// The texts and pictures by which a player recognizes a node and all that is visible in it. Names also tell
// the core's own icons apart, because the core names them after their items.
std::string contentOf(const Node& node, bool withNames);
