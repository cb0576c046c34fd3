/*
 * Draws nodes through SDL with a stack of spaces. Each push() derives a space from the top one and
 * pop() returns to the one below, so the two must be paired. An area in node units is turned into
 * window pixels by the top space, tested against the clip (except in fill()), given a texture and
 * passed as shaded vertices to fan(). The lowest space maps the canvas to the window; pushing a
 * node directly onto it starts a new frame.
 */
#include "engine/draw.h"

#include "engine/palette.h"
#include "engine/texture.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <span>

namespace {

// (xx, yx) is the way that one inner unit to the right takes outside, (xy, yy) the way of one
// inner unit upwards.
struct Transform {
    // The matrix that converts inner to outer coordinates.
    float xx = 1, yx = 0, xy = 0, yy = 1;
    Point origin;

    Point operator()(Point p) const {
        return {xx * p.x + xy * p.y + origin.x, yx * p.x + yy * p.y + origin.y};
    }
    // Mirrored nodes count as upright too, since only the mixed terms matter. The base mapping
    // itself has a negative yy.
    bool isUpright() const { return yx == 0 && xy == 0; }
    // Measures the vertical axis only, so stretching a node sideways does not change the
    // resolution of its textures.
    float scale() const { return std::hypot(xy, yy); }
};

// The angle is negated because node rotations run clockwise while y goes up. The position is where
// the anchor lies, so the way from the bottom left corner to the anchor is subtracted along the
// turned and scaled axes. A node of 100 by 40 at (200, 100) with a centred anchor and scale 2 gets
// its corner at (100, 60).
Transform into(const Transform& outer, const Node& node) {
    const float angle = -node.rotation() * static_cast<float>(M_PI) / 180;
    const float cosine = std::cos(angle), sine = std::sin(angle);
    const Point scale = node.scale();
    const Point x{cosine * scale.x, sine * scale.x}, y{-sine * scale.y, cosine * scale.y};
    const Size size = node.size();
    const Point corner = node.position() - x * (node.anchor().x * size.w) - y * (node.anchor().y * size.h);
    return {outer.xx * x.x + outer.xy * x.y, outer.yx * x.x + outer.yy * x.y, //
            outer.xx * y.x + outer.xy * y.y, outer.yx * y.x + outer.yy * y.y, outer(corner)};
}

constexpr Rect Whole{0, 0, 1, 1};

} // namespace

struct Canvas::Inside {
    // `opacity` is multiplied down the tree, while `ownOpacity` and `tint` are replaced by each
    // push and so affect only the node's own drawing. `clip` is in window pixels.
    struct Space {
        Transform toWindow;
        SDL_Rect clip{};
        float opacity = 1, ownOpacity = 1;
        bool grey = false;
        Colour tint;
    };

    SDL_Renderer* renderer;
    Textures textures;
    // Must not be empty while drawing: space() reads the last one without a check.
    std::vector<Space> spaces; // the first one maps the canvas to the window

    const Space& space() const { return spaces.back(); }
    float detail() const;
    SDL_Color shade(Colour colour, float opacity = 1) const;
    Plate shade(Plate look) const;
    std::array<SDL_FPoint, 4> corners(Rect area) const;
    SDL_Rect bounds(Rect area) const;
    bool isInSight(Rect area) const;

    void startFrame();
    void clipTo(const SDL_Rect& area) { SDL_RenderSetClipRect(renderer, &area); }
    void fan(const Texture* texture, std::span<const SDL_Vertex> points);
    void quad(const Texture* texture, Rect area, Rect part, Colour colour = {}, float opacity = 1);
};

// Fits the canvas into the window and centres it. A window of 1920 by 1080 gives a scale of
// 1.6875, a canvas of 1917 by 1080 and a left margin of 1 pixel. The clip keeps drawings out of
// the margins.
void Canvas::Inside::startFrame() {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    const float scale = std::min(width / canvasSize.w, height / canvasSize.h);
    const Size canvas{std::round(canvasSize.w * scale), std::round(canvasSize.h * scale)};
    const Point topLeft{std::floor((width - canvas.w) / 2), std::floor((height - canvas.h) / 2)};
    Space base;
    // The negative scale turns y around: the canvas counts upwards from its bottom edge, the
    // window downwards from its top.
    base.toWindow = {scale, 0, 0, -scale, {topLeft.x, topLeft.y + canvas.h}};
    base.clip = {static_cast<int>(topLeft.x), static_cast<int>(topLeft.y), static_cast<int>(canvas.w),
                 static_cast<int>(canvas.h)};
    spaces = {base};
    clipTo(base.clip);
    textures.startFrame();
}

