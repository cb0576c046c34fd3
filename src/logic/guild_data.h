#pragma once

#include <cstdint>

// The player's guild, as the core last wrote it to the store.
namespace GuildData {
std::int64_t getMyGuildID(); // 0 without a guild
bool hasGuild();
std::int64_t getGuildProp(int property); // a member of GuildProp
} // namespace GuildData
