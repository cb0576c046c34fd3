#pragma once

#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "core/enums.h"
#include "screens/parts/middle.h"

// One of the core's bag grids in the middle of a widget, in place of the last one.
inline void showBagGrid(Node& place, const CppUI::BagGrid& grid) {
    place.removeChildren();
    if (NodePtr made = CppUI::createBagCellPanel(grid))
        place.addChild(std::move(made)).setPosition(middleOf(place));
}

// All grids ask again what belongs into them.
inline void redrawGrids() { CommonFunc::dispatchEvent(EventProtocol::EVENT_ITEM_UPDDATE); }
