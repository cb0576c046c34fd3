#pragma once

#include "value/value.h"

// The shared data store, where the layer and the core keep the data that changes while the client runs.
// Values are addressed by module and key, or by module, sub-module, row and key. "a.b" and "a_b" are the same
// key. Writing nothing or false has no effect, so flags are stored as 0 and 1.
namespace gdvorlen {
void set_data(const Key& module, const Key& key, const Value& value);
Value get_data(const Key& module, const Key& key);
std::size_t get_size(const Key& module);

void set_sub_data(const Key& module, const Key& sub, const Key& row, const Key& key, const Value& value);
Value get_sub_data(const Key& module, const Key& sub, const Key& row, const Key& key);
// 1 for a text, else 0.
int get_sub_data_type(const Key& module, const Key& sub, const Key& row, const Key& key);
std::size_t get_sub_size(const Key& module, const Key& sub);
std::vector<Key> get_sub_id_table(const Key& module, const Key& sub); // in key order
std::string get_sub_id_vector(const Key& module, const Key& sub);     // "3|7|"

void clear_sub_data(const Key& module, const Key& sub, const Key& row);
void clear_sub_all(const Key& module, const Key& sub);
void clear_module(const Key& module);
void clear_all();

bool save_module(std::string_view module, const std::string& path);
bool load_module(std::string_view module, const std::string& path); // false when there is nothing readable
} // namespace gdvorlen
