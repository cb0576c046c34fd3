/*
 * Finds a map's size by pattern and its tiles between two markers, then walks the tiles row by row
 * to record where the marked points are. Each failed step prints its reason and returns nothing.
 */
#include "utils.h"

#include "console.h"

#include <regex>

namespace {

std::optional<std::string> between(const std::string& text, std::string_view first, std::string_view last) {
    const std::size_t start = text.find(first);
    if (start == text.npos) return {};
    const std::size_t from = start + first.size(), to = text.find(last, from);
    if (to == text.npos) return {};
    return text.substr(from, to - from);
}

// "00030000" gives 3; "00000000", or a letter in fourth place, gives 0.
int pointOf(std::string_view token) { // 0 for a tile without a point
    const bool marks = token.size() == 8 && token.starts_with("000") && token.ends_with("0000");
    return marks && token[3] <= '9' ? token[3] - '0' : 0;
}

} // namespace

std::optional<PhysicalLayer> load_points_from_physical(const std::string& name) {
    const auto fail = [&name](const std::string& why) {
        print("Failed to load phyical, " + why + ": ", name);
        return std::nullopt;
    };
    const auto text = readFile(name);
    if (!text) return fail("invalid sprite file");
    std::smatch size;
    if (!std::regex_search(*text, size, std::regex(R"(MAP_SIZE\s+(\d+)\s+(\d+))")))
        return fail("not map size");
    auto tiles = between(*text, "MAP_TILES", "MAP_FLAGS");
    if (!tiles) return fail("not data");

    PhysicalLayer layer{.width = std::strtol(size.str(1).c_str(), nullptr, 10),
                        .height = std::strtol(size.str(2).c_str(), nullptr, 10)};
    // Punctuation becomes spaces so that `>>` can split the tiles. The unsigned parameter matters,
    // as `isalnum` is undefined for negative values.
    std::ranges::replace_if(
        *tiles, [](unsigned char c) { return !std::isalnum(c); }, ' ');
    std::istringstream tokens(*tiles);
    PhysicalLayer::Tile at;
    for (std::string token; tokens >> token;) {
        // A point that occurs twice keeps its last tile.
        if (const int point = pointOf(token)) layer.points[point] = at;
        // Unmarked tiles must advance the position too. With width 3, the fourth token lands on x
        // 0, y 1.
        if (++at.x >= layer.width) at = {0, at.y + 1};
    }
    print("success to parse phyical layer: ", name);
    return layer;
}
