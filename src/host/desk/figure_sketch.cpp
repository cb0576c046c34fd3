// Replaces the missing art of a figure's layers with labelled sketches.
#include "screens/figures/figure_sketch.h"

#include "engine/draw.h"
#include "engine/palette.h"
#include "logic/enums.h"

namespace {

using namespace HeroModelType;

// The offsets belong to the shapes in sketch and must move with them. The shield's words, for
// example, sit at the centre of its plate: -96 + 60 / 2 = -66 and -56 + 72 / 2 = -20.
Point placeOfWords(int layer) {
    switch (layer) {
    case Type_Wing:
        return {-72, 56};
    case Type_Weapon:
        return {72, -52};
    case Type_Shield:
        return {-66, -20};
    default:
        return {0, 16};
    }
}

void sketch(Canvas& canvas, int layer) {
    using namespace palette;
    const auto part = [&canvas](Rect area, Colour colour, float radius) {
        canvas.plate(area, {colour, mix(colour, Ink, 0.45f), Bronze, radius});
    };
    switch (layer) {
    case Type_Wing:
        // Each pair meets at x = 0: with a reach of 76 the plates start at -76 and 0.
        for (const auto& [y, reach] : {std::pair{14.f, 76.f}, {40.f, 104.f}, {66.f, 120.f}})
            for (const float x : {-reach, 0.f}) part({x, y, reach, 30}, mix(Blue, Grey, 0.6f), 15);
        return;
    case Type_Cloth:
        // The legs end at y = -30 and the body starts at -40, so the body is drawn later to cover
        // the joint.
        for (const float x : {-24.f, 6.f}) part({x, -80, 18, 50}, Leather, 4);
        part({-36, -40, 72, 114}, Bronze, 16);
        return part({-22, 76, 44, 44}, Sand, 22);
    case Type_Weapon:
        part({67, -32, 10, 132}, White, 4);
        return part({52, -16, 40, 8}, Gold, 3);
    default:
        // The shield has no case of its own and is drawn here, as is any other layer.
        return part({-96, -56, 60, 72}, Leather, 22);
    }
}

const FigureSketch registered{sketch, placeOfWords};

} // namespace
