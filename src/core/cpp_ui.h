#pragma once

#include "engine/node.h"

// Widgets that the core builds itself. A screen does without one for which it gets nothing.
namespace CppUI {

struct BagGrid {
    int columns, rows, cells; // of a page, and of all pages together
    int items;                // which ones: a member of SortBagType
    int use;                  // what for: a member of BagType
    int flag = 0;
};

// A grid of items in pages, which its caller places. It asks the layer's filter which items it shows, and
// asks again on EVENT_ITEM_UPDDATE. What the player does with an item there comes as an event, which the use
// decides.
NodePtr createBagCellPanel(const BagGrid& grid);

NodePtr createSkillPanel(int use); // the player's skills; 1: to look at, 2: a pick raises "data_change"

NodePtr createMagiChange(); // the tab of the magic gear on which special looks are collected

} // namespace CppUI

namespace CommonFunc {
void setPagePointVisible(bool visible); // the dots under the bag grid that was made last
}
