#pragma once

// Helpers that the lists of the team screens share.

#include "engine/widget.h"
#include "logic/people/team_data.h"
#include "logic/runtime/event.h"

void showTeamMember(const Node& row, const TeamMember& member); // `row`: a copy of the layout TeamMemberRow
void showHeadCount(Label& label, int members);                  // "3/6", red when it is full

// A player in a list of names. The job is 0 if it isn't known.
struct ListedPlayer {
    std::int64_t pid;
    std::string name;
    int reborn, level, job;
};
void showListedPlayer(const Node& row, const ListedPlayer& player);

// "0转65级", even without a rebirth. The words come from the layout tables.
std::string teamLevelText(int reborn, int level);

bool isTeamNotice(const Event& event); // whether the member list has changed
