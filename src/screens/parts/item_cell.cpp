/*
 * Fills item slots with icons, glows and tips. showItems() walks the numbered slots up to the
 * first missing number, fills them through showItem() and hides those left empty; centreSlots()
 * can then centre the visible ones. placeIcon() fits an icon into its slot.
 */
#include "screens/parts/item_cell.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "screens/parts/effect.h"
#include "screens/parts/middle.h"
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
    // Returns before the slot is cleared, so a direct call leaves the old content in place;
    // showItems() has cleared it already.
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

void centreSlots(const Node& root, std::string_view slots) {
    std::vector<Node*> row;
    for (int k = 1; Node* slot = numbered(root, slots, k); ++k) row.push_back(slot);
    std::vector<float> shown;
    for (const Node* slot : row)
        if (slot->isVisible()) shown.push_back(slot->position().x);
    if (shown.empty()) return;
    const auto [left, right] = std::ranges::minmax(shown);
    // Visible slots at 100 and 200 in a parent whose middle is at 240 give 240 - 150 = 90, so they
    // move to 190 and 290.
    const float shift = middleOf(*row.front()->parent()).x - (left + right) / 2;
    for (Node* slot : row)
        slot->setX(slot->position().x + shift); // hidden slots move too, to keep the distances
}

Node& placeIcon(Widget& board, NodePtr icon) {
    const Size room = board.size(), own = icon->size();
    icon->setPosition({room.w / 2, room.h / 2});
    // An icon of 100 by 100 on a board of 80 by 60 is scaled by 0.6, the smaller ratio.
    if (own.w > 0 && room.w > 0) icon->setScale(std::min(room.w / own.w, room.h / own.h));
    return board.addChild(std::move(icon));
}
