#pragma once

#include <string>
#include <string_view>

// What a deployment sets from outside: addresses, and keys that never stand in source, tables or logs.
namespace Settings {
std::string value(std::string_view name); // "" when it is not set
std::string gameFolder();                 // where layouts, tables and pictures lie
std::string writableFolder();             // ends in "/"; what the client saves lies there
} // namespace Settings