// Texture resolution in pixels per unit. Follows the window size to stay sharp. While a node grows or
// shrinks, its texture is stretched, and it is drawn again only when its scale passes a power of two.
float Canvas::Inside::detail() const {
    const float window = spaces.front().toWindow.scale();
    // The lower limit keeps the logarithm finite for a node scaled to 0, the upper one limits the
    // size of textures. Subtracting 0.01 lets a scale that is a rounding error above 1 stay at 1.
    // With a window scale of 1.5, a node scaled by 1.2 is rounded up to 2 and gets 3 pixels per
    // unit.
    const float grown = std::clamp(space().toWindow.scale() / window, 0.01f, 8.f);
    return window * std::exp2(std::ceil(std::log2(grown) - 0.01f));
}

SDL_Color Canvas::Inside::shade(Colour colour, float opacity) const {
    if (space().grey) colour = greyed(colour);
    opacity *= space().opacity * space().ownOpacity * 255;
    return {colour.r, colour.g, colour.b, static_cast<std::uint8_t>(std::clamp(opacity, 0.f, 255.f) + 0.5f)};
}

// Only the colours that go into the texture change here. The opacity is left to the vertices when
// the plate is drawn.
Plate Canvas::Inside::shade(Plate look) const {
    if (space().grey)
        look.top = greyed(look.top), look.bottom = greyed(look.bottom), look.border = greyed(look.border);
    return look;
}

// Returns the corners in the window, clockwise from the top left. Areas that are not rotated are aligned to
// whole pixels, so that texts and thin lines are sharp.
std::array<SDL_FPoint, 4> Canvas::Inside::corners(Rect area) const {
    const Transform& to = space().toWindow;
    const auto place = [&](float x, float y) {
        const Point p = to({x, y});
        if (!to.isUpright()) return SDL_FPoint{p.x, p.y};
        // Slightly more than a half, so that a coordinate meant to be 10.5 but computed as 10.495
        // still goes to 11, like its neighbours.
        return SDL_FPoint{std::floor(p.x + 0.51f), std::floor(p.y + 0.51f)};
    };
    const float right = area.x + area.w, top = area.y + area.h;
    return {place(area.x, top), place(right, top), place(right, area.y), place(area.x, area.y)};
}

// The upright box around the four corners. A rotated node that clips therefore clips to this box,
// not to its own slanted edges.
SDL_Rect Canvas::Inside::bounds(Rect area) const {
    const auto at = corners(area);
    const auto [left, right] = std::minmax({at[0].x, at[1].x, at[2].x, at[3].x});
    const auto [top, bottom] = std::minmax({at[0].y, at[1].y, at[2].y, at[3].y});
    return {static_cast<int>(left), static_cast<int>(top), static_cast<int>(std::ceil(right - left)),
            static_cast<int>(std::ceil(bottom - top))};
}

// An empty rectangle intersects nothing, so areas that round to no width or height are skipped, as
// is everything under an empty clip.
bool Canvas::Inside::isInSight(Rect area) const {
    const SDL_Rect drawn = bounds(area);
    return SDL_HasIntersection(&drawn, &space().clip);
}

void Canvas::Inside::fan(const Texture* texture, std::span<const SDL_Vertex> points) {
    // Triangles that share point 0, enough for 7 points. That is the most sector() makes: the
    // centre, the start, four corners and the end.
    constexpr int Triangles[] = {0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6};
    const int count = static_cast<int>(points.size());
    // Testing one point is enough, because the callers give all points the same colour.
    if (points[0].color.a == 0) return;
    SDL_RenderGeometry(renderer, texture ? texture->pixels.get() : nullptr, points.data(), count, Triangles,
                       3 * (count - 2));
}

// `part` is the part of the texture to draw: 0 to 1, from its top left.
void Canvas::Inside::quad(const Texture* texture, Rect area, Rect part, Colour colour, float opacity) {
    const SDL_Color shaded = shade(colour, opacity);
    const auto at = corners(area);
    const float right = part.x + part.w, bottom = part.y + part.h;
    const SDL_Vertex points[] = {{at[0], shaded, {part.x, part.y}},
                                 {at[1], shaded, {right, part.y}},
                                 {at[2], shaded, {right, bottom}},
                                 {at[3], shaded, {part.x, bottom}}};
    fan(texture, points);
}

