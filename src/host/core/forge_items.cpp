/*
 * Supplies item counts and icons, and turns a strengthening stone at a bag position into an icon
 * with a label for its count.
 */
#include "core/common_func.h"
#include "engine/widget.h"
#include "logic/items/item_store.h"

int CommonFunc::getItemCountSpl(std::int64_t item) { return getItemCount(item); }

NodePtr CommonFunc::getItemIconSprite(std::int64_t item, std::int64_t count) {
    return getItemIcon(item, count);
}

std::optional<int> CommonFunc::getStoneList(int) { return {}; } // the stand-in has no screen that chooses any

CommonFunc::BagStone CommonFunc::getStoneItemByPos(int position) {
    constexpr std::int64_t strengtheningStone = 40005;
    const ItemPtr item = gdUserItem.at(position);
    if (item->sid != strengtheningStone) return {};
    NodePtr icon = getItemIcon(item->sid);
    if (!icon) return {};
    // No number is set here. The count is returned beside the icon, and countTag lets the caller
    // find the label.
    Node& count = icon->addChild(std::make_unique<DigitLabel>("", Size{11, 16}), 0, BagStone::countTag);
    count.setAnchor({1, 0});
    count.setPosition({icon->size().w - 4, 4});
    return {std::move(icon), item->idx, item->count};
}
