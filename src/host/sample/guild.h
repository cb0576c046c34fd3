#pragma once

#include "host/sample/server.h"
#include "logic/guild/guild_posts.h"

inline constexpr int noRightInGuild = 903, noSuchMember = 915, tooLittleContribution = 940;
inline constexpr std::int64_t firstGuild = 3017; // the guild that the sample role leads

inline void requireGuildLeader() { require(leadsGuild(), noRightInGuild); }
void addContribution(std::int64_t amount); // refuses to go below 0
// The role's own row in the list of members.
void renameInGuild(const std::string& name);
void growInGuild(); // after another level or rebirth
void quitGuild();   // another member follows if the role was the master
void leaveCity();   // the next in the guild becomes its lord, and all other posts of both become free
// Adds a row to the guild's history.
void recordInGuild(const std::string& type, const std::string& words);
