#pragma once

#include "logic/events/reward_track.h"
#include "value/run.h"

// Whether the welfare has something for the player now.
extern const RewardTrack signedDayRewards, sevenDayGifts, dailyOnlineRewards;
bool g_get_fl_canget_signin();
bool g_get_fl_canget_7_login();
bool g_get_fl_canget_online();
bool g_get_fl_canget_offineline();
bool g_get_fl_canget_resourceback();
std::int64_t turnsToRecover(const Value& missed); // of a row of gdResourceBack, on its page

// The recharge sign-in is also marked from the building of the top bar until one of its pages opens.
inline Run<bool> g_firstRedPoint_rechargeSign;
extern const RewardTrack rechargeSignDays, rechargeSignExtras;
bool g_get_rechargeSign_state();

bool g_is_getHasBuyPrivilege(int card); // 1 to 3: it is held today
