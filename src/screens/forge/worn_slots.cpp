/*
 * Draws a ring of slots numbered from 1 and reports taps on them by number. The constructor only
 * wires the taps: a tap doesn't move the highlight by itself, so the owner has to call choose,
 * which dims the other slots and changes the middle picture.
 */
#include "screens/forge/worn_slots.h"

#include "logic/role/character.h"
#include "screens/parts/numbered.h"

namespace {

// Indexed by slot - 1. Slots 5 and 6 share a picture, as do 7 and 8.
constexpr const char* pictures[wornSlots] = {"wuqi",     "toukui", "yifu",   "xianglian", "shouzhuo",
                                             "shouzhuo", "jiezhi", "jiezhi", "yaodai",    "xiezi"};
constexpr int dimmed = 204, full = 255;

Widget& frameOf(const Node& layout, int slot) {
    return *numbered<Widget>(layout, "Image_zb%d/Image_frame", slot);
}

} // namespace

SlotRing::SlotRing(Node& root, const std::function<void(int slot)>& tapped) : layout(root) {
    for (int slot = 1; slot <= wornSlots; ++slot)
        frameOf(layout, slot).onTap([tapped, slot] { tapped(slot); });
}

void SlotRing::choose(int chosen) {
    current = chosen;
    for (int slot = 1; slot <= wornSlots; ++slot) {
        (*this)[slot].setOpacity(slot == chosen ? full : dimmed);
        frameOf(layout, slot).setOpacity(slot == chosen ? full : 0); // invisible, but still tappable
    }
    static_cast<Image*>(centre().seek("Image_icon"))
        ->setPicture(format("img_icon_%s.png", pictures[chosen - 1]));
}

Widget& SlotRing::operator[](int slot) const { return *numbered<Widget>(layout, "Image_zb%d", slot); }
Widget& SlotRing::centre() const { return static_cast<Widget&>(*layout.seek("Image_item_bg")); }
