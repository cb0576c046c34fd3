#pragma once

#include "engine/widget.h"
#include "logic/items/reward.h"

struct ItemCell {
    int tip = 0;        // the actions in its tip: a member of TipsType
    bool glows = false; // adds a glow to blue, purple and orange items
};

// Shows an item in a slot of a layout, and the item's tip when the slot is tapped. An item without an icon
// leaves the slot as it is.
void showItem(Widget& slot, const Reward& reward, const ItemCell& cell = {});

// The same for all numbered slots of a layout, such as "Image_item%d". A slot without an item is hidden.
void showItems(const Node& root, std::string_view slots, const std::vector<Reward>& items,
               const ItemCell& cell = {});

// Moves a row of numbered slots so that the visible ones are centred in their parent.
void centreSlots(const Node& root, std::string_view slots);

void addQualityGlow(Widget& slot, std::int64_t item);

// Adds an icon in the middle of a board, as large as fits, on top of the board's other children.
Node& placeIcon(Widget& board, NodePtr icon);
