#pragma once

#include <cstdint>

// Takes the role to the NPC that gives or takes the quest, or to its goal. In the sample world, this
// completes the goal.
void travelForQuest(std::int64_t quest);

// Does what a tap on the entry of this quest line in the tracker does.
void followQuestLine(int line);
