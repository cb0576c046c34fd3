#pragma once

#include "engine/geometry.h"

#include <memory>
#include <string>

struct SDL_Surface;

// A picture of the current stage as the window would show it, drawn without a display.
class Picture {
public:
    Picture();
    Colour at(Point onCanvas) const;
    bool operator==(const Picture& other) const;
    bool save(const std::string& pngFile) const;

private:
    std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface;
};
