#pragma once

#include "engine/widget.h"

#include <array>

struct StarPictures {
    const char* lit = "img_item_star.png";
    const char* unlit = "img_item_star_sel.png";
};

// Lights the first of a layout's numbered stars: `showStars(layout(), "Image_star_%d", 3)`.
void showStars(const Node& root, std::string_view names, std::int64_t lit, StarPictures pictures = {});

// Ten stars for thirty levels: each ten are lit in a finer picture over the last ten. From 30 on none shows.
using StarRounds = std::array<const char*, 4>; // unlit, and lit in each round
inline constexpr StarRounds goldStars{"img_item_star_sel.png", "img_item_star.png", "img_item_star2.png",
                                      "img_item_star3.png"};
void showStarsOfLevel(const Node& root, std::string_view names, std::int64_t level,
                      const StarRounds& rounds = goldStars);
