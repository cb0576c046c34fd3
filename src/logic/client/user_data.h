#pragma once

#include "value/value.h"

// The saved settings: a few for the whole device, the others for each role. Switches are stored as 0 and 1.
// Changes are only written to disk by saveData, so call it after changing a setting that should be kept.
namespace UserData {
enum { CARRER_ZS = 1, CARRER_FS = 2, CARRER_DS = 3 }; // warrior, mage, taoist
inline constexpr const char* fileName = "userData.lua";

void loadData(); // reads the file once in a run. After clear_all, it is read again by itself.
void saveData();

void setData(const Key& key, const Value& value);
Value getData(const Key& key);
void setSubData(std::int64_t role, const Key& key, const Value& value);
Value getSubData(std::int64_t role, const Key& key);

int getemptyFast(); // the player's first free quick-use slot, from 1; 0 if all eight are taken
} // namespace UserData

// Settings of the player's own role. Saving writes the file at once.
Value savedForRole(const Key& key);
void saveForRole(const Key& key, const Value& value);

// Sets and saves the defaults for a role. Keeps its other settings.
void g_init_default_setting(std::int64_t role);

// The "don't ask me again" boxes that the player has ticked in this run.
void g_Temp_Userdata_add(const std::string& key);
bool g_Temp_Userdata_isexist(const std::string& key);
std::size_t g_Temp_Userdata_size();
void g_Temp_Userdata_clear();
