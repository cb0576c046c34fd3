#pragma once

#include "core/social_func.h"
#include "host/host.h"

#include <span>

// The other players of the sample server.
using SamplePlayer = CommonFunc::Relation;
std::span<const SamplePlayer> samplePlayers();
const SamplePlayer* findPlayer(std::int64_t pid, const std::string& name = ""); // by name when the id is 0

Host::Role& ownRole();                   // who plays among them
std::vector<SamplePlayer> everybody();   // the role comes last
int wingsOf(const SamplePlayer& player); // their stage

// The core keeps one player at a time for the windows about other players: from now on this one.
void viewPlayer(std::int64_t pid);
