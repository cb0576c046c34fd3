#pragma once

#include <cstdint>

namespace TaskFunc {
std::int64_t getFirstMainLineTask(); // the player's quest on the main line; 0 or less for none
} // namespace TaskFunc

namespace CommonFunc {
// The player travels to where a quest goes on, and works on it. A board first names the line.
void dealwithQuest(std::int64_t quest);
void setCurrentDoingTaskForLua(int line);
void setQuestDoingForLua(bool doing);
void goDoingTask(std::int64_t quest);
} // namespace CommonFunc
