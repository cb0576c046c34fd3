#pragma once

#include "screens/parts/effect.h"

inline constexpr int beforeWindows = -129; // a touch priority

inline void playEffectAt(Node& in, int effect, Point at) {
    if (Node* playing = addEffect(in, effect, true)) playing->setPosition(at);
}
