#pragma once

// Whether a bag grid shows an item. The core calls this for every candidate: `view` is a member of TAGType,
// `items` the grid's member of SortBagType.
bool g_bag_item_methodof_commonfunction(int idx, int view, int items);

// Whether an item can be recycled. Always false unless `view` is that of the recycler.
bool g_bag_item_methodof_commonfunction_ex(int idx, int view);
