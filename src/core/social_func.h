#pragma once

#include <cstdint>
#include <string>

// What the player does towards another one. The core asks the server and tells the outcome.
namespace CommonFunc {
void privatechat(std::int64_t player, const std::string& name);
void inviteteam(std::int64_t player);
void inviteguild(std::int64_t player);
void addfriend(std::int64_t player, const std::string& name); // either may be unknown: 0, ""
void addenemy(std::int64_t player, const std::string& name);  // to the blacklist; likewise
} // namespace CommonFunc
