#pragma once

#include "engine/widget.h"

#include <array>

struct StarPictures {
    const char* lit = "img_item_star.png";
    const char* unlit = "img_item_star_sel.png";
};

// Lights the first `lit` of a layout's numbered stars: `showStars(layout(), "Image_star_%d", 3)`.
void showStars(const Node& root, std::string_view names, std::int64_t lit, StarPictures pictures = {});

// Shows a level below 30 with ten stars. Every ten levels the stars are lit again, each time with a finer
// picture that replaces the last round's. From level 30 on, the stars are hidden.
using StarRounds = std::array<const char*, 4>; // the unlit picture, then the lit one of each round
inline constexpr StarRounds goldStars{"img_item_star_sel.png", "img_item_star.png", "img_item_star2.png",
                                      "img_item_star3.png"};
void showStarsOfLevel(const Node& root, std::string_view names, std::int64_t level,
                      const StarRounds& rounds = goldStars);
