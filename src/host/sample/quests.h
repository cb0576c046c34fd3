#pragma once

#include <cstdint>

// To the NPC who gives or takes a quest, or to its goal: in the sample world that reaches it.
void travelForQuest(std::int64_t quest);

// What a tap on the line's entry in the tracker does.
void followQuestLine(int line);
