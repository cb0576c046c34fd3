#include "screens/parts/item_cell.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "screens/parts/effect.h"
#include "screens/parts/numbered.h"

#include <algorithm>

void addQualityGlow(Widget& slot, std::int64_t item) {
    static const std::map<std::int64_t, int> byQuality = {
        {2, Effect::qualityGlow2}, {3, Effect::qualityGlow3}, {4, Effect::qualityGlow4}};
    const auto glow = byQuality.find(gdItems[item]["item_color"].num());
    if (glow != byQuality.end()) addEffect(slot, glow->second);
}

void showItem(Widget& slot, const Reward& reward, const ItemCell& cell) {
    NodePtr icon = CommonFunc::getItemIcon(reward.item, reward.count, reward.bound);
    if (!icon) return;
    slot.removeChildren();
    placeIcon(slot, std::move(icon));
    if (cell.glows) addQualityGlow(slot, reward.item);
    slot.onTap([reward, mode = cell.tip] { CommonFunc::showItemTips(reward.item, reward.bound, mode); });
}

void showItems(const Node& root, std::string_view slots, const std::vector<Reward>& items,
               const ItemCell& cell) {
    for (int k = 1; auto* slot = numbered<Widget>(root, slots, k); ++k) {
        slot->removeChildren();
        if (k <= std::ssize(items)) showItem(*slot, items[k - 1], cell);
        slot->setVisible(!slot->children().empty());
    }
}

Node& placeIcon(Widget& board, NodePtr icon) {
    const Size room = board.size(), own = icon->size();
    icon->setPosition({room.w / 2, room.h / 2});
    if (own.w > 0 && room.w > 0) icon->setScale(std::min(room.w / own.w, room.h / own.h));
    return board.addChild(std::move(icon));
}
