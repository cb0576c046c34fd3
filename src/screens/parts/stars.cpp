/*
 * Sets the pictures of numbered stars, from a plain count or from a level split into rounds of
 * ten.
 */
#include "screens/parts/stars.h"

#include "screens/parts/numbered.h"

#include <algorithm>

namespace {
constexpr std::int64_t starsInRow = 10, levelWithoutStars = 30;
} // namespace

void showStars(const Node& root, std::string_view names, std::int64_t lit, StarPictures pictures) {
    for (int i = 1; auto* star = numbered<Image>(root, names, i); ++i)
        star->setPicture(i <= lit ? pictures.lit : pictures.unlit);
}

void showStarsOfLevel(const Node& root, std::string_view names, std::int64_t level,
                      const StarRounds& rounds) {
    for (int i = 1; Node* star = numbered(root, names, i); ++i) star->setVisible(level < levelWithoutStars);
    if (level >= levelWithoutStars) return;
    // Subtracting 1 keeps a full round together: level 10 is round 0 with ten lit, level 11 is
    // round 1 with one. Level 29 gives round 2, so rounds[3] is the highest entry read.
    const std::int64_t round = std::max<std::int64_t>(0, level - 1) / starsInRow;
    showStars(root, names, level - round * starsInRow, {rounds[round + 1], rounds[round]});
}