// Starting a frame here fills `spaces`, so that fromWindow() and toWindow() work before the first
// push.
Canvas::Canvas(SDL_Renderer* renderer) : inside(new Inside{renderer, Textures(renderer), {}}) {
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
    inside->startFrame();
}

// Defined here because the unique_ptr can delete an Inside only where its type is complete.
Canvas::~Canvas() = default;

void Canvas::push(const Node& node) {
    // Only the base is left, so this is an outermost node. The window size is read again here,
    // which makes a resize take effect.
    if (inside->spaces.size() == 1) inside->startFrame();
    Inside::Space space = inside->space();
    const auto* widget = dynamic_cast<const Widget*>(&node);
    space.toWindow = into(space.toWindow, node);
    // A node at 128 inside another at 128 is drawn at about a quarter of full opacity.
    space.opacity *= node.opacity() / 255.f;
    space.ownOpacity = node.ownOpacity() / 255.f;
    space.grey = space.grey || (widget && widget->isGrey());
    space.tint = node.colour();
    inside->spaces.push_back(space);
    if (!node.isClipping()) return;

    // bounds() uses the top space, so the node's own space has to be pushed before this.
    const SDL_Rect area = inside->bounds(node.box());
    SDL_Rect& clip = inside->spaces.back().clip;
    // Without an overlap the clip becomes empty, and isInSight() then refuses whatever is inside
    // the node.
    if (!SDL_IntersectRect(&area, &clip, &clip)) clip = {0, 0, 0, 0};
    inside->clipTo(clip);
}

void Canvas::pop() {
    // A copy, because pop_back() destroys the space it comes from.
    const SDL_Rect clip = inside->space().clip;
    inside->spaces.pop_back();
    if (!SDL_RectEquals(&clip, &inside->space().clip)) inside->clipTo(inside->space().clip);
}

void Canvas::fill(Rect area, Colour colour, int opacity) {
    inside->quad(nullptr, area, Whole, colour, opacity / 255.f);
}

// The middle of a plate looks the same along its width. So plates of the same height share one texture, and
// its middle is stretched.
void Canvas::plate(Rect area, const Plate& look) {
    if (!inside->isInSight(area)) return;
    const float scale = inside->detail();
    // The width of one end in texture pixels: the corner, at most half the height, plus the border
    // and 3 spare pixels. Radius 6 and thickness 1.5 at scale 2 give 18, so the shared texture is
    // 2 * 18 + 16 = 52 wide.
    const int end = static_cast<int>((std::min(look.radius, area.h / 2) + look.thickness) * scale) + 3;
    const int height = static_cast<int>(std::lround(area.h * scale));
    const int width = static_cast<int>(std::lround(area.w * scale));
    constexpr int middle = 16; // a single pixel would disappear when a list clips most of the plate
    // With no room for two ends and a middle, the plate gets a texture of its own width and is
    // drawn in one piece.
    const bool isShort = width < 2 * end + middle;
    const Texture* texture =
        inside->textures.plate(isShort ? width : 2 * end + middle, height, inside->shade(look), scale);
    if (!texture) return;

    // `from` and `length` count texture pixels, `to` is in node units. White leaves the colours of
    // the texture as they are.
    const auto draw = [&](Rect to, float from, float length) {
        const Rect part{from / texture->w, 0, length / texture->w, 1};
        inside->quad(texture, to, part, palette::White, look.opacity / 255.f);
    };
    if (isShort) return draw(area, 0, texture->w);
    // Back to node units, so that the ends keep their proportions and only the middle is
    // stretched.
    const float side = end / scale;
    draw({area.x, area.y, side, area.h}, 0, end);
    draw({area.x + side, area.y, area.w - 2 * side, area.h}, end, middle);
    draw({area.x + area.w - side, area.y, side, area.h}, end + middle, end);
}

void drawLines(Canvas& canvas, const std::vector<std::string>& lines, Rect area, int fontSize,
               Colour colour) {
    const float lineHeight = textSize({}, fontSize).h;
    // Starts at the top of the centred block. Three lines of 20 in a height of 100 start at 80 and
    // stand at 60, 40 and 20.
    float y = area.y + (area.h + lineHeight * lines.size()) / 2;
    for (const std::string& line : lines) {
        y -= lineHeight;
        canvas.centredText(line, {area.x, y, area.w, lineHeight}, fontSize, colour);
    }
}

