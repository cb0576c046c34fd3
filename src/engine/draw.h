#pragma once

#include "engine/font.h"
#include "engine/picture_file.h"
#include "engine/widget.h"

#include <memory>

struct SDL_Renderer;

// A box with rounded corners and a border, lit from above. Buttons, windows and fields are drawn with it.
struct Plate {
    Colour top, bottom, border;
    float radius = 6, thickness = 1.5f;
    int opacity = 255;
    float shine = 0; // 0 to 1: how brightly the upper edge shines, inside the border
};

// Draws in the coordinates of the node that was pushed last.
class Canvas {
public:
    explicit Canvas(SDL_Renderer* renderer);
    ~Canvas(); // must run before the renderer is destroyed

    // Switches to the node's coordinates, opacity, greyness and clipping.
    void push(const Node& node);
    void pop();

    void fill(Rect area, Colour colour, int opacity = 255);
    void plate(Rect area, const Plate& look);
    // For progress bars, `part` limits the drawing to a part of the picture: 0 to 1 of its width and height,
    // from its bottom left corner.
    void picture(const std::string& name, Rect area, bool nineSlice = false, Rect part = {0, 0, 1, 1});
    void sector(const std::string& name, Rect area, float part); // clockwise from the top, 0 to 1
    void text(const std::string& line, Point bottomLeft, int fontSize, Colour colour,
              const Colour* outline = nullptr);
    void centredText(const std::string& line, Rect area, int fontSize, Colour colour,
                     const Colour* outline = nullptr);

    // Window coordinates start at the top left corner.
    Point fromWindow(Point pixel) const;
    Point toWindow(Point onCanvas) const;

private:
    struct Inside;
    std::unique_ptr<Inside> inside;
};
