#pragma once

// Which items belong into the grid of a screen. The core asks this for each item that a bag grid could show:
// `view` is a member of TAGType, `items` the grid's member of SortBagType.
bool g_bag_item_methodof_commonfunction(int idx, int view, int items);

// Whether an item makes the bag worth a visit to the recycler.
bool g_bag_item_methodof_commonfunction_ex(int idx, int view);
