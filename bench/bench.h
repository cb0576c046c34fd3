#pragma once

#include <functional>
#include <string>

// One line of the result: what was measured, ours, and lua5.4's where it does the same.
void printRow(const std::string& what, const std::string& ours, const std::string& lua = "");

double seconds(); // that the processor spent on this process

// The shortest of 20 runs, in seconds.
double best(const std::function<void()>& run);

// The tables are measured in processes of their own, for their memory: this program again with "tables"
// behind it, and lua5.4.
void benchTables(const std::string& program);
void measureTables();

void benchScreens();
