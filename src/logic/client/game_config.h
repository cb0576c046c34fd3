#pragma once

#include <string>
#include <utility>

std::string get_ip(int channelID); // the game server's address
int getgameversion();
bool g_is_base_package(); // whether looks that the base package lacks have been replaced
std::pair<std::string, std::string> g_get_mini_apk_zip_url(); // folder and file of the resource archive
