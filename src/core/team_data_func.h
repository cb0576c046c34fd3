#pragma once

#include <string>

namespace TeamDataFunc {
void clearData();          // clears the core's own team data
void getNearbyGhostData(); // fills gdNearbyPlayerData before it returns
// Sends a chat line in the player's name. The answer is "msg_finish" from "HandleMessageChatResponse".
void sendWordChatText(const std::string& text);
} // namespace TeamDataFunc
