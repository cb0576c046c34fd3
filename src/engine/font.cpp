/*
 * Measures, wraps and renders text in one font. Measuring uses a single large font whose results
 * are scaled down, while renderText() keeps a font for each pixel size and outline. The font's
 * bytes and the measuring font are loaded at first use and stay, so setFontFile() has to come
 * before any other call.
 */
#include "engine/font.h"

#include <SDL_ttf.h>

#include <cmath>
#include <map>
#include <memory>
#include <stdexcept>

namespace {

constexpr int MeasuredAt = 256;

std::string fontFile;

using Font = std::unique_ptr<TTF_Font, void (*)(TTF_Font*)>;

// Throws if the file cannot be read or is not a font. A failed load is kept as well, so later
// calls throw too.
Font openFont(int pixels, int outline) {
    // The file is read only once and kept, because every font size opens it again.
    static std::size_t length = 0;
    static const std::unique_ptr<void, void (*)(void*)> data(SDL_LoadFile(fontFile.c_str(), &length),
                                                             SDL_free);
    if (!TTF_WasInit()) TTF_Init();
    // SDL reads from these bytes without copying them, so they must outlive the fonts. The 1 below
    // closes `file` together with the font.
    SDL_RWops* file = data ? SDL_RWFromConstMem(data.get(), static_cast<int>(length)) : nullptr;
    Font font(file ? TTF_OpenFontRW(file, 1, pixels) : nullptr, TTF_CloseFont);
    if (!font) throw std::runtime_error("the font cannot be read: \"" + fontFile + '"');
    // Widths are added up character by character; with kerning, the drawn text would not match
    // them.
    TTF_SetFontKerning(font.get(), 0);
    TTF_SetFontHinting(font.get(), TTF_HINTING_LIGHT_SUBPIXEL);
    TTF_SetFontOutline(font.get(), outline);
    return font;
}

TTF_Font* measuringFont() {
    static const Font font = openFont(MeasuredAt, 0);
    return font.get();
}

// Removes the first character from the text and returns it. A broken byte counts as one character.
char32_t takeCharacter(std::string_view& text) {
    const auto first = static_cast<unsigned char>(text[0]);
    // The lead byte tells the length. For the bytes E4 B8 AD it is 3; the lead byte leaves 4, and
    // adding six bits twice gives 0x138 and then 0x4E2D.
    const std::size_t length = first < 0xC0 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    char32_t character = length == 1 ? first : first & (0x7F >> length);
    std::size_t taken = 1;
    // Stops at a byte that does not continue the character, so a cut-off character does not
    // swallow the next one.
    for (; taken < std::min(length, text.size()) && (text[taken] & 0xC0) == 0x80; ++taken)
        character = character << 6 | (text[taken] & 0x3F);
    text.remove_prefix(taken);
    return character;
}

// The width that a character takes, as a fraction of the font size.
float advanceOf(char32_t character) {
    // -1 marks characters not yet measured. Those beyond the table count as one full font size.
    static std::vector<float> known(0x10000, -1);
    if (character >= known.size()) return 1;
    float& advance = known[character];
    if (advance < 0) {
        int measured = 0;
        TTF_GlyphMetrics32(measuringFont(), character, nullptr, nullptr, nullptr, nullptr, &measured);
        advance = static_cast<float>(measured) / MeasuredAt;
    }
    return advance;
}

float lineHeight() {
    static const float height = static_cast<float>(TTF_FontHeight(measuringFont())) / MeasuredAt;
    return height;
}

bool isOneOf(char32_t character, std::u32string_view set) { return set.find(character) != set.npos; }

// A line must not begin with a space or closing mark, nor end with an opening one. Otherwise it
// may break after a space and on either side of a Chinese character.
bool mayBreakBetween(char32_t before, char32_t after) {
    if (after == ' ' || isOneOf(after, U"，。！？、；：）》】」』”’…,.!?;:)]}%")) return false;
    if (isOneOf(before, U"（《【「『“‘([{")) return false;
    constexpr char32_t FirstChinese = 0x2E80;
    return before == ' ' || before >= FirstChinese || after >= FirstChinese;
}

// Returns how many bytes of the text fit on the first line.
std::size_t firstLine(std::string_view text, int fontSize, float width) {
    std::string_view rest = text;
    std::size_t lastBreak = 0;
    float used = 0;
    for (char32_t before = 0; !rest.empty();) {
        const std::size_t at = text.size() - rest.size();
        const char32_t character = takeCharacter(rest);
        if (at > 0 && mayBreakBetween(before, character)) lastBreak = at;
        used += advanceOf(character) * fontSize;
        // Spaces may hang over the edge. A word without a break is cut, but the first character is
        // taken even if too wide, or wrapParagraph() would not advance. With 10 units per
        // character and a width of 45, "ab cdef" overflows at "d" and breaks before "c".
        if (used > width && at > 0 && character != ' ') return lastBreak ? lastBreak : at;
        before = character;
    }
    return text.size();
}

void wrapParagraph(std::string_view text, int fontSize, float width, std::vector<std::string>& lines) {
    while (width > 0) {
        const std::size_t length = firstLine(text, fontSize, width);
        if (length == text.size()) break;
        lines.emplace_back(text.substr(0, text.find_last_not_of(' ', length - 1) + 1));
        text.remove_prefix(std::min(text.find_first_not_of(' ', length), text.size()));
    }
    // Runs for an empty paragraph too, so empty lines are kept.
    lines.emplace_back(text);
}

} // namespace

void setFontFile(const std::string& file) { fontFile = file; }

// An empty line has no width but the full height, which callers use to get the line height.
Size textSize(const std::string& line, int fontSize) {
    float width = 0;
    for (std::string_view rest = line; !rest.empty();) width += advanceOf(takeCharacter(rest));
    return {std::ceil(width * fontSize), std::ceil(lineHeight() * fontSize)};
}

std::vector<std::string> wrapText(const std::string& text, int fontSize, float width) {
    std::vector<std::string> lines;
    for (std::size_t from = 0;;) {
        const std::size_t end = text.find('\n', from);
        wrapParagraph(std::string_view(text).substr(from, end - from), fontSize, width, lines);
        if (end == text.npos) return lines;
        from = end + 1;
    }
}

SDL_Surface* renderText(const std::string& line, int pixels, int outline) {
    // Each font caches the characters it has drawn. Their number is limited, because resizing the window asks
    // for many sizes.
    static std::map<std::pair<int, int>, Font> fonts;
    constexpr std::size_t MostFonts = 60;
    // Has to happen before the search, because clearing would invalidate what it found.
    if (fonts.size() > MostFonts) fonts.clear();
    auto found = fonts.find({pixels, outline});
    if (found == fonts.end())
        found = fonts.emplace(std::pair(pixels, outline), openFont(pixels, outline)).first;
    return TTF_RenderUTF8_Blended(found->second.get(), line.c_str(), {255, 255, 255, 255});
}
