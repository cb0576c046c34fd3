#pragma once

#include "engine/geometry.h"

class Canvas;

// A host without the game's art can register a sketch, which is drawn for the layers of a Figure that have no
// picture.
struct FigureSketch {
    using Draw = void(Canvas& canvas, int layer);
    using PlaceOfWords = Point(int layer); // where the text goes that replaces the missing picture
    FigureSketch(Draw* draw, PlaceOfWords* placeOfWords);

    Draw* const draw;
    PlaceOfWords* const placeOfWords;
};
