#pragma once

#include <string_view>

namespace LoginFunc {
// Checks a name that the player has typed for a guild or a pet. If the name isn't allowed, the core also
// shows the reason to the player.
bool testCreateName(std::string_view name);
} // namespace LoginFunc
