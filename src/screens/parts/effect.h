#pragma once

#include "screens/parts/effect_ids.h"

class Node;

// One of the core's, in the middle of what it adorns; nothing when the core has none.
Node* addEffect(Node& to, int effect, bool once = false); // once: it plays and goes
Node* addScaledEffect(Node& to, int effect, float width, float height);
inline Node* addScaledEffect(Node& to, int effect, float scale) {
    return addScaledEffect(to, effect, scale, scale);
}

// The glow that draws the eye to a button.
Node* addButtonGlow(Node& button, float width = 0.8f, float height = 1);
