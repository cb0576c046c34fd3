#pragma once

#include "core/cpp_ui.h"

// One of the core's bag grids in the middle of a widget, in place of the last one.
inline void showBagGrid(Node& place, const CppUI::BagGrid& grid) {
    place.removeChildren();
    place.addChild(CppUI::createBagCellPanel(grid)).setPosition({place.size().w / 2, place.size().h / 2});
}
