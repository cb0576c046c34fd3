#pragma once

#include "engine/node.h"

// The core's bar of tip icons above the shortcut bar. It shows at most one icon for each member of IconTips,
// and keeps them when the map changes.
void addIconTip(int kind, std::string word, Callback tapped);
void removeIconTip(int kind);
