#pragma once

#include <string>

std::string get_ip(int channelID); // the game server's address
int getgameversion();
bool g_is_base_package(); // looks that the small package lacks were replaced
