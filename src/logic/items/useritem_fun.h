#pragma once

#include "core/enums.h"
#include "logic/items/item_store.h"

// The core's interface to the item store, by slot. The layer itself reads the store through item_store.h.
void g_all_user_item_create(int idx);
void g_all_user_item_delete(int idx);

void g_set_user_item_iid(int idx, std::int64_t value);
void g_set_user_item_sid(int idx, std::int64_t value);
void g_set_user_item_pid(int idx, std::int64_t value);
void g_set_user_item_position(int idx, int value);
void g_set_user_item_count(int idx, int value);
void g_set_user_item_data(int idx, int key, std::int64_t value);

// For a screen that sets aside items of a stack, so that the bag shows fewer. If the core sets the stack's
// count in the meantime, the stack keeps that count and returning an item no longer changes it.
bool reserveOneItem(std::int64_t iid); // false if none is left
void returnOneItem(std::int64_t iid);

inline std::int64_t g_get_user_item_iid(int idx) { return gdAllUserItem[idx]->iid; }
inline std::int64_t g_get_user_item_sid(int idx) { return gdAllUserItem[idx]->sid; }
inline std::int64_t g_get_user_item_pid(int idx) { return gdAllUserItem[idx]->pid; }
inline int g_get_user_item_position(int idx) { return gdAllUserItem[idx]->position; }
inline int g_get_user_item_count(int idx) { return gdAllUserItem[idx]->count; }
Value g_get_user_item_data(int idx, int key); // nothing if the item has no such value
inline bool g_check_item_is_insure(int idx) { return gdAllUserItem[idx]->value(ItemProp::Item_Insure) != 0; }

// Fields of the item's row in gdItems. They are 0 if it has no row.
Value g_get_user_item_category(int idx);
Value g_get_user_item_bind(int idx);
Value g_get_user_item_type(int idx);
Value g_get_user_item_max_stack(int idx);
Value g_get_user_item_profession(int idx);
Value g_get_user_item_name(int idx);
Value g_get_user_item_order(int idx);

inline void g_user_item_add(int idx) { gdUserItem.add(idx); }
inline void g_other_user_item_add(int idx) { gdOtherUserItem.add(idx); }
inline void g_stall_user_item_add(int idx) { gdStalluseritem.add(idx); }
inline void g_user_item_clear() { gdUserItem.clear(); }
inline void g_other_user_item_clear() { gdOtherUserItem.clear(); }
inline void g_stall_user_item_clear() { gdStalluseritem.clear(); }
inline void g_user_item_rmv_by_iid(std::int64_t iid) { gdUserItem.remove(iid); }
inline void g_other_user_item_rmv_by_iid(std::int64_t iid) { gdOtherUserItem.remove(iid); }

inline ItemPtr g_user_item_get_item_by_iid(std::int64_t iid) { return gdUserItem.byIid(iid); }
inline ItemPtr g_user_item_get_item_by_position(int position) { return gdUserItem.at(position); }
inline ItemPtr g_other_user_item_by_iid(std::int64_t iid) { return gdOtherUserItem.byIid(iid); }
inline ItemPtr g_other_user_item_get_item_by_position(int position) { return gdOtherUserItem.at(position); }
inline int g_user_item_get_idx_by_iid(std::int64_t iid) { return gdUserItem.byIid(iid)->idx; }
inline int g_user_item_get_idx_by_position(int position) { return gdUserItem.at(position)->idx; }
inline int g_other_user_item_get_idx_by_iid(std::int64_t iid) { return gdOtherUserItem.byIid(iid)->idx; }
inline int g_other_user_item_get_idx_by_position(int position) { return gdOtherUserItem.at(position)->idx; }

int g_user_item_get_item_cnt(); // the number of bag cells in use

void g_update_stone_array(int kind); // 1: the player's soul stones, 2: the viewed player's
