#pragma once

#include "core/social_func.h"
#include "host/host.h"

#include <span>

// The other players of the sample server.
using SamplePlayer = CommonFunc::Relation;
std::span<const SamplePlayer> samplePlayers();
const SamplePlayer* findPlayer(std::int64_t pid, const std::string& name = ""); // by name when the id is 0

Host::Role& ownRole();                   // the sample role
std::vector<SamplePlayer> allPlayers();  // the role comes last
int wingsOf(const SamplePlayer& player); // the stage of their wings
std::int64_t weaponOfJob(int job);

// Selects the player that the windows about other players show. The core keeps only one at a time.
void viewPlayer(std::int64_t pid);
