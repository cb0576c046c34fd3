#include "engine/draw.h"
#include "engine/palette.h"
#include "value/text.h"

#include <algorithm>
#include <cmath>

// How the widgets look. Those without a picture are drawn as plates in the colours of the palette.

namespace {

Plate raised(Colour ground, Colour border) {
    return {
        mix(ground, palette::White, 0.1f), mix(ground, palette::Black, 0.28f), border, 7, 1.5f, 255, 0.17f};
}

Plate sunken(Colour border) {
    return {palette::Ink, mix(palette::Ink, palette::Wood, 0.7f), border, 5, 1.2f, 225};
}

// Returns the largest font size, up to the wanted one, at which the line fits into the width.
int fittingSize(const std::string& line, int wanted, float width) {
    constexpr int Smallest = 10;
    const float needed = textSize(line, wanted).w;
    return needed <= width ? wanted : std::max(Smallest, static_cast<int>(wanted * width / needed));
}

// Replaces a missing picture strip of digits with text. If the words of the strip have at least ten
// characters, such as the Chinese numerals, they are used as the digits: the first one for 0, the second
// for 1.
std::string inGlyphsOf(const std::string& strip, const std::string& digits) {
    const std::vector<std::string> glyphs = characters(wordsOf(strip));
    if (glyphs.size() < 10) return digits;
    std::string shown;
    for (const char digit : digits)
        if (digit >= '0' && digit - '0' < std::ssize(glyphs)) shown += glyphs[digit - '0'];
    return shown;
}

} // namespace

void Panel::draw(Canvas& canvas) const {
    if (!fill) return;
    // Translucent covers, full-width areas and thin strokes are plain. Other panels look like windows.
    constexpr float Thinnest = 16;
    const bool isCover = fillOpacity < 255 || size().w >= canvasSize.w;
    if (isCover || size().w < Thinnest || size().h < Thinnest) return canvas.fill(box(), *fill, fillOpacity);
    canvas.plate(box(), {mix(*fill, palette::White, 0.05f), mix(*fill, palette::Black, 0.12f),
                         mix(*fill, palette::Bronze, 0.6f), 8, 1.5f});
}

void Image::draw(Canvas& canvas) const {
    if (!source.empty()) canvas.picture(source, box(), sliced);
}

void Label::draw(Canvas& canvas) const {
    const std::vector<std::string> lines = wrapText(words, points, wrap);
    const float lineHeight = textSize({}, points).h;
    const Size box = size();
    // Wrapped text begins at the top of its box, other text is centred vertically.
    float y = wrap > 0 ? box.h : (box.h + lineHeight * lines.size()) / 2;
    for (const std::string& line : lines) {
        const float room = box.w - textSize(line, points).w;
        y -= lineHeight;
        const float x = align == Align::Left ? 0 : align == Align::Right ? room : room / 2;
        canvas.text(line, {x, y}, points, colour(), outline ? &*outline : nullptr);
    }
}

void DigitLabel::draw(Canvas& canvas) const {
    const int known = static_cast<int>(pictureSize(strip).w / digit.w);
    if (known < 10) {
        // Digits are lower than their font size, so a small strip gets a font size that fills its width.
        const int fontSize = static_cast<int>(std::max(digit.h, std::min(digit.w * 1.8f, 20.f)));
        return canvas.centredText(inGlyphsOf(strip, digits), box(), fontSize, palette::Gold, &palette::Ink);
    }
    for (std::size_t i = 0; i < digits.size(); ++i) {
        const int place = digits[i] - '0';
        if (place < 0 || place >= known) continue;
        // Places the whole strip so that the wanted digit is in position, and draws only that digit.
        const Rect whole{(static_cast<float>(i) - place) * digit.w, 0, digit.w * known, digit.h};
        canvas.picture(strip, whole, false, {static_cast<float>(place) / known, 0, 1.f / known, 1});
    }
}

void RichText::draw(Canvas& canvas) const {
    for (const PlacedText& piece : placed()) canvas.text(piece.text, piece.at, points, piece.colour);
}

