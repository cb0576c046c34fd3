#pragma once

#include "value/value.h"

// The rows of gdDailyMission, and whether the player can join each of them now.

enum class MissionState {
    DailyMissionNotOpen = 1,
    DailyMissionFiveOpen, // opens within six minutes
    DailyMissionOpen,
    DailyMissionOver,
    DailyMissionNotDay,
    DailyMissionLevel,
    DailyMissioncnt,
};

inline constexpr int unlimitedCount = 999; // this count and all above it mean unlimited

std::int64_t getRemainCnt(const Value& mission);
std::int64_t missionTotal(const Value& mission); // how often it can be done today, including what is done
MissionState dailyMissionState(const Value& mission);
bool isMissionGreyed(const Value& mission); // only the appearance; dailyMissionState decides what is possible

// Sorts gdDailyMission itself, so that open missions come first for every reader of the table.
void sortDailyMission();

std::string missionHours(const Value& mission);       // joins the times if there are several
std::string missionRequirement(const Value& mission); // "2转80", "70"
