#pragma once

inline constexpr int dailyLogin = 20001; // a row of gdEventData, like all tasks

void completeTask(int task); // marks a task as done today and gives its points
