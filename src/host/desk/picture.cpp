/*
 * Draws the current stage into a surface in memory with SDL's software renderer. The pixels can
 * then be sampled, compared or saved.
 */
#include "host/desk/picture.h"

#include "engine/draw.h"
#include "engine/stage.h"

#include <SDL_image.h>

#include <cstring>

Picture::Picture()
    : surface(SDL_CreateRGBSurfaceWithFormat(0, canvasSize.w, canvasSize.h, 32, SDL_PIXELFORMAT_RGB888),
              SDL_FreeSurface) {
    const std::unique_ptr<SDL_Renderer, decltype(&SDL_DestroyRenderer)> renderer(
        SDL_CreateSoftwareRenderer(surface.get()), SDL_DestroyRenderer);
    Canvas canvas(renderer.get());
    Stage::current().draw(canvas);
    // SDL may queue drawing commands, so they are flushed into the surface before the renderer is
    // destroyed.
    SDL_RenderFlush(renderer.get());
}

Colour Picture::at(Point onCanvas) const {
    // Surface rows run downwards and canvas y runs upwards, so y = 0 reads row h - 1. The point
    // must lie on the canvas.
    const int row = surface->h - 1 - static_cast<int>(onCanvas.y);
    // The pitch is in bytes, so the row is found with a byte pointer before the pixel is read as
    // 32 bits.
    const auto* line = static_cast<const std::uint8_t*>(surface->pixels) + row * surface->pitch;
    Colour colour;
    SDL_GetRGB(reinterpret_cast<const std::uint32_t*>(line)[static_cast<int>(onCanvas.x)], surface->format,
               &colour.r, &colour.g, &colour.b);
    return colour;
}

bool Picture::operator==(const Picture& other) const {
    return std::memcmp(surface->pixels, other.surface->pixels, surface->h * surface->pitch) == 0;
}

bool Picture::save(const std::string& pngFile) const {
    return IMG_SavePNG(surface.get(), pngFile.c_str()) == 0;
}
