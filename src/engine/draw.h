#pragma once

#include "engine/font.h"
#include "engine/picture_file.h"
#include "engine/widget.h"

#include <memory>

struct SDL_Renderer;

// A box with rounded corners and a border, lit from above: what buttons, windows and fields are made of.
struct Plate {
    Colour top, bottom, border;
    float radius = 6, thickness = 1.5f;
    int opacity = 255;
    float shine = 0; // 0 to 1, of the upper edge, inside the border
};

// Draws in the space of the node whose turn it is.
class Canvas {
public:
    explicit Canvas(SDL_Renderer* renderer);
    ~Canvas(); // before the renderer

    void push(const Node& node); // enter the node's space: place, scale, turn, fade, grey, clip
    void pop();

    void fill(Rect area, Colour colour, int opacity = 255);
    void plate(Rect area, const Plate& look);
    // Part of a picture may be drawn, for bars: 0 to 1 of its width and height, from its bottom left corner.
    void picture(const std::string& name, Rect area, bool nineSlice = false, Rect part = {0, 0, 1, 1});
    void sector(const std::string& name, Rect area, float part); // clockwise from the top, 0 to 1
    void text(const std::string& line, Point bottomLeft, int fontSize, Colour colour,
              const Colour* outline = nullptr);
    void centredText(const std::string& line, Rect area, int fontSize, Colour colour,
                     const Colour* outline = nullptr);

    // Places in the window are counted from its top left.
    Point fromWindow(Point pixel) const;
    Point toWindow(Point onCanvas) const;

private:
    struct Inside;
    std::unique_ptr<Inside> inside;
};
