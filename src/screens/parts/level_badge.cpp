/*
 * Builds a badge from a row node that holds a plus picture and a digit label, and attaches it to a
 * corner of an icon. The table gives each kind its pictures, digit size, corner and scale, in the
 * order of the Badge enum.
 */
#include "screens/parts/level_badge.h"

#include "engine/widget.h"

namespace {

struct Mark {
    const char *digits, *plus;
    Size digit;
    Point corner; // of the icon, 0 or 1 for each axis
    float scale;
};
constexpr Mark marks[] = { // indexed by Badge
    {"data-a/ui/unplist/word_wupinshuliang.png", "ui.bag_add", {11, 13}, {1, 1}, 1},
    {"data-a/ui/unplist/word_wupinshuliang2.png", "ui.bag_add2", {11, 14}, {1, 1}, 0.85f},
    {"data-a/ui/unplist/word_wupinshuliang3.png", "ui.bag_add3", {11, 14}, {1, 0}, 0.85f},
    {"data-a/ui/unplist/word_wupinshuliang4.png", "ui.bag_add4", {11, 14}, {0, 0}, 0.85f}};

} // namespace

void showBadge(Node& icon, Badge badge, std::int64_t level) {
    const Mark& mark = marks[static_cast<int>(badge)];
    // The plus picture's name also names the row and differs for each kind, so a redraw replaces
    // its own badge and leaves the other kinds on the icon. It goes before the level is tested, so
    // level 0 clears an old badge.
    if (Node* before = icon.seek(mark.plus)) before->remove();
    if (level <= 0) return;
    auto& row = icon.add<Node>();
    row.setName(mark.plus);
    row.setScale(mark.scale);
    row.setPosition({mark.corner.x * icon.size().w, mark.corner.y * icon.size().h});
    auto& digits = row.add<DigitLabel>(mark.digits, mark.digit);
    digits.setNumber(level);
    auto& plus = row.add<Image>(mark.plus);
    plus.setSize({17, 17});
    const float length = digits.size().w + plus.size().w;
    // The badge stays 3 units inside the icon. At a right corner, a digit 11 wide and the plus of
    // 17 give left = -31, so the plus is centred at -22.5 and the digit at -8.5.
    const float left = mark.corner.x > 0 ? -length - 3 : 3, y = mark.corner.y > 0 ? -11.0f : 11.0f;
    plus.setPosition({left + plus.size().w / 2, y});
    digits.setPosition({left + plus.size().w + digits.size().w / 2, y});
}
