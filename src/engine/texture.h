#pragma once

#include "engine/draw.h"

#include <SDL.h>

#include <unordered_map>

struct Texture {
    std::unique_ptr<SDL_Texture, void (*)(SDL_Texture*)> pixels{nullptr, SDL_DestroyTexture};
    float w = 0, h = 0;
    int lastFrame = 0;
};

Colour greyed(Colour colour);

// Caches the textures that a canvas draws. Returns null for what cannot be drawn.
class Textures {
public:
    explicit Textures(SDL_Renderer* renderer) : renderer(renderer) {}

    const Texture* picture(const std::string& file, bool grey);
    const Texture* plate(int width, int height, const Plate& look, float scale);
    const Texture* text(const std::string& line, int pixels, int outline);

    void startFrame(); // if the cache is over its budget, drops what the last frame did not use

private:
    template <class Make> const Texture* find(const std::string& key, Make make);

    SDL_Renderer* renderer;
    std::unordered_map<std::string, Texture> known;
    int frame = 0;
    std::size_t bytes = 0;
};
