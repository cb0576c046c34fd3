#pragma once

#include <cstdint>

namespace TaskFunc {
std::int64_t getFirstMainLineTask(); // current quest of the main line; 0 or less when there is none
} // namespace TaskFunc

namespace CommonFunc {
// Sends the role to the next step of a quest and lets it work on it. A quest board sets the quest line first.
void dealwithQuest(std::int64_t quest);
void setCurrentDoingTaskForLua(int line);
void setQuestDoingForLua(bool doing);
void goDoingTask(std::int64_t quest);
} // namespace CommonFunc
