/*
 * Maps each action to the core function that performs it, and drops the call when the player id is
 * 0. Only the chat uses the name; the blacklist and friend calls get an empty text as their second
 * argument.
 */
#include "screens/parts/player_actions.h"

#include "core/social_func.h"

void actTowards(PlayerAction action, std::int64_t player, const std::string& name) {
    if (player == 0) return;
    switch (action) {
    case PlayerAction::Chat:
        return CommonFunc::privatechat(player, name);
    case PlayerAction::InviteToTeam:
        return CommonFunc::inviteteam(player);
    case PlayerAction::InviteToGuild:
        return CommonFunc::inviteguild(player);
    case PlayerAction::Blacklist:
        return CommonFunc::addenemy(player, "");
    case PlayerAction::Befriend:
        return CommonFunc::addfriend(player, "");
    }
}
