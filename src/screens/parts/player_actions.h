#pragma once

#include <cstdint>
#include <string>

// What screens offer to do with another player, numbered like their buttons.
enum class PlayerAction { Chat = 1, InviteToTeam, InviteToGuild, Blacklist, Befriend };

// Does nothing while no player is chosen (0). The core opens the dialogs, sends the requests and shows the
// toasts.
void actTowards(PlayerAction action, std::int64_t player, const std::string& name);
