#pragma once

#include <string_view>

namespace LoginFunc {
// Whether a guild or pet may get this name. If not, the core tells the player why.
bool testCreateName(std::string_view name);
} // namespace LoginFunc
