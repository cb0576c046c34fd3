#pragma once

#include <cstdint>

// Takes the role to the NPC that gives or takes the quest, or to its goal. In the sample world, this
// completes the goal.
void travelForQuest(std::int64_t quest);

// What a tap on the line's entry in the tracker does.
void followQuestLine(int line);
