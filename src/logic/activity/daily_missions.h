#pragma once

#include "value/value.h"

// The rows of gdDailyMission, and what the player can do about each right now.

enum class MissionState {
    DailyMissionNotOpen = 1,
    DailyMissionFiveOpen, // within six minutes
    DailyMissionOpen,
    DailyMissionOver,
    DailyMissionNotDay,
    DailyMissionLevel,
    DailyMissioncnt,
};

inline constexpr int unlimitedCount = 999; // and all above

std::int64_t getRemainCnt(const Value& mission);
MissionState dailyMissionState(const Value& mission);
bool isMissionGreyed(const Value& mission); // only a look: the state decides what can be done

// What is open comes first. The table stays in that order for all who read it.
void sortDailyMission();

std::string missionHours(const Value& mission);       // `time` is one text, or a list of them
std::string missionRequirement(const Value& mission); // "2转80", "70"
