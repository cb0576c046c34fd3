#pragma once

#include "engine/geometry.h"

#include <string_view>

// Dark wood, old gold and parchment: the colours of widgets without a picture. Layouts use them by name.
namespace palette {

inline constexpr Colour Black{0, 0, 0}, White{255, 255, 255};
inline constexpr Colour Ink{22, 15, 10};      // outlines, the darkest background
inline constexpr Colour Wood{46, 32, 22};     // windows
inline constexpr Colour Board{70, 49, 32};    // rows, boxes and tabs on a window
inline constexpr Colour Leather{124, 74, 36}; // buttons
inline constexpr Colour Bronze{150, 112, 62}; // borders
inline constexpr Colour Gold{240, 196, 108};  // titles, selected items
inline constexpr Colour Cream{250, 236, 206}; // plain text
inline constexpr Colour Sand{188, 164, 126};  // secondary text
inline constexpr Colour Red{232, 84, 62}, Green{126, 200, 88}, Blue{104, 172, 232}, Purple{190, 120, 232};
inline constexpr Colour Orange{244, 146, 56}, Grey{140, 134, 126};

struct Named {
    std::string_view name;
    Colour colour;
};
inline constexpr Named Names[] = {
    {"black", Black}, {"white", White},     {"ink", Ink},       {"wood", Wood},
    {"board", Board}, {"leather", Leather}, {"bronze", Bronze}, {"gold", Gold},
    {"cream", Cream}, {"sand", Sand},       {"red", Red},       {"green", Green},
    {"blue", Blue},   {"purple", Purple},   {"orange", Orange}, {"grey", Grey},
};

} // namespace palette

inline Colour mix(Colour from, Colour to, float part) {
    const auto between = [part](int a, int b) {
        return static_cast<std::uint8_t>(a + (b - a) * part + 0.5f);
    };
    return {between(from.r, to.r), between(from.g, to.g), between(from.b, to.b)};
}
