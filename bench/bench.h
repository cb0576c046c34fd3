#pragma once

#include <functional>
#include <string>
#include <vector>

// One line of the result: what was measured, ours, and lua5.4's where it does the same.
void printRow(const std::string& what, const std::string& ours, const std::string& lua = "");

// A promise of speed, and what was seen of it, for the end of the result. One that is broken fails the
// program.
void judge(const std::string& limit, bool holds, const std::string& seen);
std::string milliseconds(double seconds);

double seconds(); // that the processor spent on this process

// The shortest of 20 runs, in seconds.
double best(const std::function<void()>& run);
double each(const std::function<void()>& run); // the same, for what takes microseconds

// The tables are measured in processes of their own, for their memory: this program again with "tables"
// behind it, and lua5.4.
void benchTables(const std::string& program);
void measureTables();

double benchScreens(); // a made-up screen; gives the time in which a frame of it is drawn

// The finished client: its start, its main screen, and these screens by their ways in.
void benchClient(const std::vector<std::string>& screens, double frame);
