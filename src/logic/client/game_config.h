#pragma once

#include <string>
#include <utility>

std::string get_ip(int channelID); // the game server's address
int getgameversion();
bool g_is_base_package(); // looks that the small package lacks were replaced
std::pair<std::string, std::string> g_get_mini_apk_zip_url(); // of the resource archive: the folder, the file
