#pragma once

#include "logic/items/item_store.h"

#include <algorithm>

// The items that a guild officer has picked for removal from the guild warehouse, in the order of picking.
// The core and the screens refer to an item by its slot. The instance id is kept as well, because the core
// may reuse the slot for another item before the request is sent.
struct ClearPick {
    int itemIdx;
    std::int64_t iid;
};
inline Run<std::vector<ClearPick>> gdEquipClearData;

inline void g_equip_clear_data_clear() { gdEquipClearData->clear(); }
inline bool g_equip_clear_data_isexist(int idx) {
    return std::ranges::count(*gdEquipClearData, gdAllUserItem[idx]->iid, &ClearPick::iid) > 0;
}
inline void g_equip_clear_data_add(int idx) {
    if (gdAllUserItem[idx] && !g_equip_clear_data_isexist(idx))
        gdEquipClearData->push_back({idx, gdAllUserItem[idx]->iid});
}
// Removes the pick of the item in this slot, or that of an earlier item which has left the slot.
inline void g_equip_clear_data_remove(int idx) {
    std::vector<ClearPick>& picks = *gdEquipClearData;
    auto pick = std::ranges::find(picks, gdAllUserItem[idx]->iid, &ClearPick::iid);
    if (pick == picks.end()) pick = std::ranges::find(picks, idx, &ClearPick::itemIdx);
    if (pick != picks.end()) picks.erase(pick);
}
inline int g_equip_clear_data_size() { return static_cast<int>(gdEquipClearData->size()); }
// The instance id at a place, counted from 1; 0 beyond the end.
inline std::int64_t g_equip_clear_data_get(int place) {
    return place >= 1 && place <= g_equip_clear_data_size() ? (*gdEquipClearData)[place - 1].iid : 0;
}
