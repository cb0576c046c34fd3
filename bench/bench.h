#pragma once

#include <functional>
#include <string>
#include <vector>

// Prints one line of the result: what was measured, our value, and the value of lua5.4 if it does the same.
void printRow(const std::string& what, const std::string& ours, const std::string& lua = "");

// Records whether a promised speed was reached, for the summary at the end. The program fails if any was
// missed.
void checkLimit(const std::string& limit, bool holds, const std::string& seen);
std::string milliseconds(double seconds);

double seconds(); // processor time that this process has used

// The shortest of 20 runs, in seconds.
double best(const std::function<void()>& run);
// The same for code that takes only microseconds.
double each(const std::function<void()>& run);

// Measures the tables in separate processes, so that their memory can be measured, too: this program with the
// argument "tables", and lua5.4.
void benchTables(const std::string& program);
void measureTables();

// Measures a generated screen and returns the time for drawing one frame of it.
double benchScreens();

// Measures the finished client: its start, its main screen, and opening each of these screens the way a
// player does.
void benchClient(const std::vector<std::string>& screens, double frame);
