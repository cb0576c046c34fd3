#pragma once

#include <cstdint>
#include <string>

// What a view of another player offers, numbered as its buttons are.
enum class PlayerAction { Chat = 1, InviteToTeam, InviteToGuild, Blacklist, Befriend };

// Does nothing while nobody is chosen (0). The core does the rest: dialogs, requests and toasts.
void actTowards(PlayerAction action, std::int64_t player, const std::string& name);
