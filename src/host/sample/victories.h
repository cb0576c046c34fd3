#pragma once

#include "host/sample/changes.h"
#include "host/sample/maps.h"

// How the role wins the activities of the sample world. All by itself, after a few seconds.

inline constexpr double fightSeconds = 8;

// Calls `won` when the role has won on this map, with the seconds that it took. A dead role wins only after
// it has revived, and one that has left doesn't win at all.
void fight(std::function<void(int seconds)> won);

// All victories of the sample world end here. They come from timers, so this refuses nothing: whatever is
// missing has to be found at the entry.
void win(const Activity& activity, std::span<const Reward> rewards);
bool hasBoss(int map); // whether a victory on that map is one over a boss

std::vector<Reward> dropsOn(int map); // what the previews of its bosses list

// An activity without a rule of its own: the role fights, gets the rewards that the tables list, and leaves
// through the screen that announces the victory.
void fightFor(const Activity& activity);

// Opens "SuccessPanel" or "FailedPanel". rating: 1 to 3.
void showTrialEnd(const char* screen, int seconds, int rating);
