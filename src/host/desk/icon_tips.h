#pragma once

#include "engine/node.h"

// The core's bar of tip icons over the shortcut bar: one icon for each member of IconTips, on every map.
void addIconTip(int kind, std::string word, Callback tapped);
void removeIconTip(int kind);
