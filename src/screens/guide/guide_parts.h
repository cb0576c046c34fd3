/*
 * Puts an effect at a given point of a node, and does nothing if addEffect returns no node.
 */
#pragma once

#include "screens/parts/effect.h"

inline void playEffectAt(Node& in, int effect, Point at) {
    if (Node* playing = addEffect(in, effect, true)) playing->setPosition(at);
}
