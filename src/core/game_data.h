#pragma once

#include <cstdint>
#include <string>

// The player's own role, or with `self` false the player that was viewed last.
namespace GameData {
std::string getRoleName(bool self = true);
std::int64_t getRoleId(bool self = true);
int getRoleGender(bool self = true);
bool isRoleDead();
} // namespace GameData
