#pragma once

#include <string>

std::string get_ip(int channelID); // the game server's address
int getgameversion();