// Draws the words of a missing picture as a caption. On an icon, they wrap if they would get too small.
void drawWords(Canvas& canvas, const std::string& words, Rect area) {
    // In a low area, the words fill the height.
    const int least = std::clamp(static_cast<int>(area.h), 12, 17);
    int fontSize = std::clamp(static_cast<int>(area.h * 0.55f), least, 26);
    const bool isIcon = area.w < 1.5f * area.h;
    const float room = isIcon ? 0.75f * area.w : area.w, width = textSize(words, fontSize).w;
    // Shrinks in proportion: size 22 with 120 units of words and room for 90 becomes 16.
    if (width > room) fontSize = static_cast<int>(fontSize * room / width);
    constexpr int Readable = 13;
    if (isIcon && fontSize < Readable && area.h >= 3 * Readable)
        return drawLines(canvas, wrapText(words, Readable, area.w - 2), area, Readable, palette::Cream);
    canvas.centredText(words, area, fontSize, palette::Cream, &palette::Ink);
}

// Keeps screens readable without their art: draws the picture's words, or its short name on a faint plate.
void drawMissing(Canvas& canvas, const std::string& name, Rect area) {
    if (const std::string words = wordsOf(name); !words.empty()) return drawWords(canvas, words, area);
    canvas.plate(area, {palette::Sand, palette::Bronze, palette::Sand, 4, 1, 34});
    constexpr int FontSize = 11;
    const float lineHeight = textSize({}, FontSize).h;
    // A background: its name would show through between the widgets on it.
    const bool isGround = std::max(area.w, area.h) > 240;
    if (isGround || area.w < 2 * FontSize || area.h < lineHeight) return;
    std::vector<std::string> lines = wrapText(shortName(name), FontSize, area.w - 6);
    // Drops the lines that do not fit. At least one fits, because lower areas have returned
    // already.
    lines.resize(std::min(lines.size(), static_cast<std::size_t>(area.h / lineHeight)));
    drawLines(canvas, lines, area, FontSize, mix(palette::Bronze, palette::Sand, 0.4f));
}

void Canvas::picture(const std::string& name, Rect area, bool nineSlice, Rect part) {
    // Only this part is drawn and tested: {0, 0, 0.4, 1} of an area 100 wide is its left 40 units.
    const Rect shown{area.x + part.x * area.w, area.y + part.y * area.h, part.w * area.w, part.h * area.h};
    if (!inside->isInSight(shown)) return;
    const PictureFile* found = findPicture(name);
    // Greyness has to come from the texture, because a vertex colour only multiplies the texture's
    // own colours.
    const Texture* texture = found ? inside->textures.picture(found->file, inside->space().grey) : nullptr;
    if (!texture) return drawMissing(*this, name, shown);

    const Rect source = found->part;
    const auto draw = [&](Rect to, Rect from) { // `from` is a part of the picture, 0 to 1 from its top left
        const Rect pixels{source.x + from.x * source.w, source.y + from.y * source.h, from.w * source.w,
                          from.h * source.h};
        inside->quad(
            texture, to,
            {pixels.x / texture->w, pixels.y / texture->h, pixels.w / texture->w, pixels.h / texture->h},
            inside->space().tint);
    };
    // `part` counts from the bottom but textures from the top. The lowest 0.4 of a picture thus
    // starts at 0.6.
    if (!nineSlice) return draw(shown, {part.x, 1 - part.y - part.h, part.w, part.h});

    constexpr float Third = 1 / 3.f;
    // A picture pixel in a corner takes one unit, unless the area is too small; then opposite
    // corners meet in its middle. A picture of 60 by 60 on an area of 300 by 50 has corners of 20
    // by 20.
    const Size corner{std::min(source.w * Third, area.w / 2), std::min(source.h * Third, area.h / 2)};
    const float across[] = {area.x, area.x + corner.w, area.x + area.w - corner.w, area.x + area.w};
    // From top to bottom, to match the rows of the texture. So the lower edge of a row is the next
    // entry.
    const float down[] = {area.y + area.h, area.y + area.h - corner.h, area.y + corner.h, area.y};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            draw({across[column], down[row + 1], across[column + 1] - across[column],
                  down[row] - down[row + 1]},
                 {column * Third, row * Third, Third, Third});
        }
    }
}

