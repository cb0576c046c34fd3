/*
 * Maps short keys to colours and cuts marked text into runs that may each carry a colour. richRuns
 * does the cutting and asks the palette it is given about each key letter; the core's functions,
 * the pop-up functions and the default differ in the palette they pass. An empty colour in a run
 * means that the text is plain or its letter is unknown, and some callers here replace it with a
 * default. The core's two functions share one list, so g_init_rich_string_count has to run before
 * g_get_rich_string_data, and each new count replaces the earlier list.
 */
#include "logic/text/colour.h"

#include "value/run.h"
#include "value/text.h"

#include <algorithm>

namespace {

struct Entry {
    std::string_view key;
    // Empty for a key that is known but has no value here. g_color_is_exist tells this apart from
    // an unknown key, g_get_color does not.
    std::optional<Colour> colour;
};

// richRuns asks for single letters, so a text can reach only the one-letter keys; the longer names
// are for direct lookups. Letters without an entry, such as "n" or a capital, still count as
// markup: "[n5]" becomes "5" without a colour.
constexpr Entry colours[] = {
    {"a", {{255, 196, 76}}},
    {"b", {{0, 200, 255}}},
    {"c", {{180, 0, 255}}},
    {"d", {{255, 210, 0}}},
    {"e", {{239, 203, 155}}},
    {"f", {{2, 253, 229}}},
    {"g", {{0, 255, 0}}},
    {"h", {}}, // a grey that only the core knows
    {"i", {{255, 200, 0}}},
    {"j", {{253, 149, 0}}},
    {"k", {{242, 203, 131}}},
    {"l", {{221, 206, 183}}},
    {"m", {{227, 202, 170}}},
    {"o", {{250, 128, 10}}},
    {"p", {{255, 0, 255}}},
    {"q", {{204, 204, 204}}},
    {"r", {{255, 0, 0}}},
    {"s", {{54, 152, 0}}},
    {"w", {{255, 255, 255}}},
    {"y", {{255, 255, 0}}},
    {"z", {{168, 168, 168}}},
    {"gray", {{166, 166, 166}}},
    {"ggray", {{180, 180, 180}}},

    // Names over heads and on maps.
    {"namegray", {{128, 64, 64}}},
    {"namew", {{255, 255, 255}}},
    {"namey", {{223, 208, 42}}},
    {"namer", {{255, 31, 31}}},
    {"nameg", {{7, 214, 9}}},
    {"nameb", {{0, 138, 232}}},
    {"mapname", {{255, 255, 200}}},
    {"heroname", {{41, 161, 224}}},
    {"petname1", {{255, 255, 255}}},
    {"petname2", {{0, 255, 0}}},
    {"petname3", {{0, 200, 255}}},
    {"petname4", {{255, 0, 255}}},
    {"petname5", {{255, 119, 0}}},

    // Items by their colour class.
    {"itemname0", {{255, 255, 255}}},
    {"itemname1", {{0, 255, 0}}},
    {"itemname2", {{0, 200, 255}}},
    {"itemname3", {{255, 0, 255}}},
    {"itemname4", {{255, 119, 0}}},
    {"itemname5", {{255, 0, 0}}},
    {"itemname6", {{180, 0, 255}}},
    {"itemname7", {{255, 255, 0}}},
    {"itemname8", {{255, 255, 0}}},
    {"itemname9", {{255, 196, 76}}},
    {"itemname10", {{255, 196, 76}}},
    {"itemname11", {{255, 210, 0}}},

    // Chat and notices: players, maps, bosses, gift coupons, then the channels.
    {"cpl", {{247, 209, 135}}},
    {"cmp", {{0, 204, 255}}},
    {"cbs", {{255, 0, 0}}},
    {"clq", {{255, 73, 244}}},
    {"css", {{255, 234, 0}}},
    {"cwd", {{254, 142, 43}}},
    {"cnr", {{211, 211, 211}}},
    {"cgd", {{44, 160, 241}}},
    {"ctm", {{146, 219, 225}}},
    {"cpt", {{255, 120, 252}}},
};

// The same letter can differ from the table above: "b" is {0, 138, 232} here and {0, 200, 255}
// there. "h" has a colour here, while "a" has none.
constexpr Entry popupColours[] = {
    {"r", {{255, 0, 0}}},   {"g", {{0, 255, 0}}},     {"b", {{0, 138, 232}}},  {"j", {{253, 168, 35}}},
    {"y", {{246, 255, 0}}}, {"o", {{255, 127, 0}}},   {"l", {{178, 148, 77}}}, {"w", {{255, 255, 255}}},
    {"k", {{255, 211, 0}}}, {"c", {{204, 193, 189}}}, {"h", {{230, 197, 81}}}, {"d", {{102, 56, 44}}},
};

// By level, from 1. Higher levels have the last colour.
constexpr Colour rebornColor[] = {{0, 255, 0},   {0, 128, 255}, {242, 0, 193}, {255, 102, 0}, {255, 0, 0},
                                  {0, 255, 255}, {128, 128, 0}, {128, 0, 255}, {255, 204, 0}};
// levelLabel takes an array of exactly nine colours, so another length here or in rebornColor
// doesn't compile until that function changes too.
constexpr Colour vipColor[] = {{255, 255, 255}, {0, 198, 255}, {0, 255, 255}, {0, 0, 255},  {0, 255, 0},
                               {255, 198, 0},   {255, 0, 255}, {255, 0, 0},   {255, 255, 0}};

// The table's length is deduced, so a new entry needs no other change. The pointer leads into the
// table itself and is null for an unknown key.
template <std::size_t N> const Entry* find(const Entry (&entries)[N], std::string_view key) {
    const auto* found =
        std::find_if(entries, entries + N, [&](const Entry& entry) { return entry.key == key; });
    return found == entries + N ? nullptr : found;
}

std::optional<Colour> popupColour(std::string_view key) {
    const Entry* entry = find(popupColours, key);
    return entry ? entry->colour : std::nullopt;
}

// Level 1 takes the first colour, and level 12 takes index min(12, 9) - 1 = 8, the last. Levels of
// 0 and below must return first, because their index would be negative.
TextRun levelLabel(int level, const std::string& label, const Colour (&byLevel)[9]) {
    if (level <= 0) return {"", Colour{}};
    return {label, byLevel[std::min(level, 9) - 1]};
}

// Compares with ASCII letters only, so the bytes of a Chinese character in UTF-8 don't count as a
// key.
bool isLetter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

// Removes the escapes from a mark: "%" means that the next character is meant literally.
std::string unescaped(std::string_view mark) {
    std::string plain;
    for (std::size_t i = 0; i < mark.size(); ++i) {
        // "%[" becomes "[" and "%%" becomes "%". A "%" at the very end has nothing to escape and
        // is kept.
        if (mark[i] == '%' && i + 1 < mark.size()) ++i;
        plain += mark[i];
    }
    return plain;
}

Run<TextRuns> segments; // of the text that the core is reading

} // namespace

