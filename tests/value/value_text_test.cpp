/*
 * Checks the helpers that build, split and measure texts. The results of format are computed while
 * the table of cases is built and compared afterwards, each with a description for the failure
 * report. The other cases cover splitting at a separator, replacing, cutting a text into
 * characters, and telling valid UTF-8 from other bytes.
 */
#include "value/text.h"

#include <doctest/doctest.h>
#include <tuple>

TEST_CASE("a text's placeholders are filled correctly, and unknown ones are left as they are") {
    // A placeholder without a value becomes empty and a spare value is ignored, so "5/" and "1"
    // join to "5/1". A width is a minimum: 125 stays whole in %02d, and the sign counts in %05d,
    // which turns -42 into -0042. 2.675 gives 2.67 because the nearest double lies slightly below
    // it, and 0.5 goes to the even 0. An inserted "%d" isn't read as a placeholder again.
    const std::tuple<std::string, std::string, std::string> cases[] = {
        {"%d转%d级开启", format("%d转%d级开启", 3, 80), "3转80级开启"},
        {"missing and spare values", format("%d/%s", 5) + format("%d", 1, 2), "5/1"},
        {"%02d:%02d", format("%02d:%02d", 7, 125), "07:125"},
        {"signs and sides", format("[%05d|%4s|%-4s]", -42, "ab", "ab"), "[-0042|  ab|ab  ]"},
        {"rounding", format("%.2f %.0f %f", 2.675, 0.5, 1), "2.67 0 1.000000"},
        {"100%% and unknown", format("100%% %q %n %", 1), "100% %q %n %"},
        {"texts that are numbers", format("%d", "12"), "12"},
        {"a placeholder in a value", format("%s%s", "%d", 1), "%d1"},
    };
    for (const auto& [what, got, wanted] : cases) {
        CAPTURE(what);
        CHECK(got == wanted);
    }
    CHECK(format("%999999999d", 1).size() < 200); // a huge width can't exhaust the memory
}

TEST_CASE("texts are split at separators and into whole characters") {
    // Separators at the end give empty parts, so positions stay countable, but an empty text gives
    // no part at all instead of one empty part.
    CHECK(split("1|2||", '|') == std::vector<std::string>{"1", "2", "", ""});
    CHECK(split("", '|').empty());
    // The replacement contains the searched text, so the search must go on behind what was
    // inserted, or it would never end.
    CHECK(replaceAll("a.b.c", ".", "..") == "a..b..c");
    // A byte that can't start a character becomes a piece of its own, and the character after it
    // is still cut correctly. Joined together, the pieces give the text again.
    CHECK(characters("a元\xFF宝") == std::vector<std::string>{"a", "元", "\xFF", "宝"});
    // This isn't the length in UTF-8, which would be 1 + 3 + 3 + 4 = 11. The 7 is 1 for the letter
    // and 2 for each of the three wide characters.
    CHECK(byteWidth("a元宝😀") == 7);
}

TEST_CASE("bytes that aren't valid UTF-8 are recognised") {
    CHECK(isUtf8("元宝 €😀"));
    // Having the right pattern of leading and following bytes isn't enough. The list also has
    // overlong forms, a surrogate and a value above U+10FFFF, which UTF-8 forbids, next to a
    // sequence that is cut off and a following byte without a leading one.
    for (const char* bytes : {"\xD4\xAA\xB1\xA6", "\xC0\xAF", "\xE0\x80\xAF", "\xED\xA0\x80",
                              "\xF0\x80\x80\x80", "\xF4\x90\x80\x80", "\xE5\x85", "\x85"}) {
        CAPTURE(bytes);
        CHECK_FALSE(isUtf8(bytes));
    }
}
