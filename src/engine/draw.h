#pragma once

#include "engine/widget.h"

#include <memory>

struct SDL_Renderer;

// Draws in the space of the node whose turn it is.
class Canvas {
public:
    explicit Canvas(SDL_Renderer* renderer);
    ~Canvas();

    void push(const Node& node); // enter the node's space: place, scale, turn, fade, grey, clip
    void pop();

    void fill(Rect area, Colour colour, int opacity = 255);
    void frame(Rect area, Colour colour, float thickness = 1);
    void line(Point from, Point to, Colour colour, float thickness = 1);
    // Part of a picture may be drawn, for bars: 0 to 1 of its width and height, from its bottom left corner.
    void picture(const std::string& name, Rect area, bool nineSlice = false, Rect part = {0, 0, 1, 1});
    void text(const std::string& line, Point bottomLeft, int fontSize, Colour colour, const Colour* outline = nullptr);

private:
    struct Inside;
    std::unique_ptr<Inside> inside;
};

// Measured with the same font that draws, with or without a display.
Size textSize(const std::string& line, int fontSize);
std::vector<std::string> wrapText(const std::string& text, int fontSize, float width);

// Pictures are looked for below this folder; a sheet lists its frames by name.
void setPictureFolder(const std::string& folder);
bool loadSheet(const std::string& file);
Size pictureSize(const std::string& name); // 0, 0 when it is missing
