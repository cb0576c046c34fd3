#include "engine/font.h"
#include "engine/widget.h"

#include <doctest/doctest.h>

TEST_CASE("a text breaks where a reader expects it") {
    using Lines = std::vector<std::string>;
    struct {
        std::string text;
        float width; // a character is 20 wide, most letters are half as wide
        Lines lines;
    } const cases[] = {
        {"", 100, {""}},
        {"复活\n\n确定", 0, {"复活", "", "确定"}},
        {"一二三四五", 60, {"一二三", "四五"}},
        {"一二三，四五", 60, {"一二", "三，四", "五"}}, // no line starts with a comma
        {"一二（三四）", 60, {"一二", "（三", "四）"}}, // no line ends with an opening bracket
        {"to the city", 70, {"to the", "city"}},
        {"12345", 25, {"12", "34", "5"}},  // a single word that is wider than the line
        {"一二三", 5, {"一", "二", "三"}}, // too narrow for any character: one per line, and no endless loop
        {"\xff\xe5\x9b", 5, {"\xff", "\xe5\x9b"}}, // invalid UTF-8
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

TEST_CASE("a coloured text keeps its colours when it wraps") {
    const Colour red{255, 0, 0}, white;
    const RichText text({{"获得", {}}, {"", red}, {"屠龙 宝刀", red}, {"一把", {}}}, 20, 80);
    const float line = textSize("", 20).h;
    const struct {
        std::string text;
        Colour colour;
        Point at;
    } expected[] = {{"获得", white, {0, line + 4}},
                    {"屠龙", red, {40, line + 4}},
                    {"宝刀", red, {0, 0}},
                    {"一把", white, {40, 0}}};
    const std::vector<PlacedText> placed = text.placed();
    REQUIRE(placed.size() == std::size(expected));
    for (std::size_t i = 0; i < placed.size(); ++i) {
        CHECK(placed[i].text == expected[i].text);
        CHECK(placed[i].colour == expected[i].colour);
        CHECK(placed[i].at == expected[i].at);
    }
    CHECK(text.size() == Size{80, 2 * line + 4});
}
