#pragma once

#include "screens/parts/effect.h"

inline constexpr int beforeWindows = -129; // a touch priority
inline constexpr int landingEffect = 165;

inline std::string looseFile(const Value& picture) { return "data-a/ui/unplist/" + picture.text(); }

inline void playEffectAt(Node& in, int effect, Point at) {
    if (Node* playing = addEffect(in, effect, true)) playing->setPosition(at);
}
