#pragma once

#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "core/enums.h"
#include "screens/parts/middle.h"

// Replaces the widget's content with one of the core's bag grids, centred.
inline void showBagGrid(Node& place, const CppUI::BagGrid& grid) {
    place.removeChildren();
    if (NodePtr made = CppUI::createBagCellPanel(grid))
        place.addChild(std::move(made)).setPosition(middleOf(place));
}

// Makes all bag grids reload their items.
inline void redrawGrids() { CommonFunc::dispatchEvent(EventProtocol::EVENT_ITEM_UPDDATE); }
