#pragma once

#include "logic/events/reward_track.h"

// The goals of a player's first days: five days with three lists each. Reaching goals gives activity points,
// which unlock five chests.
const RewardTrack& sevenDayGoals(int list); // 1 to 15
extern const RewardTrack activityChests;

// Whether a reward can be claimed in the lists of a day, from 1 to 5, or from the chests.
bool g_is_qrmbicon_need_shine(int day);
bool g_is_qrmbicon_need_shine_activecount();
