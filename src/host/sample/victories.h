#pragma once

#include "host/sample/changes.h"
#include "host/sample/maps.h"

// How the role wins the activities of the sample world: by itself, after a few seconds.

inline constexpr double fightSeconds = 8;
using Won = std::function<void(int seconds)>; // gets the time that the victory took

// A dead role wins only after it has revived. One that leaves the map or begins another fight doesn't win
// this one.
void fight(double seconds, Won won);

// All victories of the sample world pass through here. Most of them come from timers, so this can't refuse:
// check everything at the entry.
void win(const Activity& activity, const std::vector<Reward>& rewards);
bool isOverBoss(const Activity& activity); // whether that victory is one over a boss

// The `crossreward` of the activity's map, and what the previews of the bosses there list. The trial ground
// has its own only for activities without rewards in gdDailyMission.
std::vector<Reward> rewardsOf(const Activity& activity);
inline void win(const Activity& activity) { win(activity, rewardsOf(activity)); }

// Gives these rewards, and opens the screen that leads the role back.
void celebrate(const Activity& activity, int seconds);

// For an open map: the role beats the bosses and elite monsters that live there, one after another,
// unless its level is below the map's.
void hunt();
void huntPig();                             // where the golden pigs run free, and only during their event
void setBoss(int event, std::int64_t wait); // reports a boss as alive, or as dead for `wait` seconds

// Opens "SuccessPanel" or "FailedPanel". The rating is 1 to 3.
void showTrialEnd(const char* screen, int seconds, int rating);
