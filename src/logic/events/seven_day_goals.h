#pragma once

#include "logic/events/reward_track.h"

// The goals of a player's first days: five days with three lists each, and five chests for the activity
// points that they bring.
const RewardTrack& sevenDayGoals(int list); // 1 to 15
extern const RewardTrack activityChests;

// Whether a reward waits: in the lists of a day, from 1 to 5, or in the chests.
bool g_is_qrmbicon_need_shine(int day);
bool g_is_qrmbicon_need_shine_activecount();
