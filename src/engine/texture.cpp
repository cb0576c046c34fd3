/*
 * Turns picture files, lines of text and plates into renderer textures and caches them by string
 * key. The public methods build a key and a maker; find() runs the maker when the key is new,
 * uploads the surface and stamps the entry with the frame number. startFrame() advances that
 * number and erases stale entries by it, so callers need to ask for a texture again each frame
 * instead of keeping its pointer.
 */
#include "engine/texture.h"

#include "engine/palette.h"

#include <SDL_image.h>

#include <algorithm>
#include <cmath>

namespace {

using Surface = std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>;

Surface own(SDL_Surface* surface) { return {surface, SDL_FreeSurface}; }

// The pixel format that renderers prefer.
constexpr auto Format = SDL_PIXELFORMAT_ARGB8888;

std::uint32_t pixelOf(Colour c, std::uint32_t opacity) { return opacity << 24 | c.r << 16 | c.g << 8 | c.b; }

// The pitch counts bytes and can exceed four times the width, so the offset is added before the
// cast.
std::uint32_t* pixelsOfRow(SDL_Surface& surface, int row) {
    return reinterpret_cast<std::uint32_t*>(static_cast<std::uint8_t*>(surface.pixels) + row * surface.pitch);
}

Surface loadPicture(const std::string& file, bool grey) {
    const Surface loaded = own(IMG_Load(file.c_str()));
    Surface picture = own(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), Format, 0) : nullptr);
    if (!picture || !grey) return picture;
    for (int row = 0; row < picture->h; ++row) {
        std::uint32_t* pixel = pixelsOfRow(*picture, row);
        for (int column = 0; column < picture->w; ++column, ++pixel) {
            const auto part = [pixel](int shift) { return static_cast<std::uint8_t>(*pixel >> shift); };
            *pixel = pixelOf(greyed({part(16), part(8), part(0)}), part(24));
        }
    }
    return picture;
}

// Each pixel is coloured by its distance to the rounded edge, which also smooths it.
Surface drawPlate(int width, int height, const Plate& look, float scale) {
    Surface surface = own(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, Format));
    if (!surface) return surface;
    const float halfWidth = width / 2.f, halfHeight = height / 2.f;
    // Caps the corners at half the shorter side: 100 by 20 pixels with a scaled radius of 14 gets
    // 10.
    const float radius = std::min({look.radius * scale, halfWidth, halfHeight});
    const float border = look.thickness > 0 ? std::max(look.thickness * scale, 1.f) : 0;
    for (int row = 0; row < height; ++row) {
        std::uint32_t* pixel = pixelsOfRow(*surface, row);
        const Colour ground = mix(look.top, look.bottom, (row + 0.5f) / height);
        const Colour shining = mix(ground, palette::White, look.shine);
        // Positive only in the bands beside the top and bottom edges, as high as the corners. With
        // height 20 and radius 5, row 0 gives 9.5 - 10 + 5 = 4.5.
        const float y = std::abs(row + 0.5f - halfHeight) - halfHeight + radius;
        for (int column = 0; column < width; ++column, ++pixel) {
            const float x = std::abs(column + 0.5f - halfWidth) - halfWidth + radius;
            // Depth below the rounded edge, negative outside it. The last term counts only further
            // in, where x and y are both negative.
            const float inside =
                radius - std::hypot(std::max(x, 0.f), std::max(y, 0.f)) - std::min(std::max(x, y), 0.f);
            const bool isUpperEdge = row < halfHeight && y > 0 && inside < border + 1.5f * scale;
            const Colour colour = mix(look.border, isUpperEdge ? shining : ground,
                                      std::clamp(inside - border + 0.5f, 0.f, 1.f));
            *pixel = pixelOf(colour, static_cast<std::uint32_t>(std::clamp(inside + 0.5f, 0.f, 1.f) * 255));
        }
    }
    return surface;
}

} // namespace

Colour greyed(Colour c) {
    // The weights add up to 256, so white stays 255. Pure red gives 255 * 77 >> 8 = 76.
    const auto light = static_cast<std::uint8_t>((c.r * 77 + c.g * 150 + c.b * 29) >> 8);
    return {light, light, light};
}

template <class Make> const Texture* Textures::find(const std::string& key, Make make) {
    const auto [place, isNew] = known.try_emplace(key);
    Texture& texture = place->second;
    texture.lastFrame = frame;
    // A known entry without pixels is an earlier failure, which is not tried again while the entry
    // exists.
    if (!isNew) return texture.pixels ? &texture : nullptr;
    const Surface surface = make();
    texture.pixels.reset(surface ? SDL_CreateTextureFromSurface(renderer, surface.get()) : nullptr);
    if (!texture.pixels) return nullptr;
    texture.w = static_cast<float>(surface->w);
    texture.h = static_cast<float>(surface->h);
    // startFrame() subtracts the same expression, so the two must change together.
    bytes += static_cast<std::size_t>(texture.w * texture.h * 4);
    SDL_SetTextureBlendMode(texture.pixels.get(), SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture.pixels.get(), SDL_ScaleModeLinear);
    return &texture;
}

const Texture* Textures::picture(const std::string& file, bool grey) {
    return find((grey ? "grey " : "picture ") + file, [&] { return loadPicture(file, grey); });
}

const Texture* Textures::text(const std::string& line, int pixels, int outline) {
    const std::string key = "text " + std::to_string(pixels) + ' ' + std::to_string(outline) + ' ' + line;
    return find(key, [&] { return own(renderText(line, pixels, outline)); });
}

const Texture* Textures::plate(int width, int height, const Plate& look, float scale) {
    // The key must hold each value that drawPlate() reads, or different plates would share a
    // texture. The parts have fixed lengths and need no separators.
    std::string key = "plate ";
    for (const Colour c : {look.top, look.bottom, look.border})
        key.append({static_cast<char>(c.r), static_cast<char>(c.g), static_cast<char>(c.b)});
    for (const float part : {look.radius, look.thickness, look.shine, scale, float(width), float(height)})
        key.append(reinterpret_cast<const char*>(&part), sizeof part);
    return find(key, [&] { return drawPlate(width, height, look, scale); });
}

void Textures::startFrame() {
    constexpr std::size_t Budget = 96 << 20, MostEntries = 4000;
    ++frame;
    if (bytes < Budget && known.size() < MostEntries) return;
    // When the counter reaches 10, entries stamped 9 stay and those stamped 8 go. If the last
    // frame used them all, the cache stays over its budget.
    std::erase_if(known, [this](const auto& entry) {
        const Texture& old = entry.second;
        if (old.lastFrame >= frame - 1) return false;
        bytes -= static_cast<std::size_t>(old.w * old.h * 4);
        return true;
    });
}
