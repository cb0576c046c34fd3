#pragma once

#include "value/value.h"

#include <array>

// Reads static tables by name, where the name comes from data or from the core. Code that knows its table
// reads `gdItems[id]["icon"]` instead. Nothing here fails: a missing value reads as 0 unless a comment says
// otherwise.
namespace parse_prop {
template <std::size_t N> using Fields = std::array<Value, N>;

Value find(std::string_view table, std::initializer_list<Key> path); // nothing when a step is missing
Value orZero(const Value& value);                                    // 0 for nothing
std::size_t countEntries(const Value& table);                        // without those that are false

template <class... Keys> Value get_prop(std::string_view table, const Keys&... path) {
    return orZero(find(table, {Key(path)...}));
}
template <class... Keys> std::size_t get_prop_size(std::string_view table, const Keys&... path) {
    return countEntries(find(table, {Key(path)...}));
}
Value get_prop_by_key(std::string_view table, const Key& key); // nothing when it is missing
int checkExist(std::string_view table, const Key& id);

// One field. A stored false reads as 0 in the first three.
Value get_sub_prop(std::string_view table, const Key& id, const Key& sub, const Key& subId, const Key& key);
Value get_prop_merge(std::string_view table, const Key& id, const Key& sub, const Key& key);
Value get_prop_stone(std::string_view table, const Key& key1, const Key& key2, const Key& key3);
Value get_prop_pet(std::string_view table, const Key& id, const Key& sub, const Key& key);
Value get_prop_tips(std::string_view table, const Key& id, const Key& sub, const Key& subId, const Key& key);

// Two fields of one entry.
Fields<2> get_prop_subprop(std::string_view table, const Key& id, const Key& sub, const Key& subId,
                           const Key& key1, const Key& key2);
Fields<2> get_prop_subpropEx(std::string_view table, const Key& id, const Key& sub, const Key& key1,
                             const Key& key2);
Fields<2> getProp_merge(std::string_view table, const Key& id, std::size_t n, const Key& key1,
                        const Key& key2);
Fields<2> get_prop_for_rune(const Key& suit, const Key& index); // a text and a count

// Fields of the n-th reward in a list that may have gaps. Without key1, key1 and key2 both give its "data".
Fields<2> getProp_FundRewardTypeAndItemCount(std::string_view table, const Key& id, const Key& list,
                                             std::size_t n, const Key& key1, const Key& key2);
Fields<3> get_prop_ItemInfo(std::string_view table, const Key& id, const Key& list, std::size_t n,
                            const Key& key1, const Key& key2, const Key& key3);
Value getProp_FundRewardItemId(std::string_view table, const Key& id, const Key& list, std::size_t n,
                               int kind);

// Which map a monster is on, and where.
int check_monsterinmap(std::string_view table, const Key& map, const Key& list, std::int64_t ghost);
Value getProp_GhostMapID(std::string_view table, std::int64_t ghost, const Key& list);
Fields<2> getProp_Ghostpos(std::string_view table, std::int64_t map, std::int64_t ghost, const Key& list);
Fields<2> getprop_getnearestPos(std::string_view table, const Key& id, std::int64_t map, double distance);

// Portals: id, srcx, srcy, tgtx, tgty.
std::size_t getProp_MapConnCount(std::string_view table, const Key& map);
Fields<5> getProp_Map(std::string_view table, const Key& map, std::size_t n);

// Composition: the item that a material can be made into, and whether a group has a recipe for an item.
Value getProp_mergefindtgt(std::string_view groups, const Key& group, std::string_view recipes,
                           std::int64_t material);
bool getProp_mergefindsrc(std::string_view table, const Key& group, std::int64_t item);

// The caption of an NPC's function.
Value getProp_NPCfunc(std::string_view table, const Key& npc, const Key& list, int type, int function);
Value get_prop_spider(const Key& item); // its cost in gold, which depends on its level

void startSetId(std::string_view table); // hands all keys of a table to the core
} // namespace parse_prop
