#pragma once

#include <string>
#include <string_view>

// What a deployment sets from outside: addresses and keys. A key is never in source or logs, and in no table
// but gdConfigSDK, where a channel's row may hold its order key.
namespace Settings {
std::string value(std::string_view name); // "" when it is not set
std::string gameFolder();                 // where layouts, tables and pictures lie
std::string writableFolder();             // ends in "/"; what the client saves lies there
} // namespace Settings
