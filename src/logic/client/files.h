#pragma once

#include <string>

namespace os {
bool exists(const std::string& path);
bool mkdir(const std::string& path);   // true when it is there, also from before
bool rmFiles(const std::string& path); // empties a folder but for saved settings; removes it when it is empty
} // namespace os

void g_rmUpdateFiles(); // logs which folder holds the saved settings