void Button::draw(Canvas& canvas) const {
    constexpr std::string_view LitLook = "lit";
    const Rect area = box();
    const bool lit = isPressed() || focused;
    const std::string& wanted = !bright ? disabled : lit ? pressed : normal;
    const std::string& picture = findPicture(wanted) ? wanted : normal;
    const bool hasPicture = findPicture(picture);
    // Some tabs are disabled or unfocused while selected, so their layouts call the highlighted look "lit".
    const bool looksLit = wanted == LitLook || (bright && lit && normal != LitLook);
    const bool looksOff = !bright && !looksLit;
    if (hasPicture) {
        canvas.picture(picture, area);
    } else {
        canvas.plate(area, looksOff   ? raised(palette::Board, palette::Grey)
                           : looksLit ? raised(mix(palette::Leather, palette::Gold, 0.4f), palette::Gold)
                                      : raised(palette::Leather, palette::Bronze));
    }
    // If its picture is missing, a button without a title shows the picture's words or name.
    const std::string caption = words.empty() && !hasPicture ? wordsOf(normal) : words;
    const bool named = !caption.empty() || hasPicture;
    const std::string title = named ? caption : shortName(normal);
    const int fontSize = fittingSize(title, named ? titleSize : 14, area.w - 8);
    const Colour colour = looksOff ? palette::Grey : named ? titleColour : palette::Sand;
    canvas.centredText(title, area, fontSize, colour, named && !looksOff ? &palette::Ink : nullptr);
}

void ProgressBar::draw(Canvas& canvas) const {
    const Rect area = box();
    const float filled = static_cast<float>(part / 100);
    const bool hasPicture = findPicture(source);
    if (direction == Fill::Radial) return canvas.sector(source, area, filled);
    Rect shown{0, 0, 1, 1};
    if (direction == Fill::BottomToTop || direction == Fill::TopToBottom)
        shown.h = filled;
    else
        shown.w = filled;
    if (direction == Fill::RightToLeft) shown.x = 1 - filled;
    if (direction == Fill::TopToBottom) shown.y = 1 - filled;
    if (hasPicture) return canvas.picture(source, area, false, shown);

    canvas.plate(area, sunken(palette::Bronze));
    constexpr float Margin = 2.5f;
    const Size room{area.w - 2 * Margin, area.h - 2 * Margin};
    const Rect bar{Margin + shown.x * room.w, Margin + shown.y * room.h, shown.w * room.w, shown.h * room.h};
    const Colour amber = mix(palette::Leather, palette::Orange, 0.5f); // dark enough for the numbers on it
    if (filled > 0) canvas.plate(bar, {amber, mix(amber, palette::Ink, 0.35f), amber, 3, 0});
}

void CheckBox::draw(Canvas& canvas) const {
    canvas.plate(box(), sunken(ticked ? palette::Gold : palette::Bronze));
    if (ticked) canvas.centredText("✓", box(), static_cast<int>(size().h * 0.9f), palette::Gold);
}

void TextField::draw(Canvas& canvas) const {
    constexpr float Margin = 10;
    const Rect area = box();
    canvas.plate(area, sunken(focused ? palette::Gold : palette::Bronze));
    const std::vector<std::string> typed = characters(words);
    const float room = area.w - 2 * Margin, y = (area.h - textSize({}, points).h) / 2;
    const auto start = [&](const std::string& text) {
        return centred ? (area.w - textSize(text, points).w) / 2 : Margin;
    };
    if (typed.empty()) {
        const std::string line = wrapText(hint, points, room).front();
        canvas.text(line, {start(line), y}, points, mix(palette::Bronze, palette::Sand, 0.3f));
    }
    // Shows the end of a long text, because that is where the player types.
    std::string shown;
    for (auto character = typed.rbegin(); character != typed.rend(); ++character) {
        const std::string longer = (hidden ? "•" : *character) + shown;
        if (textSize(longer, points).w > room) break;
        shown = longer;
    }
    canvas.text(shown, {start(shown), y}, points, palette::Cream);
    if (focused)
        canvas.fill({start(shown) + textSize(shown, points).w + 1, y, 1.5f, area.h - 2 * y}, palette::Gold);
}
