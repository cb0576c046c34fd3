#pragma once

#include "screens/parts/effect_ids.h"

class Node;

// Adds one of the core's effects in the middle of a node. Returns null when the core doesn't have it. With
// `once`, the effect plays once and is removed.
Node* addEffect(Node& to, int effect, bool once = false);
Node* addScaledEffect(Node& to, int effect, float width, float height);
inline Node* addScaledEffect(Node& to, int effect, float scale) {
    return addScaledEffect(to, effect, scale, scale);
}

// The glow that draws the eye to a button.
Node* addButtonGlow(Node& button, float width = 0.8f, float height = 1);
