#pragma once

#include "engine/widget.h"
#include "logic/items/reward.h"

struct ItemCell {
    int tip = 0;        // what its tip offers: a member of TipsType
    bool glows = false; // blue, purple and orange items do
};

// Puts an item into a slot of a layout, and its tip under the player's finger. An item that has no icon
// leaves the slot as it is.
void showItem(Widget& slot, const Reward& reward, const ItemCell& cell = {});

// The same for all numbered slots of a layout, such as "Image_item%d". A slot without an item is hidden.
void showItems(const Node& root, std::string_view slots, const std::vector<Reward>& items,
               const ItemCell& cell = {});

// Moves a row of numbered slots so that those which are shown stand in the middle of the widget around them.
void centreSlots(const Node& root, std::string_view slots);

void addQualityGlow(Widget& slot, std::int64_t item);

// An icon in the middle of a board, as large as the board allows, above what else is on it.
Node& placeIcon(Widget& board, NodePtr icon);