std::optional<Colour> g_get_color(std::string_view key) {
    const Entry* entry = find(colours, key);
    return entry ? entry->colour : std::nullopt;
}

// "h" turns into the key "gray", which gives {166, 166, 166}.
std::optional<Colour> drawnColour(std::string_view key) { return g_get_color(key == "h" ? "gray" : key); }

bool g_color_is_exist(std::string_view key) { return find(colours, key); }

// "已有[g12]个" gives "已有" without a colour, "12" in the colour of "g", and "个" without a colour.
TextRuns richRuns(std::string_view text, std::string_view left, std::string_view right, Palette palette) {
    TextRuns runs;
    std::size_t done = 0; // the text before this position is already in the runs
    for (std::size_t at = 0; (at = text.find(left, at)) != text.npos;) {
        const std::size_t letter = at + left.size();
        // A left mark without a letter after it is ordinary text. Only the search moves on, while
        // done stays, so "[3]" ends up whole in the next plain run.
        if (letter >= text.size() || !isLetter(text[letter])) {
            ++at;
            continue;
        }
        const std::size_t end = text.find(right, letter + 1);
        // Without a right mark, the rest of the text stays plain, with its left mark and letter,
        // and is added after the loop.
        if (end == text.npos) break;
        // Tests the position, not the length, so neighbouring segments have an empty run between
        // them: "[rA][gB]" gives "A", "", "B" and a last "".
        if (at > 0) runs.push_back({std::string(text.substr(done, at - done)), {}});
        runs.push_back(
            {std::string(text.substr(letter + 1, end - letter - 1)), palette(text.substr(letter, 1))});
        at = done = end + right.size();
    }
    // Added even when nothing is left, so the result has at least one run, also for an empty text.
    runs.push_back({std::string(text.substr(done)), {}});
    return runs;
}

TextRuns formatRuns(TextRuns runs, const std::vector<Value>& values) {
    std::span<const Value> left(values);
    for (TextRun& run : runs) run.text = formatValues(run.text, left);
    return runs;
}

std::size_t g_init_rich_string_count(std::string_view text, std::string_view left, std::string_view right) {
    *segments = richRuns(text, unescaped(left), unescaped(right), g_get_color);
    return segments->size();
}

TextRun g_get_rich_string_data(std::size_t index) {
    // The index counts from 1. Zero and anything past the end give an empty text instead of
    // reading outside the list.
    if (index < 1 || index > segments->size()) return {"", Colour{}};
    const TextRun& run = (*segments)[index - 1];
    return {run.text, run.colour.value_or(Colour{})};
}

std::unique_ptr<RichText> createRichText(std::string_view text, int fontSize, Size area, Colour plain) {
    auto node = std::make_unique<RichText>(TextRuns(), fontSize);
    if (area != Size{}) node->setSize(area);
    addRichElementText(*node, text, plain);
    return node;
}

// Appends to what the node already shows: its runs are taken, extended and set again as a whole.
// The plain colour goes only to new runs that have none, so earlier runs keep theirs.
void addRichElementText(RichText& node, std::string_view text, Colour plain) {
    TextRuns runs = node.runs();
    for (TextRun& run : richRuns(text, "[", "]", popupColour))
        runs.push_back({std::move(run.text), run.colour.value_or(plain)});
    node.setRuns(std::move(runs));
}

TextRun g_get_reborn_str_and_color(int reborn) {
    return levelLabel(reborn, "[" + std::to_string(reborn) + "转]", rebornColor);
}

TextRun g_get_vip_str_and_color(int level) {
    return levelLabel(level, "[V" + std::to_string(level) + "]", vipColor);
}

Colour g_get_dog_name_color(int) { return {0, 255, 255}; }

// Dereferences without a check, so "heroname" must stay in the table and keep a colour.
Colour get_hero_name_color() { return *g_get_color("heroname"); }
