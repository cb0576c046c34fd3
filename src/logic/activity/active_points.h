#pragma once

#include "logic/items/reward.h"

// Activities give points, and the points of a day unlock chests.

// The daily tasks: rows of gdEventData, each with a counter of the same number. Many properties have these
// numbers, too.
namespace Task {
enum {
    Login = 20001,
    Online,
    Shopping,
    PersonalBoss,
    FieldBoss,
    Elites,
    Materials,
    TreasureTrial,
    Brawl,
    MayaPalace,
    FirstUnderHeaven,
    Enemies,
    ChaosCorridor,
    GoldenPigs,
    GhoulHall,
    Donation,
    DominateRoad,
    CrossMaze,
    LordSlaying,
    Peerless = 20021,
    LordTemple,
    Recycling,
    Composition,
    // For reborn players, partly the same again:
    GuildActivity,
    TempleBoss,
    PavilionBoss,
    DarkPalaceBoss,
    SkyTowerBoss,
    MoreMaterials,
    MoreTreasureTrials,
    MoreChaosCorridor,
    MoreGoldenPigs,
    CartRobbery,
    // For everybody:
    SkyIsland
};
} // namespace Task

// The function of the task board's requests: x is a task or a chest, and y is the kind of request.
inline constexpr int pointsBoardFunction = 14;
namespace BoardRequest {
enum { FinishTask, DailyChest, TotalChest, FirstOpening };
}

// A row of gdEventDailyReward or gdEventTotalHYDReward. The two screens read different fields: the active
// points screen reads `actdegree` and reward cells, while the task board prefers `score` and plain items if
// the row has them.
struct PointChest {
    std::int64_t needed;
    std::vector<Reward> rewards;
};
PointChest activeChest(const Value& row);
PointChest pointChest(const Value& row); // as the task board reads it
std::vector<PointChest> totalChests();   // those that need points; a chest's number is its place in this list

// The state of an activity of gdEventTotalActivity today. The screen sorts by it.
enum class ActivityDay { Running, AllDay, Later, Passed, Completed };
ActivityDay activityDay(int activity, int minuteOfDay);

// When the activity opens next today, as the table writes it: "20:30". Nothing if it is open now (including
// its last minute) or doesn't open again.
std::optional<std::string> nextOpening(int activity, int minuteOfDay);
