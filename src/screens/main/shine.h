#pragma once

#include "engine/node.h"

// The looping effect on an icon of the main screen that has something for the player.
inline constexpr int shineTag = 6666;
inline bool isShining(const Node& icon) { return icon.childByTag(shineTag); }
void setShining(Node& icon, bool shines, Point fromCentre); // an effect that is already running goes on
