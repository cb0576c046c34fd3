#pragma once

#include <string>

namespace os {
bool exists(const std::string& path);
bool mkdir(const std::string& path); // also true if the folder existed before
// Deletes a folder with all its files, except for saved settings and the folders that contain them.
bool rmFiles(const std::string& path);
} // namespace os

void g_rmUpdateFiles(); // logs which folder holds the saved settings
