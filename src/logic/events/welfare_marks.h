#pragma once

#include "logic/events/reward_track.h"
#include "value/run.h"

// Whether the player has something to claim in the welfare window.
extern const RewardTrack signedDayRewards, sevenDayGifts, dailyOnlineRewards;
bool g_get_fl_canget_signin();
bool g_get_fl_canget_7_login();
bool g_get_fl_canget_online();
bool g_get_fl_canget_offineline();
bool g_get_fl_canget_resourceback();
std::int64_t turnsToRecover(const Value& missed); // as shown on the page; `missed` is a row of gdResourceBack

// The recharge sign-in also has a red point from the creation of the top bar until the player opens its page.
inline Run<bool> g_firstRedPoint_rechargeSign;
extern const RewardTrack rechargeSignDays, rechargeSignExtras;
bool g_get_rechargeSign_state();

bool g_is_getHasBuyPrivilege(int card); // whether the player has this card today; cards count from 1 to 3
