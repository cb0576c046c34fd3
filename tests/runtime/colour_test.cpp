/*
 * Checks how marked text is split into coloured pieces, and which colours levels, qualities and
 * codes get. The older functions work in two steps, a count that splits the text and keeps the
 * pieces, then reading them by number from 1.
 */
#include "logic/companions/pet_rules.h"
#include "logic/text/colour.h"

#include <doctest/doctest.h>

namespace {

// Each segment followed by its colour: "text/r|".
std::string segments(std::string_view text, std::string_view left, std::string_view right) {
    // The pieces are kept between calls, so they must be read before the next text is split. Any
    // colour other than red and green is written as /w.
    std::string all;
    const std::size_t count = g_init_rich_string_count(text, left, right);
    for (std::size_t i = 1; i <= count; ++i) {
        const auto [words, colour] = g_get_rich_string_data(i);
        all += words + (colour == g_get_color("r") ? "/r|" : colour == g_get_color("g") ? "/g|" : "/w|");
    }
    return all;
}

} // namespace

TEST_CASE("rich strings split into coloured segments") {
    // Marks don't nest, an unknown code leaves its marks in the text, and a closing mark at the
    // end is followed by an empty piece. "%[" means a plain bracket, as in a Lua pattern.
    const struct {
        const char *text, *left, *right, *segments;
    } cases[] = {
        {"", "{", "}", "/w|"},
        {"abc", "{", "}", "abc/w|"},
        {"{r}", "{", "}", "/r|/w|"},
        {"x{rA}{gB}y", "{", "}", "x/w|A/r|/w|B/g|y/w|"},
        {"{rA", "{", "}", "{rA/w|"},
        {"{1A}{gB}", "{", "}", "{1A}/w|B/g|/w|"},
        {"{rA{gB}C}", "{", "}", "A{gB/r|C}/w|"},
        {"{nA}{hB}", "{", "}", "A/w|/w|B/w|/w|"},
        {"[r你好]", "%[", "%]", "你好/r|/w|"},
        {"<<gA>>>", "<<", ">>", "A/g|>/w|"},
    };
    for (const auto& [text, left, right, expected] : cases) CHECK(segments(text, left, right) == expected);
    // The last text above has two pieces, so 0 and 3 lie just outside.
    CHECK(g_get_rich_string_data(0) == TextRun{"", Colour{}});
    CHECK(g_get_rich_string_data(3) == TextRun{"", Colour{}});
}

TEST_CASE("levels beyond the colour list keep its last colour") {
    CHECK(g_get_reborn_str_and_color(0) == TextRun{"", Colour{}});
    CHECK(g_get_reborn_str_and_color(3) == TextRun{"[3转]", Colour{242, 0, 193}});
    CHECK(g_get_reborn_str_and_color(12) == TextRun{"[12转]", Colour{255, 204, 0}});
    CHECK(get_pet_quality_color(40) == g_get_color("petname1"));
    CHECK(get_pet_quality_color(41) == g_get_color("petname2"));
    CHECK(get_pet_quality_color(101) == g_get_color("petname5"));
}

TEST_CASE("a pop-up's rich text has its own colour codes, and a default colour for plain text") {
    const Colour plain{1, 2, 3};
    const auto node = createRichText("a[yB][GC]", 20, {}, plain);
    CHECK(node->runs() ==
          TextRuns{{"a", plain}, {"B", Colour{246, 255, 0}}, {"", plain}, {"C", plain}, {"", plain}});
}

TEST_CASE("the colour code h draws grey text, although it can't be looked up") {
    CHECK(richRuns("[hA]").front().colour == g_get_color("gray"));
    CHECK_FALSE(g_get_color("h"));
}
