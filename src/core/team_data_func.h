#pragma once

#include <string>

namespace TeamDataFunc {
void clearData();          // the core's own of the team
void getNearbyGhostData(); // fills gdNearbyPlayerData before it returns
// Says it in the player's name. The answer is "msg_finish" from "HandleMessageChatResponse".
void sendWordChatText(const std::string& text);
} // namespace TeamDataFunc
