#pragma once

#include "engine/geometry.h"

class Canvas;

// Whoever hosts the layer without the game's art may register one: it stands for the layers of a Figure that
// have no picture.
struct FigureSketch {
    using Draw = void(Canvas& canvas, int layer);
    using PlaceOfWords = Point(int layer); // of those that stand in for the picture
    FigureSketch(Draw* draw, PlaceOfWords* placeOfWords);

    Draw* const draw;
    PlaceOfWords* const placeOfWords;
};
