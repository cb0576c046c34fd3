#include "screens/parts/item_cell.h"

#include "core/common_func.h"

#include <algorithm>

void showItem(Widget& slot, const Reward& reward) {
    NodePtr icon = CommonFunc::getItemIcon(reward.item, reward.count, reward.bound);
    if (!icon) return;
    slot.removeChildren();
    placeIcon(slot, std::move(icon));
    slot.onTap([item = reward.item, bound = reward.bound] { CommonFunc::showItemTips(item, bound); });
}

Node& placeIcon(Widget& board, NodePtr icon) {
    const Size room = board.size(), own = icon->size();
    icon->setPosition({room.w / 2, room.h / 2});
    if (own.w > 0 && room.w > 0) icon->setScale(std::min(room.w / own.w, room.h / own.h));
    return board.addChild(std::move(icon));
}
