#pragma once

#include "host/sample/server.h"
#include "logic/guild/guild_posts.h"

inline constexpr int noRightInGuild = 903, noSuchMember = 915, tooLittleContribution = 940;
inline constexpr std::int64_t firstGuild = 3017; // the guild that the sample role leads

inline void requireGuildLeader() { require(leadsGuild(), noRightInGuild); }
void addContribution(std::int64_t amount);   // refuses to go below 0
void renameInGuild(const std::string& name); // the role
// Adds a row to the guild's history.
void recordInGuild(const std::string& type, const std::string& words);
