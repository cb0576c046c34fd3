#pragma once

#include <cstdint>
#include <string>

enum class ChatChannel { System = 1, World, Nearby, Team, Guild, Private, Horn };
// Adds a line to the chat box on the main screen. The text may contain links.
void sayInChat(ChatChannel channel, const std::string& text, std::int64_t speaker = 0,
               const std::string& name = "", int vipLevel = 0);
