#include "engine/font.h"

#include <doctest/doctest.h>

TEST_CASE("a text breaks where a reader expects it") {
    using Lines = std::vector<std::string>;
    struct {
        std::string text;
        float width; // at 20 a character, half of that for most letters
        Lines lines;
    } const cases[] = {
        {"", 100, {""}},
        {"复活\n\n确定", 0, {"复活", "", "确定"}},
        {"一二三四五", 60, {"一二三", "四五"}},
        {"一二三，四五", 60, {"一二", "三，四", "五"}}, // no line begins with a comma
        {"一二（三四）", 60, {"一二", "（三", "四）"}}, // nor ends with an opening bracket
        {"to the city", 70, {"to the", "city"}},
        {"12345", 25, {"12", "34", "5"}},  // one word, wider than the line
        {"一二三", 5, {"一", "二", "三"}}, // too narrow for anything: one at a time, never an endless loop
        {"\xff\xe5\x9b", 5, {"\xff", "\xe5\x9b"}}, // broken text
    };
    for (const auto& [text, width, lines] : cases) {
        CAPTURE(text);
        CHECK(wrapText(text, 20, width) == lines);
    }
}

TEST_CASE("texts are measured without a display") {
    CHECK(textSize("复活", 20).w == 40);
    CHECK(textSize("", 20).w == 0);
    CHECK(textSize("", 20).h == textSize("复活", 20).h);
    CHECK(textSize("复活", 40).w == 80);
}
