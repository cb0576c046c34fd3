#pragma once

#include "engine/node.h"

// The core's bar of tip icons above the shortcut bar. It has one icon for each member of IconTips and stays
// the same when the map changes.
void addIconTip(int kind, std::string word, Callback tapped);
void removeIconTip(int kind);
