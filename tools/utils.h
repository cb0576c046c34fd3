#pragma once

#include <map>
#include <optional>
#include <string>

// What the text form of a map's physical layer says. Tiles are counted from 0, from the top left.
struct PhysicalLayer {
    struct Tile {
        long x = 0, y = 0;
        bool operator==(const Tile&) const = default;
    };
    std::map<int, Tile> points; // those of 1 to 9 that are marked
    long width = 0, height = 0;
};

std::optional<PhysicalLayer> load_points_from_physical(const std::string& name);
