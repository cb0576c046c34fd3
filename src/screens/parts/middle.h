#pragma once

#include "engine/node.h"

inline Point middleOf(const Node& node) { return {node.size().w / 2, node.size().h / 2}; } // in its own space
