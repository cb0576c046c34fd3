#pragma once

#include "engine/node.h"

// Widgets that the core builds itself. Each of these may return null; the screen then goes without that
// widget.
namespace CppUI {

struct BagGrid {
    int columns, rows, cells; // columns and rows of one page, and the cells of all pages together
    int items;                // which items to show: a member of SortBagType
    int use;                  // the purpose of the grid: a member of BagType
    int flag = 0;
};

// A grid of items in pages; the caller places it. The grid asks the layer's filter which items to show, and
// asks again on EVENT_ITEM_UPDDATE. When the player picks an item, the core raises the event that belongs to
// `use`.
NodePtr createBagCellPanel(const BagGrid& grid);

// The player's skills: 1 only shows them, with 2 a choice raises "data_change".
NodePtr createSkillPanel(int use);

NodePtr createMagiChange(); // the magic gear tab where special looks are collected

} // namespace CppUI

namespace CommonFunc {
void setPagePointVisible(bool visible); // the page dots below the most recently created bag grid
}
