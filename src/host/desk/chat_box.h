#pragma once

#include <cstdint>
#include <string>

// A line comes in on the chat box of the main screen. Its text may hold links.
enum class ChatChannel { System = 1, World, Nearby, Team, Guild, Private, Horn };
void sayInChat(ChatChannel channel, const std::string& text, std::int64_t speaker = 0,
               const std::string& name = "", int vipLevel = 0);
