#pragma once

#include "logic/events/reward_track.h"
#include "logic/events/server_days.h"

// The events that follow a merge of servers, and whether the player has something to do in each of them.
// Events are numbered as in gdMergeServerTime.
extern const RewardTrack mergedEnhancementRace, mergedWingRace, mergedHeroRace, mergedSoulRace;
extern const RewardTrack mergedElementRace, mergedArtifactRace;
extern const RewardTrack mergedRecharge, mergedSpending, mergedDailyRecharges;

extern const EventMarks mergedServerMarks;
std::optional<bool> g_check_MergeServer_IsVisible(int event); // nothing for tabs without a red point

inline constexpr auto g_get_MS_canget_Qianghua = isMarked<mergedServerMarks, 2>;
inline constexpr auto g_get_MS_canget_wing = isMarked<mergedServerMarks, 3>;
inline constexpr auto g_get_MS_canget_herolevel = isMarked<mergedServerMarks, 4>;
inline constexpr auto g_get_MS_canget_ZhuhunLevel = isMarked<mergedServerMarks, 5>;
inline constexpr auto g_get_MS_canget_WXLevel = isMarked<mergedServerMarks, 6>;
inline constexpr auto g_get_MS_canget_SQLevel = isMarked<mergedServerMarks, 7>;
inline constexpr auto g_get_MS_canget_ljcz = isMarked<mergedServerMarks, 8>;
inline constexpr auto g_get_MS_canget_ljxf = isMarked<mergedServerMarks, 9>;
inline constexpr auto g_get_MS_canget_lxcz = isMarked<mergedServerMarks, 10>;
inline constexpr auto g_get_MS_canget_zjd = isMarked<mergedServerMarks, 15>;

// Some of these events only follow the first merge.
template <auto mark> bool afterFirstMerge() { return g_b_isMergeCnt() == 1 && mark(); }

// The combat power of the player's artifacts. Nothing if one of them has no row for its star.
std::optional<std::int64_t> g_get_ArtifactLevel();
