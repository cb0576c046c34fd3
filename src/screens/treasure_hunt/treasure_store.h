#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"

// The prizes that wait in the hunt's warehouse, in the order of the item store.
inline std::vector<ItemPtr> storedTreasures() {
    std::vector<ItemPtr> items = gdUserItem.items();
    std::erase_if(items, [](const ItemPtr& item) {
        return item->position < ItemProp::Treasure_Warehouse_Start ||
               item->position > ItemProp::Treasure_Warehouse_End;
    });
    return items;
}
