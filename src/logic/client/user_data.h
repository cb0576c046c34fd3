#pragma once

#include "value/value.h"

// The saved settings: a few for the whole device, the others for each role. Switches are kept as 0 and 1.
// They reach the disk with saveData; whoever changes one for good calls it.
namespace UserData {
enum { CARRER_ZS = 1, CARRER_FS = 2, CARRER_DS = 3 }; // warrior, mage, taoist
inline constexpr const char* fileName = "userData.lua";

void loadData(); // reads the file once in a run
void saveData();

void setData(const Key& key, const Value& value);
Value getData(const Key& key);
void setSubData(std::int64_t role, const Key& key, const Value& value);
Value getSubData(std::int64_t role, const Key& key);

int getemptyFast(); // the player's first free quick-use slot, from 1; 0 when all eight are taken
} // namespace UserData

void g_init_default_setting(std::int64_t role); // what a role starts with; its other settings stay

// "Don't ask me again" boxes that the player ticked. They last for one run.
void g_Temp_Userdata_add(const std::string& key);
bool g_Temp_Userdata_isexist(const std::string& key);
std::size_t g_Temp_Userdata_size();
void g_Temp_Userdata_clear();
