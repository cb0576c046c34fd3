#pragma once

#include <cstdint>

// The daily tasks: rows of gdEventData, each with a counter of the same number. Many properties have these
// numbers, too.
enum class Task {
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

void completeTask(Task task); // marks a task as done today and gives its points
// Counts towards a task, and completes it when it has been done as often as its row asks.
void countTask(Task task, std::int64_t times = 1);
