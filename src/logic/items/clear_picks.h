#pragma once

#include "logic/items/item_store.h"

#include <algorithm>

// What an officer has picked in the guild warehouse to be cleared away, by instance id and in that order: the
// core may put another item into the slot before the request goes out. The core and the screens name an item
// by its slot.
inline Run<std::vector<std::int64_t>> gdEquipClearData;

inline void g_equip_clear_data_clear() { gdEquipClearData->clear(); }
inline bool g_equip_clear_data_isexist(int idx) {
    return std::ranges::count(*gdEquipClearData, gdAllUserItem[idx]->iid) > 0;
}
inline void g_equip_clear_data_add(int idx) {
    if (gdAllUserItem[idx] && !g_equip_clear_data_isexist(idx))
        gdEquipClearData->push_back(gdAllUserItem[idx]->iid);
}
inline void g_equip_clear_data_remove(int idx) { std::erase(*gdEquipClearData, gdAllUserItem[idx]->iid); }
inline int g_equip_clear_data_size() { return static_cast<int>(gdEquipClearData->size()); }
// From 1; 0 beyond the end.
inline std::int64_t g_equip_clear_data_get(int place) {
    return place >= 1 && place <= g_equip_clear_data_size() ? (*gdEquipClearData)[place - 1] : 0;
}
