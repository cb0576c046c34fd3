#pragma once

#include "engine/node.h"

// In the node's own coordinates.
inline Point middleOf(const Node& node) { return {node.size().w / 2, node.size().h / 2}; }
