/*
 * Empties a slot, then adds the icon, the count and the lock in this order, so that the later ones
 * lie over the icon.
 */
#include "screens/parts/bare_item.h"

#include "core/layout_func.h"
#include "screens/parts/item_cell.h"

bool placeBareItem(Widget& slot, const Reward& item, float lockScale) {
    slot.removeChildren();
    NodePtr icon = LayoutFunc::getItemIcon(item.item);
    if (!icon) return false;
    placeIcon(slot, std::move(icon));
    if (item.count > 1) {
        auto& count = slot.add<Label>(std::to_string(item.count), 20);
        // Pins the right edge, so a longer number grows to the left and stays inside the slot.
        count.setAnchor({1, 0});
        count.setPosition({slot.size().w - 4, 0});
    }
    if (item.bound) {
        auto& lock = slot.add<Image>("btn_img_suoguang.png");
        lock.setSize({30, 30});
        lock.setScale(lockScale);
        lock.setPosition({12, 12});
    }
    return true;
}
