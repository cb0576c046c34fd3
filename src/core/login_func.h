#pragma once

#include <string_view>

namespace LoginFunc {
bool testCreateName(std::string_view name); // whether it may be a new name; the core tells the player why not
} // namespace LoginFunc