void Canvas::sector(const std::string& name, Rect area, float part) {
    if (part <= 0 || !inside->isInSight(area)) return;
    const PictureFile* found = findPicture(name);
    const int across = static_cast<int>(area.w * inside->detail());
    const Plate disc = inside->shade({palette::Gold, palette::Bronze, palette::Bronze, area.w});
    const Texture* texture = found ? inside->textures.picture(found->file, inside->space().grey)
                                   : inside->textures.plate(across, across, disc, inside->detail());
    if (!texture) return;
    const Rect source = found ? found->part : Rect{0, 0, texture->w, texture->h};
    const SDL_Color shaded = inside->shade(found ? inside->space().tint : palette::White);

    // A triangle fan around the centre, with a vertex at each corner of the picture that the sector passes.
    std::vector<SDL_Vertex> points;
    const auto add = [&](float x, float y) { // 0 to 1, from the bottom left
        const Point at = inside->space().toWindow({area.x + area.w * x, area.y + area.h * y});
        const SDL_FPoint in{(source.x + source.w * x) / texture->w,
                            (source.y + source.h * (1 - y)) / texture->h};
        points.push_back({{at.x, at.y}, shaded, in});
    };
    // `turn` is a fraction of the full circle. Dividing by `reach` moves the point from the circle
    // out to the edge of the square: 0.125 gives x = y = 0.707 and lands on the top right corner
    // (1, 1).
    const auto addAt = [&](float turn) {
        const float angle = turn * 2 * static_cast<float>(M_PI);
        const float x = std::sin(angle), y = std::cos(angle), reach = 2 * std::max(std::abs(x), std::abs(y));
        add(0.5f + x / reach, 0.5f + y / reach);
    };
    add(0.5f, 0.5f);
    addAt(0);
    // The corners lie at 0.125, 0.375, 0.625 and 0.875. A part of 0.4 passes two of them, which
    // makes 5 points and 3 triangles.
    for (float corner = 0.125f; corner < std::min(part, 1.f); corner += 0.25f) addAt(corner);
    addAt(std::min(part, 1.f));
    inside->fan(texture, points);
}

void Canvas::text(const std::string& line, Point bottomLeft, int fontSize, Colour colour,
                  const Colour* outline) {
    const Size size = textSize(line, fontSize);
    if (!inside->isInSight({bottomLeft.x, bottomLeft.y, size.w, size.h})) return;
    // SDL needs a whole font size. Size 20 at 1.6875 pixels per unit becomes 34, and `unit` undoes
    // the rounding, so the text keeps its measured size on the canvas.
    const int pixels = std::max(1, static_cast<int>(std::lround(fontSize * inside->detail())));
    // The size of a text pixel in the node's coordinates.
    const float unit = static_cast<float>(fontSize) / pixels;
    const auto draw = [&](int edge, Colour shade) {
        const Texture* texture = inside->textures.text(line, pixels, edge);
        if (!texture) return;
        const Size drawn{texture->w * unit, texture->h * unit};
        // An outline adds `edge` pixels on each side of the text. Moving up and left by as much
        // puts it exactly behind the plain text.
        const Point topLeft{bottomLeft.x - edge * unit, bottomLeft.y + size.h + edge * unit};
        inside->quad(texture, {topLeft.x, topLeft.y - drawn.h, drawn.w, drawn.h}, Whole, shade);
    };
    // The outline goes first, since the text has to cover its inner part.
    if (outline) draw(1 + pixels / 30, *outline);
    draw(0, colour);
}

void Canvas::centredText(const std::string& line, Rect area, int fontSize, Colour colour,
                         const Colour* outline) {
    const Size size = textSize(line, fontSize);
    // A text larger than the area sticks out equally on both sides.
    const Point bottomLeft{area.x + (area.w - size.w) / 2, area.y + (area.h - size.h) / 2};
    text(line, bottomLeft, fontSize, colour, outline);
}

// The base mapping has no rotation, so dividing is enough to invert it. It is the mapping of the
// latest frame, which after a resize holds until the next outermost push.
Point Canvas::fromWindow(Point pixel) const {
    const Transform& to = inside->spaces.front().toWindow;
    return {(pixel.x - to.origin.x) / to.xx, (pixel.y - to.origin.y) / to.yy};
}

Point Canvas::toWindow(Point onCanvas) const { return inside->spaces.front().toWindow(onCanvas); }
