/*
 * Small value types for positions, sizes, areas and colours. They compare member by member and
 * exactly, without tolerance for rounding.
 */
#pragma once

#include <cmath>
#include <cstdint>

// The canvas is 1136 by 640; x goes right, y goes up.

struct Point {
    float x = 0, y = 0;
    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    Point operator*(float factor) const { return {x * factor, y * factor}; }
    bool operator==(const Point&) const = default;
};

inline float distance(Point from, Point to) { return std::hypot(to.x - from.x, to.y - from.y); }

struct Size {
    float w = 0, h = 0;
    bool operator==(const Size&) const = default;
};

struct Rect {
    float x = 0, y = 0, w = 0, h = 0;
    // The left and bottom edges belong to the area, the right and top ones do not. So areas side
    // by side share no point, and an empty area contains none.
    bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < x + w && p.y < y + h; }
    bool operator==(const Rect&) const = default;
};

struct Colour {
    std::uint8_t r = 255, g = 255, b = 255;
    bool operator==(const Colour&) const = default;
};

inline constexpr Size canvasSize{1136, 640};
inline constexpr Point canvasCentre{568, 320};
