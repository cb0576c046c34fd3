#pragma once

#include "engine/geometry.h"

#include <string>

// The player's own role, or with `self` false the player that was viewed last.
namespace GameData {
std::string getRoleName(bool self = true);
std::int64_t getRoleId(bool self = true);
int getRoleGender(bool self = true);
Point getRolePosition();
bool isRoleDead();
} // namespace GameData
