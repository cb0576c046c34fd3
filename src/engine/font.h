#pragma once

#include "engine/geometry.h"

#include <string>
#include <vector>

struct SDL_Surface;

// The game has one font, with Chinese characters. Its file is read once, for the first text.
void setFontFile(const std::string& file);

// Texts are measured by the font's outlines, so their size does not depend on the scale of the window.
Size textSize(const std::string& line, int fontSize);

// Breaks the text at line breaks and, if a width is given, wherever a line gets too wide: between words or
// Chinese characters, but not before a closing mark. Each line is a piece of the text; only the spaces and
// breaks between the lines are dropped.
std::vector<std::string> wrapText(const std::string& text, int fontSize, float width);

// Draws white text on a transparent background. Returns null if there is nothing to see.
SDL_Surface* renderText(const std::string& line, int pixels, int outline);
