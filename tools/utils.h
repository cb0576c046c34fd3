#pragma once

#include <map>
#include <optional>
#include <string>

// The content of a map's physical layer in text form. Tiles are counted from 0, starting at the top left.
struct PhysicalLayer {
    struct Tile {
        long x = 0, y = 0;
        bool operator==(const Tile&) const = default;
    };
    std::map<int, Tile> points; // the marked points, numbered 1 to 9
    long width = 0, height = 0;
};

std::optional<PhysicalLayer> load_points_from_physical(const std::string& name);
