#pragma once

#include "engine/geometry.h"

#include <string>
#include <vector>

struct SDL_Surface;

// The game has one font, with Chinese characters. Its file is read once, for the first text.
void setFontFile(const std::string& file);

// Texts are measured from the font's outlines, so a size holds at any scale of the window.
Size textSize(const std::string& line, int fontSize);

// Breaks at line breaks and, with a width, where the text gets too wide: between words or Chinese characters,
// never before a closing mark. Each line is a piece of the text; only spaces and breaks between them are left
// out.
std::vector<std::string> wrapText(const std::string& text, int fontSize, float width);

// White on clear, or nothing when there is nothing to see.
SDL_Surface* renderText(const std::string& line, int pixels, int outline);
