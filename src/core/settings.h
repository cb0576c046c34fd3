#pragma once

#include <string>
#include <string_view>

// Deployment settings: addresses and keys. Keys never appear in source code, logs or tables, with one
// exception: a channel's row in gdConfigSDK may hold its order key.
namespace Settings {
std::string value(std::string_view name); // "" when it isn't set
std::string gameFolder();                 // holds layouts, tables and pictures
std::string writableFolder();             // where the client saves its files; ends in "/"
} // namespace Settings
