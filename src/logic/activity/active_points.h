#pragma once

#include "logic/items/reward.h"

// Activities give points, and the day's points open chests.

// The board's own function. Its x is a task or a chest, and its y says which of these is meant.
inline constexpr int pointsBoardFunction = 14;
namespace BoardRequest {
enum { FinishTask, DailyChest, TotalChest, FirstOpening };
}

// A row of gdEventDailyReward or gdEventTotalHYDReward. The screen of the active points reads `actdegree` and
// reward cells. The board reads a `score` and plain items, where the row has them.
struct PointChest {
    std::int64_t needed;
    std::vector<Reward> rewards;
};
PointChest activeChest(const Value& row);
PointChest pointChest(const Value& row); // on the board
std::vector<PointChest> totalChests();   // those that need points: a chest's number is its place among them

// Where an activity of gdEventTotalActivity stands today, in the order in which they are shown.
enum class ActivityDay { Running, AllDay, Later, Passed, Completed };
ActivityDay activityDay(int activity, int minuteOfDay);

// "20:30", as the table writes it. None while a window is open, to its last minute, or when none is to come.
std::optional<std::string> nextOpening(int activity, int minuteOfDay);
