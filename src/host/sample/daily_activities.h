#pragma once

#include "logic/activity/active_points.h"

void completeTask(int task); // marks a task as done today, and gives its points and its honour
// Counts towards a task, and completes it when it has been done as often as its row asks.
void countTask(int task, std::int64_t times = 1);
